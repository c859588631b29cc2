/**
 * Enum values used by the realm document and the API. They are compared exactly: an unknown value
 * matches no constant, so `===` is false for it and `!==` is true.
 */

/** Device type of a marketing provider. */
export const DeviceTypes = {
  IOS: 'IOS',
  APPLE_TV: 'APPLE_TV',
  ANDROID: 'ANDROID',
  ANDROID_TV: 'ANDROID_TV',
  FIRE_TABLET: 'FIRE_TABLET',
  FIRE_TV: 'FIRE_TV',
  GALAXY: 'GALAXY',
  WEB: 'WEB',
  LG_TV: 'LG_TV',
  SAMSUNG_TV: 'SAMSUNG_TV',
  EMBEDDED_PLAYER: 'EMBEDDED_PLAYER',
  ALL: 'ALL',
} as const;
export type DeviceTypes = (typeof DeviceTypes)[keyof typeof DeviceTypes];

export const DeviceCategory = {
  MOBILE: 'MOBILE',
  TABLET: 'TABLET',
  TV: 'TV',
  WEB: 'WEB',
} as const;
export type DeviceCategory = (typeof DeviceCategory)[keyof typeof DeviceCategory];

/** Keys of the per-platform sections under the document's `appSettings`. */
export const APP_SETTINGS_NAMESPACE = {
  IOS: 'IOS',
  TVOS: 'TVOS',
  ANDROID: 'ANDROID',
  ANDROID_TV: 'ANDROID_TV',
  FIRE_TABLET: 'FIRE_TABLET',
  FIRE_TV: 'FIRE_TV',
  CHROMECAST: 'CHROMECAST',
  WEB: 'WEB',
  LG_TV: 'LG_TV',
  META_QUEST: 'META_QUEST',
  VEGA: 'VEGA',
  SAMSUNG_TV: 'SAMSUNG_TV',
  XBOX: 'XBOX',
  VIZIO: 'VIZIO',
  COMCAST: 'COMCAST',
  PLAYSTATION_5: 'PLAYSTATION_5',
  PLAYSTATION_4: 'PLAYSTATION_4',
  PANASONIC: 'PANASONIC',
  HISENSE: 'HISENSE',
} as const;
export type APP_SETTINGS_NAMESPACE =
  (typeof APP_SETTINGS_NAMESPACE)[keyof typeof APP_SETTINGS_NAMESPACE];

/** The realm's on/off value. A flag is on only when it equals `ENABLED`. */
export const AvailabilityState = {
  ENABLED: 'ENABLED',
  DISABLED: 'DISABLED',
} as const;
export type AvailabilityState = (typeof AvailabilityState)[keyof typeof AvailabilityState];

/** Flag for a third-party SDK. `ENABLED_BUILD_ONLY` ships the SDK but disables it at run time. */
export const SDKAvailabilityState = {
  DISABLED: 'DISABLED',
  ENABLED: 'ENABLED',
  ENABLED_BUILD_ONLY: 'ENABLED_BUILD_ONLY',
} as const;
export type SDKAvailabilityState = (typeof SDKAvailabilityState)[keyof typeof SDKAvailabilityState];

export const DisplayMode = {
  SHOW: 'SHOW',
  HIDE: 'HIDE',
} as const;
export type DisplayMode = (typeof DisplayMode)[keyof typeof DisplayMode];

export const RestrictionType = {
  WHITELIST: 'WHITELIST',
  BLACKLIST: 'BLACKLIST',
} as const;
export type RestrictionType = (typeof RestrictionType)[keyof typeof RestrictionType];

/** `name` of an identity provider. */
export const AuthenticationProviderNames = {
  ADOBE: 'ADOBE',
  ADOBE_DCR: 'ADOBE_DCR',
  APPLE: 'APPLE_ID',
  FACEBOOK: 'FACEBOOK',
  FIREBASE: 'FIREBASE',
  GENERIC_OAUTH: 'GENERIC_OAUTH',
  GIGYA: 'GIGYA',
  GOOGLE: 'GOOGLE',
  ID: 'ID',
  OPEN_ID: 'OPENID_CONNECT',
  KELTO: 'KELTO',
} as const;
export type AuthenticationProviderNames =
  (typeof AuthenticationProviderNames)[keyof typeof AuthenticationProviderNames];

