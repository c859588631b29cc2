/*
 * Checks how player sessions turn the screen, by recording the device locks, the emitted events
 * and the status bar options. The device module is mocked, so a test turns the device by calling
 * the listener that the session registered. One event listener serves all the tests, and the
 * cleanup after each test ends the session so that the next one can start its own.
 */
import { appState } from '#/platform/appState';
import { orientation as device } from '#/platform/orientation';
import { Orientations } from '#/platform/orientation/types';
import { NavigationWrapper } from './NavigationWrapper';
import { type OrientationEvent, OrientationManager } from './OrientationManager';

jest.mock('#/platform/orientation', () => ({
  orientation: {
    read: jest.fn(),
    addListener: jest.fn(() => ({ remove: jest.fn() })),
    lock: jest.fn(),
    unlock: jest.fn(),
  },
}));

const mergeOptions = jest.spyOn(NavigationWrapper, 'mergeOptions').mockReturnValue();
const events: OrientationEvent[] = [];
const componentId = 'player';
const upright = { componentId, orientation: 'portrait' } as const;
/**
 * The locks in the order they were requested, which shows both missing and superfluous rotations.
 */
const getLocks = () => jest.mocked(device.lock).mock.calls.map(([lock]) => lock);
/**
 * Reads the latest options sent through NavigationWrapper; undefined if none were sent since the
 * mocks were cleared.
 */
const areBarsShown = () => mergeOptions.mock.lastCall?.[1].statusBar?.visible;
/**
 * Calls the most recently registered device listener, and does nothing if the test has registered
 * none.
 */
const turn = (held: Orientations) => jest.mocked(device.addListener).mock.lastCall?.[0](held);

beforeAll(() => OrientationManager.startListener(event => events.push(event)));
beforeEach(() => {
  // Emptied in place, because the listener registered once above keeps pushing to this same array.
  events.length = 0;
  jest.clearAllMocks();
});
afterEach(async () => {
  OrientationManager.enableAutoRotation(true);
  await OrientationManager.endSession(componentId);
});

// Without a session, the request is ignored entirely: no event, no device lock, and the manager
// still reports portrait.
it('does not rotate without a session', () => {
  OrientationManager.lock({ ...upright, orientation: 'landscape' });
  expect(events).toEqual([]);
  expect(getLocks()).toEqual([]);
  expect(OrientationManager.isPortrait()).toBe(true);
});

it('follows device rotation into full screen and back, and ends in portrait', async () => {
  const onSuccess = jest.fn();
  OrientationManager.startSession({ ...upright, enableRotation: true, onSuccess });
  // Neither position calls for a rotation, so the one event is that of the session start.
  for (const held of [Orientations.FACE_UP, Orientations.PORTRAIT_UPSIDEDOWN]) turn(held);
  expect(events).toHaveLength(1);

  turn(Orientations.LANDSCAPE_RIGHT);
  expect(events[1]).toEqual({
    isFullScreen: true,
    landscapeSide: 'right',
    orientation: 'landscape',
    isDeviceRotation: true,
    isLandscape: true,
    shouldReset: false,
  });
  expect(areBarsShown()).toBe(false);
  // The screen is already in landscape, so turning to the other side adds neither a lock nor an
  // event.
  turn(Orientations.LANDSCAPE_LEFT);
  turn(Orientations.PORTRAIT);
  expect(areBarsShown()).toBe(true);
  // Full screen requested by the app locks to plain 'landscape', whereas turning the device locked
  // to the side it was held on.
  OrientationManager.setFullScreen(componentId);
  await OrientationManager.endSession(componentId);

  expect(getLocks()).toEqual(['portrait', 'landscapeRight', 'portrait', 'landscape', 'portrait']);
  // Once each for the start, the turn right, the turn back, full screen and the end. The event of
  // the end is therefore events[4].
  expect(onSuccess).toHaveBeenCalledTimes(5);
  expect(events[4]).toMatchObject({ shouldReset: true, isFullScreen: false });
  expect(OrientationManager.isSessionActive).toBe(false);
});

it('does not rotate a full-screen-only player', async () => {
  const wide = { componentId, orientation: 'landscape', isFullScreen: true } as const;
  OrientationManager.startSession({ ...wide, enableRotation: false });
  // Neither a flip nor a reported change to portrait may add a lock, as this player has no upright
  // layout to go to.
  OrientationManager.flip(componentId);
  OrientationManager.handleOrientationChange(Orientations.PORTRAIT);
  expect(getLocks()).toEqual(['landscape']);
  expect(device.addListener).not.toHaveBeenCalled();
  await OrientationManager.endSession(componentId);
  expect(getLocks()).toEqual(['landscape', 'portrait']);
  // Ending brings the device back to portrait, yet this kind of session still counts as active
  // afterwards.
  expect(OrientationManager.isSessionActive).toBe(true);
});

it('keeps a new session when the player it replaced ends its own', async () => {
  const page = { ...upright, componentId: 'page' };
  OrientationManager.startSession(page);
  // Deliberately not awaited, so the next session starts while this one is still ending.
  const ending = OrientationManager.endSession(page.componentId);
  OrientationManager.startSession({ ...upright, orientation: 'landscape', isFullScreen: true });
  await ending;
  await OrientationManager.endSession(page.componentId);
  // A third entry, 'portrait', would mean that the old player had turned the screen under the new
  // one.
  expect(getLocks()).toEqual(['portrait', 'landscape']);
  expect(OrientationManager.isSessionActive).toBe(true);
});

it('hides the system bars in the background and restores them', () => {
  // Replaces the getter, so the manager sees the app in the background when the session starts.
  const current = jest.spyOn(appState, 'current', 'get').mockReturnValue('background');
  OrientationManager.startSession(upright);
  expect(areBarsShown()).toBe(false);
  current.mockReturnValue('active');
  // Returning to the foreground is simulated by changing the value, and the bars are only updated
  // by this explicit refresh.
  OrientationManager.refreshStatusBar(componentId);
  expect(areBarsShown()).toBe(true);
});
