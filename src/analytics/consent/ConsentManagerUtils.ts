/*
 * Gives each consent provider type its own view of the single provider configured in the realm.
 * getConfig reads the current configuration and returns undefined if it belongs to another type.
 * It doesn't check for completeness; that is the job of isValidProvider, which tests whichever
 * configuration it is given.
 */
import { DependencyManager } from '#/realm/DependencyManager';
import type { ConsentManagementProvider } from '#/realm/types';
import { ConsentManagementProviderType } from '#/realm/vocabulary';

const getConsentProvider = (type: ConsentManagementProviderType) => {
  // Before the realm data is there, the result is undefined, just as for a realm without a
  // provider.
  const provider = DependencyManager.getInstance()?.realmService.dataRaw?.consentManagementProvider;
  return provider?.type === type ? provider : undefined;
};

/**
 * The realm configures one consent provider; each entry reads that config for one provider type.
 */
export const ConsentManagerUtils = {
  oneTrust: {
    getConfig: () => getConsentProvider(ConsentManagementProviderType.ONETRUST),
    // An empty string counts as missing, like undefined.
    isValidProvider: (provider: ConsentManagementProvider): boolean =>
      provider.type === ConsentManagementProviderType.ONETRUST &&
      !!provider.analyticsCategoryId &&
      !!provider.domainId &&
      !!provider.sourceUrl,
  },
  didomi: {
    getConfig: () => getConsentProvider(ConsentManagementProviderType.DIDOMI),
    // The purpose ids aren't required: without them DidomiProvider still starts, but reports no
    // consent.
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
      // Stays undefined without a URL configuration, so callers never get an object that holds
      // just the app name. The spread makes a copy and leaves the realm data unchanged.
      return urlConfig && { ...urlConfig, appName };
    },
    isValidProvider: (provider: ConsentManagementProvider): boolean =>
      provider.type === ConsentManagementProviderType.CONSENT_MANAGER &&
      !!provider.urlConfig?.id &&
      !!provider.urlConfig.domain,
  },
};
