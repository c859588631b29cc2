/*
 * Exercises the mParticle service against a fake SDK that records identity requests, user
 * attributes and the opt-out flag in `state`. `setup` prepares the realm, the current screen, the
 * opening link and the SDK before it constructs the service, then allows tracking, so each test
 * begins with an active service. Attributes and opt-out answers settle through promises, which is
 * why tests flush before reading them.
 */
import { lateImports } from '#/base/lateImports';
import { links } from '#/platform/links';
import { AccountSelectors } from '#/profiles/account/selectors';
import { flushPromises } from '#/testing/flushPromises';
import { setupTestAnalytics } from '#/testing/setupTestAnalytics';
import { DynamicModules } from '../DynamicModules';
import type { AnalyticsUser } from '../types';
import { MParticleAnalyticsService } from './MParticleAnalyticsService';

/**
 * Maps identity types to the ids they should carry. `identity_alias` has no counterpart in the
 * expected requests, so a type the SDK lacks must be skipped.
 */
const IDENTITIES = {
  identity_customer_id: 'accountId',
  identity_other: 'profileId',
  identity_alias: 'accountId',
};
/**
 * The account id stays `A1` while the profile varies, so the tests can tell a profile switch from
 * a new account.
 */
const user = (profileId: string): AnalyticsUser => ({
  id: 'A1',
  userType: 'free',
  profile: { id: profileId, type: 'adult' },
});

/**
 * `settings` is spread over the defaults and can replace any of them; `identities` is what the SDK
 * already remembers about its current user.
 */
async function setup(settings: Record<string, string> = IDENTITIES, identities = {}) {
  setupTestAnalytics({
    realm: {
      marketingProviders: [
        {
          id: 1,
          deviceType: 'ANDROID',
          provider: 'MPARTICLE',
          settings: {
            apiKey: 'k',
            enabled: 'false',
            userProfileEmail: 'LEAD_ACCOUNT_ONLY',
            ...settings,
          },
        },
      ],
    },
  });
  // Expected later both unchanged as `url` and in lower case as `pageType`.
  Object.assign(lateImports, { NavigationState: { componentTrackingName: 'newsItem' } });
  // The tests expect this account `id` as the email identity.
  jest
    .spyOn(AccountSelectors, 'getAccountInformationState')
    .mockReturnValue({ data: { id: 'ann@club.example' } } as never);
  // Holds the live link listeners: tests call them to open a link, and check the size to see that
  // `close` removed them.
  const linkListeners = new Set<(url: string) => void>();
  // `utm_source` should end up in event attributes, while `ref` should not.
  jest.spyOn(links, 'getInitialUrl').mockResolvedValue('club://home?utm_source=news&ref=x');
  jest.spyOn(links, 'addListener').mockImplementation(listener => {
    linkListeners.add(listener);
    return { remove: () => linkListeners.delete(listener) };
  });

  // Collects identities in a plain object, keyed by `customer`, `email` or the numeric type, so
  // that a request can be compared with a literal.
  class IdentityRequest {
    values: Record<string, string> = {};
    setCustomerID = (value: string) => Object.assign(this.values, { customer: value });
    setEmail = (value: string) => Object.assign(this.values, { email: value });
    setUserIdentity = (value: string, code: number) =>
      Object.assign(this.values, { [code]: value });
  }
  // Starts opted out, so tracking works only if `setup` really changes the flag. Setting `error`
  // makes the following logins fail.
  const state = {
    attributes: {} as Record<string, string>,
    calls: [] as unknown[],
    error: undefined as unknown,
    isOptedOut: true,
  };
  const sdk = {
    IdentityRequest,
    UserIdentityType: { Other: 0, CustomerId: 1, Email: 7, Other2: 10 },
    // Answers in a later microtask, so other calls can slip in between question and answer; the
    // last test relies on this gap.
    getOptOut: (callback: (flag: boolean) => void) =>
      void Promise.resolve().then(() => callback(state.isOptedOut)),
    setOptOut: (isOptedOut: boolean) => Object.assign(state, { isOptedOut }),
    logEvent: jest.fn(),
    logScreenEvent: jest.fn(),
    Identity: {
      getCurrentUser: (callback: (user: object) => void) =>
        callback({
          getUserIdentities: (done: (identities: object) => void) => done(identities),
          setUserAttribute: (key: string, value: string) =>
            Object.assign(state.attributes, { [key]: value }),
        }),
      login(request: IdentityRequest, done: (error: unknown) => void) {
        state.calls.push(request.values);
        done(state.error);
      },
      logout(_request: IdentityRequest, done: () => void) {
        state.calls.push('logout');
        done();
      },
    },
  };
  jest.spyOn(DynamicModules, 'mParticle').mockReturnValue(sdk as never);
  const service = new MParticleAnalyticsService();
  await service.setTrackingEnabled(true);
  await flushPromises();
  return { linkListeners, sdk, service, state };
}

it('logs in once per profile, and logs the previous one out first', async () => {
  const { service, state } = await setup();
  // The repeated `P1` adds no request, and the change to `P2` adds a logout before its login:
  // three users, three recorded calls.
  for (const profileId of ['P1', 'P1', 'P2']) await service.setUser(user(profileId));
  expect(state.calls).toEqual([{ customer: 'A1', 0: 'P1' }, 'logout', { customer: 'A1', 0: 'P2' }]);
});

