import { isIos } from '#/base/deviceType';
import { AppTrackingTransparencyProvider } from './AppTrackingTransparencyProvider';
import type { AdConsentStrings, ConsentProvider } from './types';

interface ProviderBuilder {
  isWanted(): boolean;
  build(): ConsentProvider;
}

/** In order: the OS permission, then the consent provider configured in the realm. */
const PROVIDER_BUILDERS: ProviderBuilder[] = [
  { isWanted: () => isIos, build: () => new AppTrackingTransparencyProvider() },
];

/** The active consent providers and their combined result. */
export const consentProviders = {
  list: [] as ConsentProvider[],

  build(): ConsentProvider[] {
    consentProviders.list = PROVIDER_BUILDERS.filter(({ isWanted }) => isWanted()).map(
      ({ build }) => build(),
    );
    return consentProviders.list;
  },

  /** True only if every provider allows tracking. */
  async isTrackingEnabled(): Promise<boolean> {
    const answers = await Promise.all(
      consentProviders.list.map(provider => provider.isTrackingEnabled()),
    );
    return answers.every(Boolean);
  },

  /** Returns the consent strings of the first provider that has any. */
  async getConsentStringsForAds(): Promise<AdConsentStrings> {
    for (const provider of consentProviders.list) {
      const strings = await provider.getConsentStringsForAds?.();
      if (strings && Object.keys(strings).length) return strings;
    }
    return {};
  },
};
