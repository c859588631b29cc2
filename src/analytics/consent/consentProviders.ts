import { isIos } from '#/base/deviceType';
import { AppTrackingTransparencyProvider } from './AppTrackingTransparencyProvider';
import type { AdConsentStrings, ConsentProvider } from './types';

interface ProviderBuilder {
  isWanted(): boolean;
  build(): ConsentProvider;
}

/** The system's permission comes first, then the consent service that the realm names. */
const PROVIDER_BUILDERS: ProviderBuilder[] = [
  { isWanted: () => isIos, build: () => new AppTrackingTransparencyProvider() },
];

/** The sources of consent in this run, and what they say together. */
export const consentProviders = {
  list: [] as ConsentProvider[],

  build(): ConsentProvider[] {
    consentProviders.list = PROVIDER_BUILDERS.filter(({ isWanted }) => isWanted()).map(
      ({ build }) => build(),
    );
    return consentProviders.list;
  },

  /** Every source has to agree. */
  async isTrackingEnabled(): Promise<boolean> {
    const answers = await Promise.all(
      consentProviders.list.map(provider => provider.isTrackingEnabled()),
    );
    return answers.every(Boolean);
  },

  /** The strings of the first source that has any. */
  async getConsentStringsForAds(): Promise<AdConsentStrings> {
    for (const provider of consentProviders.list) {
      const strings = await provider.getConsentStringsForAds?.();
      if (strings && Object.keys(strings).length) return strings;
    }
    return {};
  },
};