export const FirebaseSocialProviderNames = {
  APPLE: 'APPLE',
  FACEBOOK: 'FACEBOOK',
  GOOGLE: 'GOOGLE',
} as const;
export type FirebaseSocialProviderNames =
  (typeof FirebaseSocialProviderNames)[keyof typeof FirebaseSocialProviderNames];

export const AdobeVersion = {
  V1: 'V1',
  V2: 'V2',
} as const;
export type AdobeVersion = (typeof AdobeVersion)[keyof typeof AdobeVersion];

export const FieldTypes = {
  ADDRESS: 'ADDRESS',
  DATE: 'DATE',
  EMAIL: 'EMAIL',
  GENDER: 'GENDER',
  PASSWORD: 'PASSWORD',
  TEXT: 'TEXT',
} as const;
export type FieldTypes = (typeof FieldTypes)[keyof typeof FieldTypes];

export const FieldNames = {
  ADDRESS: 'address',
  BIRTH_DATE: 'birthDate',
  DATE: 'date',
  EMAIL: 'email',
  FIRST_NAME: 'firstName',
  FULL_NAME: 'fullName',
  GENDER: 'gender',
  LAST_NAME: 'lastName',
  PHONE_NUMBER: 'phoneNumber',
  PREFERRED_NAME: 'preferredName',
  TAX_NUMBER: 'taxNumber',
} as const;
export type FieldNames = (typeof FieldNames)[keyof typeof FieldNames];

export const FieldValidators = {
  CPF: 'CPF',
} as const;
export type FieldValidators = (typeof FieldValidators)[keyof typeof FieldValidators];

export const GuestAccessType = {
  ALLOWED: 'ALLOWED',
  DISALLOWED: 'DISALLOWED',
} as const;
export type GuestAccessType = (typeof GuestAccessType)[keyof typeof GuestAccessType];

export const SignUpConsentType = {
  POPUP: 'POPUP',
  INLINE: 'INLINE',
  NONE: 'NONE',
} as const;
export type SignUpConsentType = (typeof SignUpConsentType)[keyof typeof SignUpConsentType];

/** TV sign-in with a code. */
export const PinLoginMode = {
  DISABLED: 'DISABLED',
  PIN_AND_QRCODE: 'PIN_AND_QRCODE',
  PIN_ONLY: 'PIN_ONLY',
} as const;
export type PinLoginMode = (typeof PinLoginMode)[keyof typeof PinLoginMode];

export const IPartitionStatus = {
  PARTITIONED: 'PARTITIONED',
  NOT_PARTITIONED: 'NOT_PARTITIONED',
} as const;
export type IPartitionStatus = (typeof IPartitionStatus)[keyof typeof IPartitionStatus];

export const ProfileStatus = {
  ALL: 'ALL',
  NONE: 'NONE',
  ADULT_ONLY: 'ADULT_ONLY',
} as const;
export type ProfileStatus = (typeof ProfileStatus)[keyof typeof ProfileStatus];

export const ProfileFlow = {
  DEFAULT_PROFILE: 'DEFAULT_PROFILE',
  CREATE_PROFILE: 'CREATE_PROFILE',
} as const;
export type ProfileFlow = (typeof ProfileFlow)[keyof typeof ProfileFlow];

export const MarketingProviderTypes = {
  ADOBE: 'ADOBE',
  CATCH_MEDIA: 'CATCHMEDIA',
  MIXPANEL: 'MIXPANEL',
  GOOGLE: 'GOOGLE',
  TEALIUM: 'TEALIUM',
  MPARTICLE: 'MPARTICLE',
  AMPLITUDE: 'AMPLITUDE',
} as const;
export type MarketingProviderTypes =
  (typeof MarketingProviderTypes)[keyof typeof MarketingProviderTypes];

export const ConsentManagementProviderType = {
  DIDOMI: 'DIDOMI',
  ONETRUST: 'ONETRUST',
  CONSENT_MANAGER: 'CONSENT_MANAGER',
  KETCH: 'KETCH',
} as const;
export type ConsentManagementProviderType =
  (typeof ConsentManagementProviderType)[keyof typeof ConsentManagementProviderType];