// In the last case the remembered identities 0, 1 and 10 stand for `Other`, `CustomerId` and
// `Other2`, and they match the user, so a login would be redundant.
it.each<[string, Record<string, string>, AnalyticsUser, object]>([
  ['a guest', IDENTITIES, { id: 'G1', userType: 'guest' }, {}],
  ['a realm without identity settings', {}, user('P1'), {}],
  [
    'a user whom the SDK remembers',
    { ...IDENTITIES, identity_other_id_2: 'identityRealm' },
    user('P1'),
    { 0: 'P1', 1: 'A1', 10: 'A1' },
  ],
])('makes no identity request for %s', async (_case, settings, current, identities) => {
  const { service, state } = await setup(settings, identities);
  await service.setUser(current);
  // Gives a late request the chance to show up before the list is checked.
  await flushPromises();
  expect(state.calls).toEqual([]);
  // The platform attribute is still written, which shows that the service is running and merely
  // skips the identity request.
  expect(state.attributes).toEqual({ last_platform: 'android' });
});

// The profile `A1` has the same id as the account, which makes it the lead profile. With `P2` the
// login still happens, but carries no email.
it.each([
  ['LEAD_ACCOUNT_ONLY', 'A1', { email: 'ann@club.example' }],
  ['LEAD_ACCOUNT_ONLY', 'P2', {}],
  ['ALL', 'P2', { email: 'ann@club.example' }],
])(
  'with the email setting %s, the profile %s sends %j',
  async (userProfileEmail, profileId, sent) => {
    // These settings replace `IDENTITIES` altogether, so the requests hold no customer id.
    const { service, state } = await setup({ identity_email: 'email', userProfileEmail });
    await service.setUser(user(profileId));
    expect(state.calls).toEqual([sent]);
  },
);

it('retries a failed login, and adds the identifiers to events only while logged in', async () => {
  const { sdk, service, state } = await setup();
  const getAccountId = () => {
    service.track('video.start');
    // The attributes are the third argument of `logEvent`.
    return sdk.logEvent.mock.lastCall[2].account_id;
  };
  state.error = new Error('offline');
  await service.setUser(user('P1'));
  expect(getAccountId()).toBeUndefined();
  state.error = undefined;
  // The same profile again: a failed login must not count as done, or the once-per-profile rule
  // would block this retry.
  await service.setUser(user('P1'));
  expect(getAccountId()).toBe('A1');
  await service.unsetUser();
  expect(getAccountId()).toBeUndefined();
});

// `constructor` is inherited by plain objects, so it checks that the lookup of screen names falls
// back to `unknown` instead of finding a built-in.
it.each([
  ['preferences', 'settings'],
  ['Favourite', 'favourites'],
  ['menu', 'menu'],
  ['constructor', 'unknown'],
])('logs a navigation to %s as the screen %s', async (currentView, currentViewName) => {
  const { sdk, service, state } = await setup();
  // The platform given with the event should be put in lower case and win over the `android` that
  // is otherwise recorded.
  service.track('navigation.general', { currentView, platform: 'IOS' });
  const attributes = {
    currentView,
    currentViewName,
    device_type: 'MOBILE',
    pageType: 'newsitem',
    platform: 'ios',
    service: 'vantor',
    url: 'newsItem',
    utm_source: 'news',
  };
  expect(sdk.logEvent).toHaveBeenCalledWith('navigation.general', 1, attributes);
  expect(sdk.logScreenEvent).toHaveBeenCalledWith(currentViewName, attributes);
  await flushPromises();
  // `last_page_type` takes the name of the screen navigated to, not the `pageType` sent with the
  // event.
  expect(state.attributes).toEqual({
    last_page_type: currentViewName,
    last_platform: 'ios',
    last_url: 'newsItem',
  });
});

it('replaces the campaign with each opened link, until it is closed', async () => {
  const { linkListeners, sdk, service, state } = await setup({ utmUserAttributes: 'true' });
  // This link has no `utm_source`, so the event must lose the old one instead of merging both
  // campaigns. The fragment must not become part of `mail`.
  for (const listener of linkListeners) listener('club://home?utm_medium=mail#top');
  service.track('preferences.open');
  await flushPromises();
  const [, type, { utm_source, utm_medium }] = sdk.logEvent.mock.lastCall;
  expect([type, utm_source, utm_medium]).toEqual([6, undefined, 'mail']);
  // User attributes do accumulate: the source from the first link remains beside the new medium.
  expect(state.attributes).toMatchObject({ last_utm_source: 'news', last_utm_medium: 'mail' });
  service.close();
  expect(linkListeners.size).toBe(0);
});

it('stays opted out and identifies nobody after a refusal', async () => {
  const { service, state } = await setup();
  // Confirms that tracking was on, so the opted-out state at the end comes from the refusal and
  // not from the initial value.
  expect(state.isOptedOut).toBe(false);
  // Deliberately not awaited: its pending answer overlaps with the refusal, and the later call has
  // to win.
  void service.setTrackingEnabled(true);
  await service.setTrackingEnabled(false);
  await service.setUser(user('P1'));
  await flushPromises();
  expect(state).toMatchObject({ calls: [], isOptedOut: true });
});
