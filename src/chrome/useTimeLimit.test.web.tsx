import { act } from 'react';
import { renderInPage } from '#/testing/renderInPage';
import { useTimeLimit } from './useTimeLimit';

afterEach(() => jest.useRealTimers());

it.each([
  ['keyboard', 0, 0],
  ['pointer', 1, 1],
])(
  'after a press with the %s, a message with a button closes %i times',
  (_device, times, detail) => {
    jest.useFakeTimers();
    const close = jest.fn();
    document.body.dispatchEvent(new MouseEvent('click', { detail }));
    renderInPage(() => {
      useTimeLimit(4000, true, close);
      return null;
    });
    act(() => void jest.advanceTimersByTime(60_000));
    expect(close).toHaveBeenCalledTimes(times);
  },
);
