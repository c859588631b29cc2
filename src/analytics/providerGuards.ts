import { isIos } from '#/base/deviceType';
import { isRecord } from '#/lib/isRecord';
import { DependencyManager } from '#/realm/DependencyManager';
import type { ConsentManagementProvider, MarketingProvider } from '#/realm/types';
import {
  ConsentManagementProviderType,
  DeviceTypes,
  MarketingProviderTypes,
} from '#/realm/vocabulary';
import {
  MPARTICLE_IDENTITY_SETTING_PREFIX,
  MParticleIdentityType,
  SettingUserProfileEmail,
  UserIdentifier,
} from './mParticleVocabulary';

const deviceTypes = new Set<unknown>(Object.values(DeviceTypes));
const marketingProviderTypes = new Set<unknown>(Object.values(MarketingProviderTypes));
const userIdentifiers = new Set<unknown>(Object.values(UserIdentifier));
const identitySettings = new Set(
  Object.values(MParticleIdentityType).map(type => MPARTICLE_IDENTITY_SETTING_PREFIX + type),
);
const userProfileEmails = new Set<unknown>(Object.values(SettingUserProfileEmail));
const MPARTICLE_SWITCHES = [
  'appsFlyerEnabled',
  'brazeEnabled',
  'firebaseEnabled',
  'gtmEnabled',
  'oneTrustEnabled',
];

/** The realm stores third-party flags as strings. */
export function isStringBoolean(value: unknown): value is 'true' | 'false' {
  return value === 'true' || value === 'false';
}

export function isMarketingProvider(value: unknown): value is MarketingProvider {
  return (
    isRecord(value) &&
    Number.isInteger(value.id) &&
    deviceTypes.has(value.deviceType) &&
    marketingProviderTypes.has(value.provider)
  );
}

function areMParticleSettings(settings: unknown): boolean {
  if (!isRecord(settings)) return false;
  const identities = Object.entries(settings).filter(([key]) =>
    key.startsWith(MPARTICLE_IDENTITY_SETTING_PREFIX),
  );
  return (
    typeof settings.apiKey === 'string' &&
    isStringBoolean(settings.enabled) &&
    identities.every(([key, value]) => identitySettings.has(key) && userIdentifiers.has(value)) &&
    userProfileEmails.has(settings.userProfileEmail) &&
    MPARTICLE_SWITCHES.every(key => settings[key] === undefined || isStringBoolean(settings[key]))
  );
}

export function isMParticleMarketingProvider(value: unknown): value is MarketingProvider {
  return (
    isMarketingProvider(value) &&
    value.provider === MarketingProviderTypes.MPARTICLE &&
    areMParticleSettings(value.settings)
  );
}

/** Returns the realm's mParticle config for the current platform. */
export function getMParticleMarketingProvider(): MarketingProvider | undefined {
  const marketingProviders =
    DependencyManager.getInstance()?.realmService.dataRaw?.marketingProviders;
  const platform = isIos ? DeviceTypes.IOS : DeviceTypes.ANDROID;
  return marketingProviders
    ?.filter(isMParticleMarketingProvider)
    .find(provider => provider.deviceType === platform);
}

const getConsentProvider = (type: ConsentManagementProviderType) => {
  const provider = DependencyManager.getInstance()?.realmService.dataRaw?.consentManagementProvider;
  return provider?.type === type ? provider : undefined;
};

/**
 * The realm configures one consent provider; each entry reads that config for one provider type.
 */
export const ConsentManagerUtils = {
  oneTrust: {
    getConfig: () => getConsentProvider(ConsentManagementProviderType.ONETRUST),
    isValidProvider: (provider: ConsentManagementProvider): boolean =>
      provider.type === ConsentManagementProviderType.ONETRUST &&
      !!provider.analyticsCategoryId &&
      !!provider.domainId &&
      !!provider.sourceUrl,
  },
  didomi: {
    getConfig: () => getConsentProvider(ConsentManagementProviderType.DIDOMI),
    isValidProvider: (provider: ConsentManagementProvider): boolean =>
      provider.type === ConsentManagementProviderType.DIDOMI &&
      !!provider.apiKey &&
      !!provider.noticeId,
  },
  cmSdk: {
    getConfig: () => {
      const urlConfig = getConsentProvider(
        ConsentManagementProviderType.CONSENT_MANAGER,
      )?.urlConfig;
      const appName = DependencyManager.getInstance()?.appSettings.displayName;
      return urlConfig && { ...urlConfig, appName };
    },
    isValidProvider: (provider: ConsentManagementProvider): boolean =>
      provider.type === ConsentManagementProviderType.CONSENT_MANAGER &&
      !!provider.urlConfig?.id &&
      !!provider.urlConfig.domain,
  },
};
