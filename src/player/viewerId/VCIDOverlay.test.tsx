import { act, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { openLiveConnection, type ReceiveMessage } from '#/platform/liveMessages';
import { DependencyManager } from '#/realm/DependencyManager';
import { AvailabilityState } from '#/realm/vocabulary';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import type { SessionUser } from '#/session/types';
import { setupTestApp } from '#/testing/setupTestApp';
import { VCIDOverlay } from './VCIDOverlay';

jest.mock('#/platform/liveMessages', () => ({ openLiveConnection: jest.fn() }));

const connection = { listenTo: jest.fn(), disconnect: jest.fn(), reconnect: jest.fn() };
let receive: ReceiveMessage;

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(openLiveConnection).mockImplementation(async (_key, listener) => {
    receive = listener;
    return connection;
  });
  jest
    .spyOn(AuthenticationSelectors, 'getSessionUser')
    .mockReturnValue({ sub: 'viewer|7' } as SessionUser);
});
afterEach(() => jest.useRealTimers());

async function render(type = 'VOD') {
  const app = setupTestApp();
  const view = app.render(<VCIDOverlay id={7} type={type} />);
  await act(() => jest.advanceTimersByTimeAsync(0));
  return view;
}
const send = (message: unknown) => {
  const [channel] = connection.listenTo.mock.lastCall[0];
  act(() => receive(channel, typeof message === 'string' ? message : JSON.stringify(message)));
};
const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
const getPlace = () => StyleSheet.flatten(screen.root.props['style']).justifyContent;

test('an empty message shows the short id for ten seconds', async () => {
  await render();
  send({});
  expect(screen.getByText('viewer')).toBeTruthy();
  wait(9);
  expect(screen.queryByText('viewer')).toBeTruthy();
  wait(1);
  expect(screen.queryByText('viewer')).toBeNull();
});

test.each([
  [{ video: 8 }, null],
  [{ video: '7' }, null],
  [{ vcidType: 'LIVE' }, null],
  ['no record', null],
  [{ video: 7, vcidType: 'VOD', exidFormat: 'LONG' }, 'viewer|7'],
  [{ vcidType: 'ALL' }, 'viewer'],
])('the message %j shows %s', async (message, text) => {
  await render();
  send(message);
  expect(screen.queryByText(/viewer/)?.props['children'] ?? null).toBe(text);
});

test('a dynamic id starts out static, and only the latest message applies', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0.99);
  await render();
  send({ position: 'BOTTOM_LEFT', duration: 30 });
  send({ position: 'DYNAMIC', duration: 12 });
  expect(getPlace()).toBe('flex-end');
  wait(5);
  expect(getPlace()).toBe('center');
  send({ position: 'TOP_LEFT', duration: 20 });
  wait(19);
  expect(getPlace()).toBe('flex-start');
  wait(1);
  expect(screen.queryByText('viewer')).toBeNull();
  expect(jest.getTimerCount()).toBe(0);
});

test('cleans up on unmount, and does not connect when the realm disables it', async () => {
  const { unmount } = await render();
  send({ position: 'DYNAMIC' });
  unmount();
  expect(connection.disconnect).toHaveBeenCalled();
  expect(jest.getTimerCount()).toBe(0);

  jest.mocked(openLiveConnection).mockClear();
  const app = setupTestApp();
  const settings = DependencyManager.getRealmData()?.settings;
  Object.assign(settings ?? {}, { vcidInjection: AvailabilityState.DISABLED });
  app.render(<VCIDOverlay id={7} type="VOD" />);
  expect(openLiveConnection).not.toHaveBeenCalled();
});
