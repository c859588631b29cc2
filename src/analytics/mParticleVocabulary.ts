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

/** The values that an identity setting can map to. */
export const UserIdentifier = {
  AccountId: 'accountId',
  Email: 'email',
  ProfileId: 'profileId',
  IdentityRealm: 'identityRealm',
} as const;

export const SettingUserProfileEmail = {
  ALL: 'ALL',
  LEAD_ACCOUNT_ONLY: 'LEAD_ACCOUNT_ONLY',
} as const;

/** Identity settings are named with this prefix followed by an identity type. */
export const MPARTICLE_IDENTITY_SETTING_PREFIX = 'identity_';