export const LiveLikeUserStrategy = {
  NATIVE_USER: 'NATIVE_USER',
  CUSTOM_USER: 'CUSTOM_USER',
} as const;
export type LiveLikeUserStrategy = (typeof LiveLikeUserStrategy)[keyof typeof LiveLikeUserStrategy];

export const CardStyle = {
  REGULAR: 'REGULAR',
  SMALL: 'SMALL',
} as const;
export type CardStyle = (typeof CardStyle)[keyof typeof CardStyle];

/** Width to height. */
export const PosterCardAspectRatio = {
  TWO_THREE: '2:3',
  FIVE_SEVEN: '5:7',
} as const;
export type PosterCardAspectRatio =
  (typeof PosterCardAspectRatio)[keyof typeof PosterCardAspectRatio];

export const ArtworkPriorityType = {
  THUMBNAIL: 'THUMBNAIL',
  POSTER: 'POSTER',
  TITLE_IMAGE: 'TITLE_IMAGE',
} as const;
export type ArtworkPriorityType = (typeof ArtworkPriorityType)[keyof typeof ArtworkPriorityType];

export const TextTransformation = {
  AUTO: 'AUTO',
  NONE: 'NONE',
} as const;
export type TextTransformation = (typeof TextTransformation)[keyof typeof TextTransformation];

export const SponsorshipDisplayMode = {
  BOTTOM_LOGO: 'BOTTOM_LOGO',
  FULL_SCREEN: 'FULL_SCREEN',
  NONE: 'NONE',
} as const;
export type SponsorshipDisplayMode =
  (typeof SponsorshipDisplayMode)[keyof typeof SponsorshipDisplayMode];

export const NavbarPositions = {
  RIGHT: 'RIGHT',
  LEFT: 'LEFT',
  TOP: 'TOP',
  BOTTOM: 'BOTTOM',
  HAMBURGER: 'HAMBURGER',
  TOP_LEFT: 'TOP_LEFT',
} as const;
export type NavbarPositions = (typeof NavbarPositions)[keyof typeof NavbarPositions];

export const EpisodicContentPolicy = {
  SHOW_ALL: 'SHOW_ALL',
  SHOW_SEASONS_AND_SERIES_ONLY: 'SHOW_SEASONS_AND_SERIES_ONLY',
  SHOW_SERIES_ONLY: 'SHOW_SERIES_ONLY',
} as const;
export type EpisodicContentPolicy =
  (typeof EpisodicContentPolicy)[keyof typeof EpisodicContentPolicy];

export const MyListMode = {
  DISABLED: 'DISABLED',
  LEGACY_VIEW: 'LEGACY_VIEW',
} as const;
export type MyListMode = (typeof MyListMode)[keyof typeof MyListMode];

export const MyListContentType = {
  VOD: 'VOD',
  VOD_SEASON: 'VOD_SEASON',
  VOD_SERIES: 'VOD_SERIES',
  PLAYLIST: 'PLAYLIST',
} as const;
export type MyListContentType = (typeof MyListContentType)[keyof typeof MyListContentType];

export const ContentSearchEngineType = {
  CORVANE: 'CORVANE',
  ALGOLIA: 'ALGOLIA',
} as const;
export type ContentSearchEngineType =
  (typeof ContentSearchEngineType)[keyof typeof ContentSearchEngineType];

export const AccountNavigationType = {
  STATIC: 'STATIC',
  MENU_API: 'MENU_API',
} as const;
export type AccountNavigationType =
  (typeof AccountNavigationType)[keyof typeof AccountNavigationType];

/** What happens when a live channel's current programme is played. */
export const CurrentProgrammePlaybackStatus = {
  DISABLED: 'DISABLED',
  RESTART: 'RESTART',
  SKIP_TO_LIVE: 'SKIP_TO_LIVE',
} as const;
export type CurrentProgrammePlaybackStatus =
  (typeof CurrentProgrammePlaybackStatus)[keyof typeof CurrentProgrammePlaybackStatus];

export const SubtitlePreferenceMode = {
  SINGLE: 'SINGLE',
  SMART: 'SMART',
  SMART_OPT_IN: 'SMART_OPT_IN',
} as const;
export type SubtitlePreferenceMode =
  (typeof SubtitlePreferenceMode)[keyof typeof SubtitlePreferenceMode];

