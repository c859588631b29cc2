import { act, screen } from '@testing-library/react-native';
import { setupTestApp } from '#/testing/setupTestApp';
import type { MessageEvent } from '../../LiveClient';
import { Subscriber } from '../../Subscriber';
import { LiveStatActions } from '../actions';
import * as figures from './compareFigures';
import { LiveStatFightStat } from './LiveStatFightStat';

jest.mock('../../Subscriber');
jest.mock('./compareFigures', () => ({ compareFigures: jest.fn(() => 0) }));
jest.mock('#/platform/keepAwake', () => ({ useKeepAwake: () => {} }));
jest.mock('#/components/frame/withScreenWrapper', () => ({
  withScreenWrapper: (Screen: unknown) => Screen,
}));

const subscriber = jest.mocked(Subscriber.prototype);
const fight = {
  fightId: 1,
  fightRef: { id: 77 },
  currentRound: 2,
  currentRoundTime: '0:45',
  result: { method: 'KO_TKO', endRound: 3, endTime: '3:20' },
  red: { lastName: 'Ann', stats: { takedowns: 1 } },
  blue: { lastName: 'Bea' },
};

function open(isLive = true) {
  jest.clearAllMocks();
  const { render, store } = setupTestApp();
  render(<LiveStatFightStat eventId={9} fightId={1} isLive={isLive} />);
  act(() => void store.dispatch(LiveStatActions.fetchFightSuccess(fight)));
  const publish = (message: MessageEvent['message']) =>
    act(() => subscriber.subscribe.mock.calls[0]?.[0].handler({ message }));
  return { publish, store };
}

it('renders only the row that a message changes, and unsubscribes when closed', () => {
  const { publish } = open();
  expect(screen.getByText('04:15')).toBeTruthy();
  jest.mocked(figures.compareFigures).mockClear();
  publish('{"message":{"fightId":77,"red":{"stats":{"takedowns":2}}}}');
  expect(screen.getByLabelText('Takedowns: 2, 0')).toBeTruthy();
  expect(figures.compareFigures).toHaveBeenCalledTimes(1);

  screen.unmount();
  expect(subscriber.unsubscribe).toHaveBeenCalledWith({
    channel: subscriber.subscribe.mock.calls[0]?.[0].channel,
  });
});

it.each([
  null,
  'null',
  '{"message":',
  '{"message":null}',
  '{"message":{"currentRound":3}}',
  '{"message":{"fightId":78,"currentRound":3}}',
  '{"message":{"fightId":77,"__proto__":{"live":true},"red":{"constructor":{"prototype":{}}}}}',
  '{"message":{"fightId":77,"red":{"lastName":{},"stats":{"takedowns":[]}},"blue":5}}',
])('ignores the message %p', message => {
  const { publish, store } = open();
  const before = store.getState().liveStat;
  publish(message);
  expect(store.getState().liveStat).toBe(before);
});

it('survives a message that clears a corner and the clock', () => {
  open().publish('{"message":{"fightId":77,"red":null,"currentRoundTime":null}}');
  expect(screen.getByLabelText('Takedowns: 0, 0')).toBeTruthy();
});

it('shows the result of a finished fight without subscribing', () => {
  open(false);
  expect(screen.getByText('01:40')).toBeTruthy();
  expect(screen.getByText('KO - TKO')).toBeTruthy();
  expect(subscriber.subscribe).not.toHaveBeenCalled();
});
