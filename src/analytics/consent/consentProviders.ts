import { isIos } from '#/base/deviceType';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AppTrackingTransparencyProvider } from './AppTrackingTransparencyProvider';
import { CmSdkProvider } from './CmSdkProvider';
import { DidomiProvider } from './DidomiProvider';
import { OneTrustProvider } from './OneTrustProvider';
import type { AdConsentStrings, ConsentProvider } from './types';

interface ProviderBuilder {
  isWanted(): boolean;
  build(): ConsentProvider;
}

/** In order: the OS permission, then the consent provider configured in the realm. */
const PROVIDER_BUILDERS: ProviderBuilder[] = [
  { isWanted: () => isIos, build: () => new AppTrackingTransparencyProvider() },
  { isWanted: () => SupportedFeatures.dynamic.enableOneTrust, build: () => new OneTrustProvider() },
  { isWanted: () => SupportedFeatures.dynamic.enableDidomi, build: () => new DidomiProvider() },
  { isWanted: () => SupportedFeatures.dynamic.enableCmSdk, build: () => new CmSdkProvider() },
];

/** The active consent providers and their combined result. */
export const consentProviders = {
  list: [] as ConsentProvider[],
  /** Settles once the providers are set up, which takes a request; the first screen doesn't wait. */
  ready: Promise.resolve() as Promise<unknown>,

  build(): ConsentProvider[] {
    consentProviders.list = PROVIDER_BUILDERS.filter(({ isWanted }) => isWanted()).map(
      ({ build }) => build(),
    );
    return consentProviders.list;
  },

  /** True only if every provider allows tracking. */
  async isTrackingEnabled(): Promise<boolean> {
    await consentProviders.ready;
    const results = await Promise.all(
      consentProviders.list.map(provider => provider.isTrackingEnabled()),
    );
    return results.every(Boolean);
  },

  /** Returns the consent strings of the first provider that has any. */
  async getConsentStringsForAds(): Promise<AdConsentStrings> {
    await consentProviders.ready;
    for (const provider of consentProviders.list) {
      const strings = await provider.getConsentStringsForAds?.();
      if (strings && Object.keys(strings).length) return strings;
    }
    return {};
  },
};
