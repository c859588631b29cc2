/*
 * Checks which profile edits and events reach the native bridge for a member, a guest and a user
 * without consent. setup signs in with made-up claims and loads the dynamic modules; the test then
 * passes its consent to init and reads the bridge mocks. Storage, account data and preferences are
 * supplied by the test, so each expected edit can be traced to an input.
 */
import { NativeModules } from 'react-native';
import { StorageKeys } from '#/base/StorageKeys';
import { AccountSelectors } from '#/profiles/account/selectors';
import { makeToken } from '#/testing/makeToken';
import { setupTestAnalytics } from '#/testing/setupTestAnalytics';
import { BatchdotcomService } from './BatchdotcomService';
import { DynamicModules } from './DynamicModules';

/**
 * Shared by all tests and not reset by setup; each test settles it through the consent it gives to
 * init.
 */
let isOptedOut = true;
/** The native half of the SDK; the JavaScript half is the real one. */
const bridge = {
  getConstants: () => ({}),
  addListener() {},
  removeListeners() {},
  optIn: async () => {
    isOptedOut = false;
  },
  optOut: async () => {
    isOptedOut = true;
  },
  isOptedOut: async () => isOptedOut,
  profile_identify: jest.fn(),
  profile_saveEditor: jest.fn(),
  profile_trackEvent: jest.fn(),
};
NativeModules.RNBatch = bridge;

async function setup(claims: object, account = {}) {
  jest.clearAllMocks();
  const session = setupTestAnalytics({ features: { enableBatchdotcom: true } });
  jest
    .spyOn(AccountSelectors, 'getAccountInformationState')
    .mockReturnValue({ data: account } as never);
  jest
    .spyOn(AccountSelectors, 'getUserOrProfilePreferences')
    .mockReturnValue({ language: 'pt-BR', newsletterSubscription: true });
  // Signing in comes before init, because identify asks the session whether there is a member.
  await session.signIn({ authorisationToken: makeToken(claims), refreshToken: makeToken({}) });
  await DynamicModules.init();
  return session;
}

/**
 * Flattens the edits of all saves into one ordered list. Custom attributes are labelled by their
 * key, built-in edits by their type.
 */
const getEdits = () =>
  bridge.profile_saveEditor.mock.calls
    .flatMap(([edits]) => edits)
    .map(({ key, type, value }) => [key ?? type, value]);

it('writes the profile of a signed-in user who consents', async () => {
  const { storage } = await setup(
    { sub: 'ann', email: 'ann@club.example' },
    { createdDate: '1000' },
  );
  // An unreadable date must leave no edit behind, so last_app_engagement_date is missing from the
  // list below.
  await storage.set(StorageKeys.LAST_APP_ENGAGEMENT_DATE, 'not a date');
  await BatchdotcomService.init(true);
  expect(bridge.profile_identify).toHaveBeenCalledWith('ann');
  // The locale pt-BR is split into two edits, and the creation date '1000' arrives as a number.
  expect(getEdits()).toEqual([
    ['setEmailAddress', 'ann@club.example'],
    ['setEmailMarketingSubscription', 'SUBSCRIBED'],
    ['setLanguage', 'pt'],
    ['setRegion', 'BR'],
    ['signup_date', 1000],
  ]);
  // The session event comes after the profile has been written.
  expect(bridge.profile_trackEvent.mock.lastCall[0]).toBe('open_session_logged');
});

it('records a video start as the last engagement', async () => {
  const { storage } = await setup({ gue: true, sub: 'guest' });
  await BatchdotcomService.init(true);
  // Ends the identity of a member whose session has expired.
  expect(bridge.profile_identify.mock.calls).toEqual([[null]]);
  await BatchdotcomService.trackVideoStart(12, 'Final', 'VOD');
  expect(bridge.profile_trackEvent).toHaveBeenCalledWith(
    'video_start',
    expect.objectContaining({ video_id: { type: 'string', value: '12' } }),
  );
  const stored = await storage.get(StorageKeys.LAST_APP_ENGAGEMENT_DATE);
  // A guest gets no profile attributes, so this is the only edit. It is compared with the stored
  // date because the time is taken during the call.
  expect(getEdits()).toEqual([['last_app_engagement_date', Date.parse(stored ?? '')]]);
});

it('sends and stores nothing without consent', async () => {
  const { storage } = await setup({ sub: 'ann' });
  await BatchdotcomService.init(false);
  // init(false) doesn't call identify, so this direct call shows that the opt-out alone stops it.
  await BatchdotcomService.identify();
  await BatchdotcomService.trackVideoStart(12, 'Final', 'VOD');
  for (const call of [
    bridge.profile_identify,
    bridge.profile_saveEditor,
    bridge.profile_trackEvent,
  ]) {
    expect(call).not.toHaveBeenCalled();
  }
  expect(await storage.get(StorageKeys.LAST_APP_ENGAGEMENT_DATE)).toBeFalsy();
});
