/*
 * Checks what each service passes to its SDK, with the SDKs replaced by mocks. The setup function
 * puts the mocks into DynamicModules and resets the shared AnalyticsManager, and each test then
 * calls init with or without consent, tracks events and reads the recorded calls. Because much of
 * the work runs in promises, tests flush these before they look.
 */
import { lateImports } from '#/base/lateImports';
import { amplitude } from '#/platform/amplitude';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { flushPromises } from '#/testing/flushPromises';
import { setupTestAnalytics } from '#/testing/setupTestAnalytics';
import { AnalyticsManager } from '../AnalyticsManager';
import { DynamicModules } from '../DynamicModules';

// Each method returns a promise, as callers may await it or attach a catch.
jest.mock('#/platform/amplitude', () => ({
  amplitude: Object.fromEntries(
    ['init', 'identify', 'reset', 'setOptOut', 'setUserId', 'track'].map(name => [
      name,
      jest.fn(async () => {}),
    ]),
  ),
}));

const mocks = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map(name => [name, jest.fn()])) as Record<Name, jest.Mock>;

function setup() {
  // The Amplitude mock is shared by all tests, so its calls must be cleared; the other SDK mocks
  // are made anew below.
  jest.clearAllMocks();
  const session = setupTestAnalytics({
    features: { enableAdjust: true, enableAmplitude: true, enableAppsFlyer: true },
    appSettings: {
      adjustAppToken: 'adjust-token',
      appsFlyerCustomDomains: ' go.club.example,, club.onelink.me ,b.example',
      appsFlyerDevKey: 'dev-key',
    },
    realm: {
      marketingProviders: [
        {
          id: 1,
          deviceType: 'ALL',
          provider: 'AMPLITUDE',
          settings: { apiKey: 'key', enabled: 'true', serverZone: 'EU' },
        },
        { id: 2, deviceType: 'ALL', provider: 'MIXPANEL', settings: {} },
      ],
    },
  });
  Object.assign(SupportedFeatures.static, { enableFacebookAnalytics: true, enableFirebase: true });
  // AnalyticsManager outlives each test. Without this, the next test would start with the services
  // of the one before.
  Object.assign(AnalyticsManager, {
    currentUser: { value: { sub: 'ann' } },
    manager: undefined,
    userType: 'free',
  });

  const firebase = mocks(
    'logEvent',
    'setAnalyticsCollectionEnabled',
    'setUserId',
    'setUserProperty',
  );
  const facebook = mocks('logEvent', 'setUserID');
  const adjust = mocks('disable', 'enable', 'getGoogleAdId', 'initSdk', 'trackEvent');
  const appsFlyer = mocks(
    'initSdk',
    'logEvent',
    'onDeepLink',
    'setCustomerUserId',
    'setOneLinkCustomDomains',
    'stop',
    'updateServerUninstallToken',
  );
  // Listeners are kept in sets and leave them when unsubscribed, so a test can both fire them and
  // check that none is left over.
  const linkListeners = new Set<(result: object) => void>();
  const tokenListeners = new Set<(token: string) => void>();
  // Reports success at once, within the call, so set-up that waits for AppsFlyer can go on.
  appsFlyer.initSdk.mockImplementation((_options, onSuccess) => onSuccess('ok'));
  appsFlyer.onDeepLink.mockImplementation(listener => {
    linkListeners.add(listener);
    return () => linkListeners.delete(listener);
  });
  const messaging = {
    getToken: async () => 'push-token',
    onTokenRefresh(listener: (token: string) => void) {
      tokenListeners.add(listener);
      return { remove: () => tokenListeners.delete(listener) };
    },
  };
  // Stores the parameters in the order they were added, so that a whole event can be compared with
  // a plain object.
  class AdjustEvent {
    parameters: string[][] = [];
    token: string;
    constructor(token: string) {
      this.token = token;
    }
    addCallbackParameter(...pair: string[]) {
      this.parameters.push(pair);
    }
  }
  const handleLink = jest.fn();
  Object.assign(lateImports, { DeepLinkManager: { handleLink } });
  Object.assign(DynamicModules, {
    adjust: () => ({ Adjust: adjust, AdjustConfig: class {}, AdjustEvent }),
    amplitude: () => amplitude,
    appsFlyer: () => appsFlyer,
    facebook: () => ({ AppEventsLogger: facebook }),
    firebase: () => ({ analytics: firebase, messaging }),
  });
  return {
    ...session,
    adjust,
    appsFlyer,
    facebook,
    firebase,
    handleLink,
    linkListeners,
    tokenListeners,
  };
}