export const DataSaverMode = {
  AUTO: 'AUTO',
  HIGHER_BANDWIDTH: 'HIGHER_BANDWIDTH',
  DATA_SAVER: 'DATA_SAVER',
} as const;
export type DataSaverMode = (typeof DataSaverMode)[keyof typeof DataSaverMode];

export const DefaultVideoOrientation = {
  HORIZONTAL: 'HORIZONTAL',
  PORTRAIT: 'PORTRAIT',
} as const;
export type DefaultVideoOrientation =
  (typeof DefaultVideoOrientation)[keyof typeof DefaultVideoOrientation];

export const DownloadGrouping = {
  UNGROUPED: 'UNGROUPED',
  GROUPED_SEASON: 'GROUPED_SEASON',
  GROUPED_SERIES: 'GROUPED_SERIES',
} as const;
export type DownloadGrouping = (typeof DownloadGrouping)[keyof typeof DownloadGrouping];

export const IAutoLogin = { AUTO_LOGIN: 'AUTO_LOGIN', NONE: 'NONE' } as const;
export type IAutoLogin = (typeof IAutoLogin)[keyof typeof IAutoLogin];

export const IGigyaProviderStyles = { BRELVA_IDP: 'BRELVA_IDP' } as const;
export type IGigyaProviderStyles = (typeof IGigyaProviderStyles)[keyof typeof IGigyaProviderStyles];

export const UserRole = {
  ROOT: 'ROOT',
  ADMIN: 'ADMIN',
  RESIDENT: 'RESIDENT',
  SUPERVISOR: 'SUPERVISOR',
  AGENT: 'AGENT',
  OVERFLOW: 'OVERFLOW',
  CUSTOMER: 'CUSTOMER',
} as const;
export type UserRole = (typeof UserRole)[keyof typeof UserRole];

export const ReviewsProvider = { NONE: 'NONE', YOTPO: 'YOTPO' } as const;
export type ReviewsProvider = (typeof ReviewsProvider)[keyof typeof ReviewsProvider];

export const PlayerStyles = { V1: 'V1', V2: 'V2' } as const;
export type PlayerStyles = (typeof PlayerStyles)[keyof typeof PlayerStyles];

export const AvailableState = { AVAILABLE: 'AVAILABLE', UNAVAILABLE: 'UNAVAILABLE' } as const;
export type AvailableState = (typeof AvailableState)[keyof typeof AvailableState];

export const SDKModeState = { INCLUDED: 'INCLUDED', EXCLUDED: 'EXCLUDED' } as const;
export type SDKModeState = (typeof SDKModeState)[keyof typeof SDKModeState];

export const LanguageBadgeStyles = { FLAG: 'FLAG', CODE: 'CODE', ALL: 'ALL' } as const;
export type LanguageBadgeStyles = (typeof LanguageBadgeStyles)[keyof typeof LanguageBadgeStyles];

export const LiveNowBadgeStatus = {
  LIVE_PROGRAMMES_ONLY: 'LIVE_PROGRAMMES_ONLY',
  ANY_PROGRAMME: 'ANY_PROGRAMME',
  NONE: 'NONE',
} as const;
export type LiveNowBadgeStatus = (typeof LiveNowBadgeStatus)[keyof typeof LiveNowBadgeStatus];

export const ConsentManagerProviderType = { ONETRUST: 'ONETRUST' } as const;
export type ConsentManagerProviderType =
  (typeof ConsentManagerProviderType)[keyof typeof ConsentManagerProviderType];

export const PageBackgroundImageFillType = { FIXED: 'FIXED', REPEATED: 'REPEATED' } as const;
export type PageBackgroundImageFillType =
  (typeof PageBackgroundImageFillType)[keyof typeof PageBackgroundImageFillType];

export const PageTextColorScheme = { LIGHT: 'LIGHT', DARK: 'DARK' } as const;
export type PageTextColorScheme = (typeof PageTextColorScheme)[keyof typeof PageTextColorScheme];

export const TvKeyboardType = { NATIVE: 'NATIVE', CUSTOM: 'CUSTOM' } as const;
export type TvKeyboardType = (typeof TvKeyboardType)[keyof typeof TvKeyboardType];
