/*
 * Validates marketing provider records from the realm at run time and selects the mParticle one
 * for the current platform. The checks are layered: `isMarketingProvider` covers the fields common
 * to the providers, and the Amplitude and mParticle guards add the provider type and the settings.
 * An mParticle record that fails is treated as absent, since the lookup filters before it
 * searches.
 */
import { isIos } from '#/base/deviceType';
import { isRecord } from '#/lib/isRecord';
import { DependencyManager } from '#/realm/DependencyManager';
import type { MarketingProvider } from '#/realm/types';
import { DeviceTypes, MarketingProviderTypes } from '#/realm/vocabulary';
import {
  getUnprefixedIdentityTypeSetting,
  isMParticleSettingIdentityType,
  isMParticleSettingIdentityTypePrefixed,
  isUserIdentifier,
  SettingUserProfileEmail,
} from './mParticleVocabulary';

const deviceTypes = new Set<unknown>(Object.values(DeviceTypes));
const marketingProviderTypes = new Set<unknown>(Object.values(MarketingProviderTypes));
const userProfileEmails = new Set<unknown>(Object.values(SettingUserProfileEmail));
/**
 * Optional flags: each may be absent, but if present it must be the string 'true' or 'false'.
 */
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

/**
 * Leaves `settings` unchecked, so a caller that reads them needs one of the provider-specific
 * guards.
 */
export function isMarketingProvider(value: unknown): value is MarketingProvider {
  return (
    isRecord(value) &&
    Number.isInteger(value.id) &&
    deviceTypes.has(value.deviceType) &&
    marketingProviderTypes.has(value.provider)
  );
}

export const AmplitudeServerZone = { US: 'US', EU: 'EU' } as const;
export type AmplitudeServerZone = (typeof AmplitudeServerZone)[keyof typeof AmplitudeServerZone];

interface AmplitudeMarketingProvider extends MarketingProvider {
  settings: { apiKey: string; enabled: 'true' | 'false'; serverZone?: AmplitudeServerZone };
}

export function isAmplitudeMarketingProvider(value: unknown): value is AmplitudeMarketingProvider {
  if (!isMarketingProvider(value) || value.provider !== MarketingProviderTypes.AMPLITUDE)
    return false;
  const { settings } = value;
  // An empty API key passes, as only its type is tested. Including `undefined` in the list makes
  // the zone optional; `null` or 'eu' fails.
  return (
    isRecord(settings) &&
    typeof settings.apiKey === 'string' &&
    isStringBoolean(settings.enabled) &&
    [undefined, AmplitudeServerZone.US, AmplitudeServerZone.EU].some(
      zone => zone === settings.serverZone,
    )
  );
}

function areMParticleSettings(settings: unknown): boolean {
  if (!isRecord(settings)) return false;
  const identities = Object.entries(settings).filter(([key]) =>
    isMParticleSettingIdentityTypePrefixed(key),
  );
  // An identity key must name a known type: `identity_customer_id` passes and
  // `identity_customerId` fails. A null or undefined value leaves that type unmapped, whereas
  // `userProfileEmail` is required. Keys outside these checks are ignored.
  return (
    typeof settings.apiKey === 'string' &&
    isStringBoolean(settings.enabled) &&
    identities.every(
      ([key, value]) =>
        isMParticleSettingIdentityType(getUnprefixedIdentityTypeSetting(key)) &&
        (value === undefined || value === null || isUserIdentifier(value)),
    ) &&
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

export const getMarketingProviders = (): MarketingProvider[] =>
  DependencyManager.getInstance()?.realmService.dataRaw?.marketingProviders ?? [];

/** Returns the realm's mParticle config for the current platform. */
export function getMParticleMarketingProvider(): MarketingProvider | undefined {
  const platform = isIos ? DeviceTypes.IOS : DeviceTypes.ANDROID;
  // Filtering first means that a malformed record can't hide a later valid one for the same
  // platform; among several valid ones the first wins.
  return getMarketingProviders()
    .filter(isMParticleMarketingProvider)
    .find(provider => provider.deviceType === platform);
}