/**
 * Goes straight to the manager, then waits for the services' promises.
 */
async function track(event: string, data?: Record<string, unknown>) {
  AnalyticsManager.manager?.track(event, data);
  await flushPromises();
}

const getServiceNames = () =>
  AnalyticsManager.manager?.services.map(({ serviceName }) => serviceName);

// The cases cover separators, camel case, accents, apostrophes, digits and runs of capitals. The
// last one shows the cut at 40 characters, Firebase's limit for event names: the full name has 42,
// so "path" ends as "pa".
it.each([
  ['login.forgotten-password.submitted', 'forgotten_password_submitted'],
  ['chromecast.expanded.settingsPressd', 'chromecast_expanded_settings_pressd'],
  ["L'été h264 HTTPError", 'lete_h_264_http_error'],
  ['user-engagement.prompt.actioned.happy-path', 'user_engagement_prompt_actioned_happy_pa'],
])('Firebase receives %s as %s', async (event, name) => {
  const { firebase } = setup();
  await AnalyticsManager.init(true);
  await track(event, { id: 1 });
  expect(firebase.logEvent.mock.calls).toEqual([[name, { id: 1 }]]);
});

it('shapes an event and its user as each service wants them', async () => {
  const { adjust, appsFlyer, facebook, firebase } = setup();
  await AnalyticsManager.init(true);
  // A number, a boolean and a null, because the services treat them differently: Facebook keeps 2,
  // turns true into "true" and drops the null, Adjust makes strings of both values and drops the
  // null, and AppsFlyer gets the data as it is.
  const data = { step: 2, isNew: true, userType: null };
  await track('signup.form.submitted', data);
  // A submitted sign-up is logged twice, first as Facebook's standard registration event and then
  // under its own name.
  expect(facebook.logEvent.mock.calls).toEqual([
    ['event_name_completed_registration', { EVENT_PARAM_REGISTRATION_METHOD: 'Email' }],
    ['signup_form_submitted', { step: 2, isNew: 'true' }],
  ]);
  expect(adjust.trackEvent).toHaveBeenCalledWith({
    token: 'signup.form.submitted',
    parameters: [
      ['step', '2'],
      ['isNew', 'true'],
    ],
  });
  expect(appsFlyer.logEvent).toHaveBeenCalledWith('signup.form.submitted', data);
  // Of the four entries in the setting, the empty one and the third are left out, and the spaces
  // around the first are trimmed.
  expect(appsFlyer.setOneLinkCustomDomains.mock.calls[0][0]).toEqual([
    'go.club.example',
    'b.example',
  ]);
  expect(amplitude.init).toHaveBeenCalledWith('key', {
    optOut: false,
    serverZone: 'EU',
    trackingSessionEvents: true,
  });
  expect(amplitude.identify).toHaveBeenLastCalledWith({ userType: 'free' });
  for (const setId of [
    amplitude.setUserId,
    appsFlyer.setCustomerUserId,
    facebook.setUserID,
    firebase.setUserId,
  ]) {
    expect(setId).toHaveBeenLastCalledWith('ann');
  }

  AnalyticsManager.unsetUser();
  // Nothing is awaited before this check, so these services must forget the ID within the call
  // itself.
  expect(AnalyticsManager.manager?.services.filter(({ serviceUserId }) => serviceUserId)).toEqual(
    [],
  );
});

