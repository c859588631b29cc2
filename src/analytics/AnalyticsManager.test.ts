/*
 * Runs the static AnalyticsManager against fake services, which buildServices hands out in place
 * of real ones. The user can come from three places that the tests control separately: a direct
 * setUser call, the session user in the store and the tokens returned by getState. The manager
 * keeps its state in static fields, so beforeEach puts them back by hand. Tracked events leave
 * through a zero-delay timer, so a test has to advance the fake clock before it looks at a
 * service.
 */
import * as environment from '#/base/environment';
import { lateImports } from '#/base/lateImports';
import { LoggerService } from '#/base/logging/LoggerService';
import { type AppStore, setStore } from '#/base/store';
import { DependencyManager } from '#/realm/DependencyManager';
import type { RealmData } from '#/realm/types';
import type { SessionUser } from '#/session/types';
import { AnalyticsManager } from './AnalyticsManager';
import { buildServices } from './services/buildServices';
import { type AnalyticsService, AnalyticsServiceName } from './types';

// Jest hoists this call above the imports, so AnalyticsManager already gets the mocked builder
// when it loads.
jest.mock('./services/buildServices', () => ({ buildServices: jest.fn() }));

const alice: SessionUser = {
  sub: 'alice',
  ap: { apt: 'ID' },
  pro: { id: 'p1', tp: 'a' },
  rpd: {},
};

/**
 * Using satisfies instead of a type annotation checks the shape but keeps the jest.fn types, so
 * tests can still read service.track.mock. Operations left out here, such as setTrackingEnabled,
 * are skipped by broadcast.
 */
const makeService = (serviceName: AnalyticsServiceName = AnalyticsServiceName.SENTRY) =>
  ({
    serviceName,
    track: jest.fn(),
    setUser: jest.fn(),
    unsetUser: jest.fn(),
    close: jest.fn(),
  }) satisfies AnalyticsService;

let service: ReturnType<typeof makeService>;
/**
 * Read by the store stub at call time, so a test can change it after setStore has run.
 */
let sessionUser: SessionUser | undefined;
const getState = jest.fn();
/**
 * The realm data stub holds this same object, so changing a property takes effect at the next
 * tracked event.
 */
const settings: { contentTitles?: 'SHOW' | 'HIDE' } = {};

function useServices(...services: AnalyticsService[]) {
  jest.mocked(buildServices).mockReturnValue(services);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(LoggerService, 'logError').mockImplementation(() => undefined);
  jest.spyOn(environment, 'isE2E').mockReturnValue(false);
  jest.spyOn(DependencyManager, 'getRealmData').mockReturnValue({ settings } as RealmData);
  Object.assign(lateImports, { AuthenticationManager: { getState } });
  setStore({
    getState: () => ({ authentication: { session: { user: sessionUser } } }),
  } as unknown as AppStore);

  sessionUser = undefined;
  settings.contentTitles = undefined;
  // The reset removes a rejection or token set by an earlier test. The default then describes a
  // session without a decoded token, which init treats as no user.
  getState.mockReset().mockResolvedValue({ isGuest: false, tokens: {} });
  service = makeService();
  useServices(service);
  // pendingEvents and throttledTrackTimers are not reset here: init drains the queue, and the
  // timers run in afterEach delete their own keys.
  Object.assign(AnalyticsManager, {
    currentUser: undefined,
    globalEvents: undefined,
    isInitialized: false,
    manager: undefined,
    userType: null,
  });
});

