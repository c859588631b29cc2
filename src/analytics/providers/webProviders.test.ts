/*
 * Runs four web providers against fakes and compares what reaches them: recorded calls for Adobe,
 * Mixpanel and Tealium's tag, and array records for Google and Tealium. The cases share one list
 * of event overrides and one signed-in user. Several checks pick a record by its position, so
 * adding or removing a call before them shifts the index they need.
 */
import type { AnalyticsData } from '../types';
import { AdobeAnalyticsProvider } from './AdobeAnalyticsProvider';
import { GoogleAnalyticsProvider } from './GoogleAnalyticsProvider';
import { MixpanelAnalyticsProvider, type MixpanelWebClient } from './MixpanelAnalyticsProvider';
import { TealiumAnalyticsProvider } from './TealiumAnalyticsProvider';

/**
 * Covers a disabled event, a disabled name that Adobe sends as a fixed event, a rename, and an
 * override without a status, which is expected to apply all the same.
 */
const globalEvents = [
  { name: 'off', status: 'DISABLED' },
  { name: 'user_logout', status: 'DISABLED' },
  { name: 'renamed', status: 'ENABLED', overrideName: 'new' },
  { name: 'video_load', overrideName: 'load' },
];
const ann = { id: 'ann', userType: 'paying', environment: 'prod', country: 'GB' } as const;

it('Adobe forwards only its supported events, without data, and never overrides the fixed ones', () => {
  const track = jest.fn();
  const adobe = new AdobeAnalyticsProvider({ api: { track }, globalEvents });
  // One of these three names gets through. `constructor` is a name that plain objects inherit, so
  // a careless key lookup would find it.
  for (const event of ['video.load', 'constructor', 'video_load']) adobe.track(event, { id: 1 });
  // `user_logout` is disabled in `globalEvents` but still expected below, which shows that fixed
  // events bypass the overrides.
  adobe.unsetUser();
  adobe.signUpCompleted();
  expect(track.mock.calls).toEqual([
    ['load', undefined],
    ['user_logout'],
    ['navigation_signup', { pageCategory: 'sign_up_funnel', pageId: 'sign_up_completed' }],
  ]);
});

it.each(['during', 'after'])(
  'Mixpanel keeps the order of calls when it loads %s construction',
  when => {
    const calls: unknown[][] = [];
    // Whatever method is read from the proxy becomes a function that records its name and
    // arguments, so one list shows the order across methods.
    const client = new Proxy({} as MixpanelWebClient, {
      get:
        (_target, method) =>
        (...values: unknown[]) =>
          calls.push([method, ...values]),
    });
    // Stays a no-op in the `during` run, where `loaded` fires inside the constructor; in the
    // `after` run it delivers the client once calls have been queued.
    let load = () => {};
    const mixpanel = new MixpanelAnalyticsProvider({
      api: {
        init(_token, { loaded }) {
          if (when === 'during') loaded(client);
          else load = () => loaded(client);
        },
      },
      token: 'token',
      context: { realm: 'club' },
      globalEvents,
    });
    mixpanel.track('off');
    mixpanel.track('renamed', { id: 1 });
    mixpanel.setUser(ann);
    load();
    mixpanel.signUpStarted();
    expect(calls).toEqual([
      ['register', { realm: 'club' }],
      ['track', 'new', { id: 1 }],
      ['alias', 'ann'],
      ['identify', 'ann'],
      ['time_event', 'signup.completed'],
      ['track', 'signup.started', undefined],
    ]);
  },
);

describe('Google', () => {
  const fields = { id: 1, userType: 'paying' };

  it.each([
    ['search', false, false, { event: 'norv_search', search: fields }],
    ['search', true, false, { event: 'norv_search', ...fields }],
    ['renamed', false, true, { event: 'new', ...fields }],
    ['video_load', false, false, { event: 'norv_load', load: fields }],
    ['off', true, true, undefined],
  ])('writes %s (flat: %p, GA4: %p) as %j', (event, isFlat, isGA4, record) => {
    // `setUser` writes record 0, so the tracked event is record 1. For the disabled event there is
    // no second record, hence the expected `undefined`.
    const dataLayer: AnalyticsData[] = [];
    const google = new GoogleAnalyticsProvider(dataLayer, isFlat, isGA4, globalEvents);
    google.setUser(ann);
    // The user type `mine` in the event data must lose to `paying` from the signed-in user.
    google.track(event, { id: 1, userType: 'mine' });
    expect(dataLayer[1]).toEqual(record);
  });

  it('forgets the user type at sign-out', () => {
    const dataLayer: AnalyticsData[] = [];
    const google = new GoogleAnalyticsProvider(dataLayer, true);
    google.setUser(ann);
    google.unsetUser();
    google.track('search');
    // `toEqual` ignores keys whose value is `undefined`, so this passes whether the user type is
    // removed or blanked.
    expect(dataLayer.at(-1)).toEqual({ event: 'norv_search' });
  });
});

describe('Tealium', () => {
  it('adds the user to both records until sign-out', () => {
    const link = jest.fn();
    const list: AnalyticsData[] = [];
    const tealium = new TealiumAnalyticsProvider(globalEvents, list, { link });
    tealium.setUser(ann);
    tealium.track('renamed', { id: 1 });
    tealium.unsetUser();
    tealium.track('off');
    tealium.track('search');
    const user = { userId: 'ann', country: 'GB' };
    expect(link).toHaveBeenNthCalledWith(2, { tealium_event: 'new', data: { id: 1 }, ...user });
    // The tag calls are sign-in, `new`, sign-out and `search`, as `off` is dropped, so index 3 is
    // `search`. `toStrictEqual` would fail on keys left as `undefined`; the list record does hold
    // such keys, so `toEqual` is used there.
    expect(link.mock.calls[3]).toStrictEqual([{ tealium_event: 'search' }]);
    expect(list[1]).toEqual({ event: 'new', id: 1, ...user });
    expect(list[3]).toEqual({ event: 'search' });
  });

  // The cases are an undefined tag, which triggers the constructor's default, a tag without
  // `link`, and a working tag with logging disabled. The last one throws if called, so a stray
  // call fails the test.
  it.each([
    [undefined, false],
    [{}, false],
    [
      {
        link: () => {
          throw new Error('called');
        },
      },
      true,
    ],
  ])('writes only the list with the tag %p and logging disabled: %p', (utag, isDisabled) => {
    const list: AnalyticsData[] = [];
    new TealiumAnalyticsProvider([], list, utag, isDisabled).track('search');
    expect(list).toHaveLength(1);
  });
});
