/*
 * Checks which marketing and consent records are accepted, by changing a few fields of a valid
 * record at a time. Guards get their records directly, while the mParticle lookup and the consent
 * configs read from the realm, so those tests first put a fake `DependencyManager` in place
 * through `useRealm`.
 */
import { DependencyManager } from '#/realm/DependencyManager';
import { ConsentManagerUtils } from './consent/ConsentManagerUtils';
import {
  getMParticleMarketingProvider,
  isAmplitudeMarketingProvider,
  isMarketingProvider,
} from './providerGuards';

const settings = {
  apiKey: 'key',
  enabled: 'true',
  userProfileEmail: 'ALL',
  identity_customer_id: 'accountId',
};
const provider = { id: 1, deviceType: 'ANDROID', provider: 'MPARTICLE', settings };

/**
 * Replaces the shared instance, which stays in place until the next call, so a test that reads the
 * realm must set up its own data first.
 */
function useRealm(dataRaw: object) {
  DependencyManager.instance = {
    appSettings: { displayName: 'Vantor' },
    realmService: { dataRaw },
  } as unknown as DependencyManager;
}

test.each([
  [{}, true],
  [{ id: 1.5 }, false],
  [{ id: '1' }, false],
  [{ deviceType: 'FRIDGE' }, false],
  [{ provider: 'OTHER' }, false],
])('a marketing provider with %j is valid: %p', (fields, isValid) => {
  expect(isMarketingProvider({ ...provider, ...fields })).toBe(isValid);
});

// The rows are spread over valid settings, so an explicit `undefined` replaces the base value. A
// null identity passes as unmapped but an empty string doesn't, and the unlisted `senderId` is
// ignored even as a number.
test.each([
  [{}, true],
  [{ identity_alias: 'email', gtmEnabled: 'false', senderId: 7 }, true],
  [{ identity_email: null }, true],
  [{ identity_email: '' }, false],
  [{ apiKey: 5 }, false],
  [{ enabled: 'TRUE' }, false],
  [{ userProfileEmail: undefined }, false],
  [{ gtmEnabled: 'yes' }, false],
  [{ identity_customerId: 'accountId' }, false],
  [{ identity_email: 'EMAIL' }, false],
])('mParticle settings with %j are valid: %p', (fields, isUsable) => {
  const changed = { ...provider, settings: { ...settings, ...fields } };
  // The iOS entry is valid and comes first, so getting `changed` also shows that entries for
  // another platform are passed over.
  useRealm({ marketingProviders: [{ ...provider, deviceType: 'IOS' }, changed] });
  expect(getMParticleMarketingProvider()).toBe(isUsable ? changed : undefined);
});

test('returns the consent config of the realm only for the matching provider type', () => {
  const urlConfig = { id: '1', domain: 'consent.example' };
  useRealm({ consentManagementProvider: { type: 'CONSENT_MANAGER', urlConfig } });
  expect(ConsentManagerUtils.cmSdk.getConfig()).toEqual({ ...urlConfig, appName: 'Vantor' });
  expect(ConsentManagerUtils.oneTrust.getConfig()).toBeUndefined();
  useRealm({});
  expect(ConsentManagerUtils.cmSdk.getConfig()).toBeUndefined();
});

test.each([
  ['oneTrust', { type: 'ONETRUST', analyticsCategoryId: 'C1', domainId: 'd', sourceUrl: 's' }],
  ['didomi', { type: 'DIDOMI', apiKey: 'k', noticeId: 'n' }],
  ['cmSdk', { type: 'CONSENT_MANAGER', urlConfig: { id: '1', domain: 'd' } }],
] as const)('a %s config is invalid if any required field is empty', (kind, record) => {
  const { isValidProvider } = ConsentManagerUtils[kind];
  expect(isValidProvider(record)).toBe(true);
  // The keys include `type`, and for `cmSdk` the whole `urlConfig` object is replaced by an empty
  // string.
  for (const key of Object.keys(record))
    expect(isValidProvider({ ...record, [key]: '' })).toBe(false);
});

// An empty API key is still a string and passes; the zone is case-sensitive and may be absent but
// not empty.
test.each([
  [{ apiKey: '', enabled: 'false' }, true],
  [{ serverZone: 'EU' }, true],
  [{ serverZone: 'eu' }, false],
  [{ serverZone: '' }, false],
  [{ enabled: true }, false],
  [{ apiKey: undefined }, false],
])('Amplitude settings with %j are valid: %p', (fields, isValid) => {
  const amplitude = {
    ...provider,
    provider: 'AMPLITUDE',
    settings: { apiKey: 'k', enabled: 'true', ...fields },
  };
  expect(isAmplitudeMarketingProvider(amplitude)).toBe(isValid);
});