afterEach(() => {
  // Has to run while the clock is still fake; otherwise throttle keys would stay in the static map
  // and swallow calls in the next test.
  jest.runAllTimers();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

describe('before tracking starts', () => {
  test('events are queued and sent in order after the user is set', async () => {
    AnalyticsManager.track('app.open', { source: 'icon' });
    // No provider exists yet, so this only remembers the user; init passes it on later.
    AnalyticsManager.setUser(alice);
    AnalyticsManager.track('video.start');
    // Set after the events were queued, yet it still applies, because names are looked up when the
    // queue is drained.
    AnalyticsManager.globalEvents = [{ name: 'video.start', overrideName: 'play' }];
    AnalyticsManager.setUserType('free');
    await AnalyticsManager.init(true);
    expect(service.setUser).toHaveBeenCalledWith({
      id: 'alice',
      provider: 'ID',
      userType: 'free',
      profile: { id: 'p1', type: 'adult' },
    });
    // Draining the queue only schedules the calls, so nothing has reached the service when init
    // resolves.
    expect(service.track).not.toHaveBeenCalled();
    jest.runAllTimers();
    expect(service.track.mock.calls).toEqual([
      ['app.open', { source: 'icon', userType: 'free' }],
      ['play', { userType: 'free' }],
    ]);
  });

  // The second row has no store user, so the claims of the decoded token are used instead.
  test.each([
    ['the user of the store', alice, {}, 'alice'],
    ['the user of the stored token', undefined, { decodedAuthToken: { sub: 'bob' } }, 'bob'],
  ])('%s is used when no user was set', async (_case, user, tokens, id) => {
    sessionUser = user;
    getState.mockResolvedValue({ isGuest: false, tokens });
    await AnalyticsManager.init(true);
    expect(service.setUser).toHaveBeenCalledWith(expect.objectContaining({ id }));
  });

  test('no user is set when the stored tokens cannot be read', async () => {
    getState.mockRejectedValue(new Error('undecodable'));
    await AnalyticsManager.init(true);
    // The rejection is caught and the store has no user either, so init ends up in unsetUser and
    // still completes.
    expect(service.unsetUser).toHaveBeenCalledTimes(1);
    expect(AnalyticsManager.isInitialized).toBe(true);
  });

  test('a user who signs out while the tokens are being read stays signed out', async () => {
    sessionUser = alice;
    const started = AnalyticsManager.init(true);
    // init has run up to its wait for the tokens, so the provider exists already. The remembered
    // sign-out then wins over alice, whom the store still returns.
    AnalyticsManager.unsetUser();
    await started;
    expect(service.setUser).not.toHaveBeenCalled();
    expect(AnalyticsManager.userType).toBe('guest');
  });
});

describe('an event', () => {
  // Returns the arguments of the latest service call, or undefined if there has been none since
  // the test began.
  const track = (event: string, data?: Record<string, unknown>) => {
    AnalyticsManager.track(event, data);
    jest.advanceTimersByTime(0);
    return service.track.mock.calls.at(-1);
  };

  test.each([
    [undefined, 'video.start'],
    [{ status: 'DISABLED', overrideName: 'play' }, undefined],
    [{ status: 'ENABLED', overrideName: 'play' }, 'play'],
    [{ status: 'ENABLED', overrideName: '' }, 'video.start'],
  ])('with the override %j is sent as %s', async (override, name) => {
    // Overrides are copied into the provider by init, so they must be set before it.
    AnalyticsManager.globalEvents = override && [{ name: 'video.start', ...override }];
    await AnalyticsManager.init(true);
    expect(track('video.start')?.[0]).toBe(name);
  });

  test('includes titles only if the realm allows it, and always the user type', async () => {
    await AnalyticsManager.init(true);
    const data = { title: 'Final', content_title: 'Final', userType: 'mine' };
    // The filter compares whole keys, so content_title stays while title goes. The caller's own
    // userType is replaced by the manager's.
    expect(track('video.start', data)?.[1]).toEqual({ content_title: 'Final', userType: 'guest' });
    // Filtering builds a new object and leaves the caller's data as it was.
    expect(data.title).toBe('Final');
    settings.contentTitles = 'SHOW';
    expect(track('video.start', data)?.[1]).toEqual({ ...data, userType: 'guest' });
  });

  test('reaches every service even if an earlier one fails', async () => {
    const thrower = makeService(AnalyticsServiceName.MIXPANEL);
    thrower.track.mockImplementation(() => {
      throw new Error('broken');
    });
    const rejecter = makeService(AnalyticsServiceName.ADJUST);
    rejecter.track.mockRejectedValue(new Error('broken'));
    // The failing services come first, so an error that escaped would keep the last one from being
    // called.
    useServices(thrower, rejecter, service);
    await AnalyticsManager.init(true);
    expect(track('video.start')).toBeDefined();
    // The async variant also lets promise callbacks run, which the logging of a failure depends
    // on.
    await jest.advanceTimersByTimeAsync(0);
    for (const name of ['MIXPANEL', 'ADJUST']) {
      expect(LoggerService.logError).toHaveBeenCalledWith(
        expect.objectContaining({ message: expect.stringMatching(`^${name}: `) }),
      );
    }
  });

  // With the clock at 0, ids 1 and 2 are both sent because their data differs. At 299 ms id 1 is
  // dropped, and at 300 ms its key is deleted, so the last call goes through.
  test('repeated within 300 ms is tracked once', async () => {
    await AnalyticsManager.init(true);
    AnalyticsManager.throttledTrack('card', { id: 1 });
    AnalyticsManager.throttledTrack('card', { id: 2 });
    jest.advanceTimersByTime(299);
    AnalyticsManager.throttledTrack('card', { id: 1 });
    jest.advanceTimersByTime(1);
    AnalyticsManager.throttledTrack('card', { id: 1 });
    jest.advanceTimersByTime(0);
    expect(service.track.mock.calls.map(([, data]) => data.id)).toEqual([1, 2, 1]);
  });

  test('is dropped in an end-to-end build', async () => {
    jest.mocked(environment.isE2E).mockReturnValue(true);
    await AnalyticsManager.init(true);
    AnalyticsManager.setUser(alice);
    expect(track('video.start')).toBeUndefined();
    expect(service.setUser).not.toHaveBeenCalled();
    // The event is discarded before the queue is reached, so nothing builds up there.
    expect(AnalyticsManager.pendingEvents).toHaveLength(0);
  });
});

test('a consent change closes the previous services', async () => {
  await AnalyticsManager.init(true);
  const next = makeService();
  useServices(next);
  await AnalyticsManager.init(false);
  // The old services receive the new consent value, not the one they were built with.
  expect(service.close).toHaveBeenCalledWith(false);
  expect(buildServices).toHaveBeenLastCalledWith(false);
  AnalyticsManager.track('video.start');
  jest.runAllTimers();
  expect(service.track).not.toHaveBeenCalled();
  expect(next.track).toHaveBeenCalledTimes(1);
});

// In the first row isGuest decides the result; the gue claim is not read by determineUserType.
test.each([
  [{ isGuest: true, tokens: { decodedAuthToken: { gue: true } } }, 'guest'],
  [{ isGuest: false, tokens: { decodedAuthToken: { ap: { apt: 'ADOBE_DCR' } } } }, 'external'],
  [{ isGuest: false, tokens: { decodedAuthToken: { ap: { apt: 'ID' } } } }, 'free'],
])('the tokens %j give the user type %s', async (state, type) => {
  getState.mockResolvedValue(state);
  await AnalyticsManager.determineUserType();
  expect(AnalyticsManager.userType).toBe(type);
});
