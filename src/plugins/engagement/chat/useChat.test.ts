import { act, renderHook } from '@testing-library/react-native';
import { subscribeToChannel } from '../../subscribeToChannel';
import { getMessages, postMessage } from '../api';
import { EngagementEvent } from '../channels';
import { useChat } from './useChat';

jest.mock('../api', () => ({ getMessages: jest.fn(), postMessage: jest.fn() }));
jest.mock('../../subscribeToChannel', () => ({ subscribeToChannel: jest.fn() }));

const makeMessage = (sequence: number) => ({
  id: String(sequence),
  nickname: 'Ann',
  sequence,
  text: 'Wow',
});

it('collects the messages of a busy room, but shows the first and the own ones at once', async () => {
  jest.useFakeTimers();
  jest.mocked(getMessages).mockResolvedValue([]);
  jest.mocked(postMessage).mockResolvedValue([makeMessage(4)]);
  jest.mocked(subscribeToChannel).mockReturnValue({ remove() {} });
  const { result, unmount } = renderHook(() => useChat('room'));
  await act(() => jest.advanceTimersByTimeAsync(0));
  const receive = (sequence: number) =>
    act(() =>
      jest.mocked(subscribeToChannel).mock.lastCall?.[1]({
        event: EngagementEvent.MESSAGE_CREATED,
        message: makeMessage(sequence),
      } as never),
    );
  const getShown = () => result.current.messages.map(({ sequence }) => sequence);

  receive(1);
  expect(getShown()).toEqual([1]);
  receive(2);
  receive(3);
  expect(getShown()).toEqual([1]);
  await act(() => result.current.send('Wow'));
  expect(getShown()).toEqual([1, 4]);
  act(() => jest.advanceTimersByTime(300));
  expect(getShown()).toEqual([1, 2, 3, 4]);

  receive(5);
  unmount();
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});