it('switches every SDK off at a withdrawal, and on again at the next consent', async () => {
  const { adjust, appsFlyer, facebook, firebase, linkListeners, tokenListeners } = setup();
  await AnalyticsManager.init(true);
  // The order is that of the builder table. mParticle and Mixpanel are absent because their
  // features aren't enabled in this setup.
  expect(getServiceNames()).toEqual([
    'SENTRY',
    'FIREBASE',
    'ADJUST',
    'APPSFLYER',
    'FACEBOOK',
    'AMPLITUDE',
  ]);
  await AnalyticsManager.init(false);
  await flushPromises();
  // Services that need consent are gone, while these three stay and are told of the withdrawal.
  expect(getServiceNames()).toEqual(['SENTRY', 'FIREBASE', 'AMPLITUDE']);
  expect(firebase.setAnalyticsCollectionEnabled).toHaveBeenLastCalledWith(false);
  expect(adjust.disable).toHaveBeenCalled();
  expect(appsFlyer.stop).toHaveBeenLastCalledWith(true);
  expect(facebook.setUserID).toHaveBeenLastCalledWith(null);
  expect(amplitude.setOptOut).toHaveBeenLastCalledWith(true);
  // A listener left behind would go on handling links or push tokens after the withdrawal.
  expect([...linkListeners, ...tokenListeners]).toEqual([]);

  await AnalyticsManager.init(true);
  expect(firebase.setAnalyticsCollectionEnabled).toHaveBeenLastCalledWith(true);
  // Once for each of the two consents.
  expect(adjust.enable).toHaveBeenCalledTimes(2);
  expect(appsFlyer.stop).toHaveBeenLastCalledWith(false);
  expect(amplitude.setOptOut).toHaveBeenLastCalledWith(false);
});

it('handles an AppsFlyer link and the first open once, however often the consent changes', async () => {
  const { appsFlyer, handleLink, linkListeners, tokenListeners } = setup();
  // Two calls at once, then a third, to show that neither overlapping nor repeated starts handle
  // things twice.
  await Promise.all([AnalyticsManager.init(true), AnalyticsManager.init(true)]);
  await flushPromises();
  await AnalyticsManager.init(true);
  await flushPromises();
  // Each remaining listener gets both results, so a duplicate listener would show up as a second
  // handled link. The NOT_FOUND result must not be handled at all.
  for (const listener of linkListeners) {
    listener({ deepLinkStatus: 'NOT_FOUND' });
    listener({ deepLinkStatus: 'FOUND', data: { deep_link_value: 'club://video/12' } });
  }
  expect(handleLink.mock.calls).toEqual([['club://video/12']]);
  expect(appsFlyer.logEvent.mock.calls).toEqual([['first_open', {}]]);
  expect(appsFlyer.updateServerUninstallToken).toHaveBeenLastCalledWith('push-token');
  // Repeated starts must replace the token listener, not add to it.
  expect(tokenListeners.size).toBe(1);
});

it('loses no event to a service that throws on every call, or that lacks its token', async () => {
  const { adjust, facebook, firebase, logged } = setup();
  // The realm's Mixpanel entry has no token, so once the feature is on, the service's constructor
  // throws.
  SupportedFeatures.updateConfig({ enableMixpanel: true });
  for (const method of [...Object.values(firebase), ...Object.values(adjust)]) {
    method.mockImplementation(() => {
      throw new Error('broken');
    });
  }
  await AnalyticsManager.init(true);
  await track('video.start');
  expect(facebook.logEvent).toHaveBeenCalledWith('video_start', undefined);
  expect(amplitude.track).toHaveBeenCalledWith('video.start', undefined);
  // Adjust already fails while it is built, so it is left out and logs just once. Firebase is
  // built without trouble, stays in the list and logs each later call that fails.
  expect(logged.mock.calls.map(([{ message }]) => message)).toEqual([
    'ADJUST: Set-up failed',
    'MIXPANEL: Set-up failed',
    'FIREBASE: setTrackingEnabled failed',
    'FIREBASE: setUser failed',
    'FIREBASE: track failed',
  ]);
});
