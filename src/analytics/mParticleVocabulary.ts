/**
 * Defines the vocabulary of mParticle identity settings and converts between setting keys and
 * identity types. A setting such as `identity_customer_id: 'accountId'` says that the account id
 * is sent as the `customer_id` identity. The guards test membership in sets built from the
 * constant objects, so a new constant is accepted without changing a guard. `getIdentitySettings`
 * selects settings by prefix and strips it, but checks neither the remaining type nor the value;
 * that is left to the guards.
 */
export type MParticleSettings = Partial<Record<string, string>>;

/** The user identity types that an mParticle setting can refer to. */
export const MParticleIdentityType = {
  other: 'other',
  customerId: 'customer_id',
  facebook: 'facebook',
  twitter: 'twitter',
  google: 'google',
  microsoft: 'microsoft',
  yahoo: 'yahoo',
  email: 'email',
  alias: 'alias',
  facebookCustomAudienceId: 'facebook_custom_audience_id',
  otherId2: 'other_id_2',
  otherId3: 'other_id_3',
  otherId4: 'other_id_4',
  otherId5: 'other_id_5',
  otherId6: 'other_id_6',
  otherId7: 'other_id_7',
  otherId8: 'other_id_8',
  otherId9: 'other_id_9',
  otherId10: 'other_id_10',
  mobileNumber: 'mobile_number',
  phoneNumber2: 'phone_number_2',
  phoneNumber3: 'phone_number_3',
} as const;
export type MParticleIdentityType =
  (typeof MParticleIdentityType)[keyof typeof MParticleIdentityType];

/** The values that an identity setting can map to. */
export const UserIdentifier = {
  AccountId: 'accountId',
  Email: 'email',
  ProfileId: 'profileId',
  IdentityRealm: 'identityRealm',
} as const;
export type UserIdentifier = (typeof UserIdentifier)[keyof typeof UserIdentifier];

export const SettingUserProfileEmail = {
  ALL: 'ALL',
  LEAD_ACCOUNT_ONLY: 'LEAD_ACCOUNT_ONLY',
} as const;

/** Identity settings are named with this prefix followed by an identity type. */
export const MPARTICLE_IDENTITY_SETTING_PREFIX = 'identity_';

/**
 * Typed as `unknown` so that `has` accepts unchecked input without a cast.
 */
const identityTypes = new Set<unknown>(Object.values(MParticleIdentityType));
const userIdentifiers = new Set<unknown>(Object.values(UserIdentifier));

export const isMParticleSettingIdentityType = (value: unknown): value is MParticleIdentityType =>
  identityTypes.has(value);

export const isMParticleSettingIdentityTypePrefixed = (value: unknown): value is string =>
  typeof value === 'string' && value.startsWith(MPARTICLE_IDENTITY_SETTING_PREFIX);

export const isUserIdentifier = (value: unknown): value is UserIdentifier =>
  userIdentifiers.has(value);

/**
 * Adds the prefix to exact identity types, so `email` becomes `identity_email`, while `apiKey` and
 * an already prefixed key come back unchanged.
 */
export const getPrefixedIdentityTypeSetting = (name: string): string =>
  isMParticleSettingIdentityType(name) ? MPARTICLE_IDENTITY_SETTING_PREFIX + name : name;

/**
 * Strips the prefix without checking what follows: `identity_customerId` gives `customerId`, which
 * is not an identity type.
 */
export const getUnprefixedIdentityTypeSetting = (key: string): string =>
  isMParticleSettingIdentityTypePrefixed(key)
    ? key.slice(MPARTICLE_IDENTITY_SETTING_PREFIX.length)
    : key;

/** Maps each identity type to the identifier that is sent as it; null if the settings name none. */
export function getIdentitySettings(settings: MParticleSettings): MParticleSettings | null {
  const entries = Object.entries(settings)
    .filter(([key]) => isMParticleSettingIdentityTypePrefixed(key))
    .map(([key, value]) => [getUnprefixedIdentityTypeSetting(key), value]);
  return entries.length ? Object.fromEntries(entries) : null;
}
