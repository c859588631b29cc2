import type { AuthenticationProvider } from '#/session/types';
import type {
  AccountNavigationType,
  APP_SETTINGS_NAMESPACE,
  ArtworkPriorityType,
  AvailabilityState,
  CardStyle,
  ConsentManagementProviderType,
  ContentSearchEngineType,
  CurrentProgrammePlaybackStatus,
  DataSaverMode,
  DefaultVideoOrientation,
  DeviceTypes,
  DisplayMode,
  DownloadGrouping,
  EpisodicContentPolicy,
  GuestAccessType,
  IPartitionStatus,
  LiveLikeUserStrategy,
  MarketingProviderTypes,
  MyListContentType,
  MyListMode,
  NavbarPositions,
  PinLoginMode,
  PosterCardAspectRatio,
  ProfileFlow,
  ProfileStatus,
  RestrictionType,
  SignUpConsentType,
  SponsorshipDisplayMode,
  SubtitlePreferenceMode,
  TextTransformation,
} from './vocabulary';

export interface Restriction<Element = string> {
  restrictionType: RestrictionType;
  elements: Element[];
}

export interface RealmLanguage {
  language: string;
  region: string;
  primaryFontUrl?: string;
  secondaryFontUrl?: string;
  tertiaryFontUrl?: string;
}

export interface MarketingProvider {
  id: number;
  provider: MarketingProviderTypes;
  deviceType: DeviceTypes;
  appType?: string;
  settings?: Partial<Record<string, string>>;
}

/** Which fields are set depends on `type`. */
export interface ConsentManagementProvider {
  type: ConsentManagementProviderType;
  analyticsCategoryId?: string;
  domainId?: string;
  sourceUrl?: string;
  apiKey?: string;
  noticeId?: string;
  purposeIds?: string;
  urlConfig?: { id?: string; domain?: string; purposeIds?: string[] };
}

export interface ProfileFeature<Value = unknown> {
  display?: DisplayMode;
  defaultValue?: Value;
}

export interface ProfileConfiguration {
  status?: ProfileStatus;
  flow?: ProfileFlow;
  avatars?: string[];
  defaultAvatar?: string;
  maxAvailable?: number;
}

export interface PartitionSettings {
  status?: IPartitionStatus;
  partitions?: Record<string, unknown>;
  partitionNames?: string[];
  partitionSearchFacets?: string[];
  requestedPartitions?: Record<string, unknown>;
}

export interface GeoRestriction {
  geoRestrictionType: RestrictionType;
  countries: string[];
}

export interface DynamicLinksConfiguration {
  createLinkDomain?: string;
  supportedLinkDomains?: string[];
}

export interface VodResumableCriteria {
  /** ISO 8601 duration. */
  durationSlack?: string;
  /** Fraction of the duration. */
  progressSlack?: number;
}

export interface RealmCustomizations {
  fonts?: { cardTitle?: { scale?: number; weight?: string } };
}

/** Per-platform app settings. The realm may include additional keys. */
export interface AppSettings {
  adjustAppToken?: string;
  appId?: string;
  appleId?: string;
  appleLoginRedirectUrl?: string;
  appsFlyerCustomDomains?: string;
  appsFlyerDevKey?: string;
  appStoreId?: string;
  deepLinkUrlPrefix?: string;
  displayName?: string;
  emBetClientId?: string;
  enableAdjust?: string;
  enableAirplay?: string;
  enableAppleATTPrePrompt?: string;
  enableAppleLogin?: string;
  enableAppsFlyer?: string;
  enableBatchdotcom?: string;
  enableChromecast?: string;
  enableDownloadToGo?: string;
  enableEmBet?: boolean | string;
  enableFacebookLogin?: string;
  enableGoogleLogin?: string;
  enableLiverampAts?: string;
  enableOTAUpdates?: string;
  enablePushNotifications?: string;
  facebookId?: string;
  googleLoginClientId?: string;
  id?: string;
  medalliaDigitalInAppFormId?: string;
  medalliaDigitalInAppSdkToken?: string;
  smartReviews?: string;
  supportedVersion?: string;
  trackHeartbeats?: string;
  userAgent?: string;
  [key: string]: boolean | string | undefined;
}

/** Platform-specific presentation settings. */
export type PlatformPresentation = Record<string, unknown>;

/** Fields with the same name in the raw document and the transformed realm data. */
export interface SharedRealmFields {
  allowReturnVodWatchStatus?: boolean;
  audioLanguages?: string[];
  authenticationProviders?: AuthenticationProvider[];
  consentManagementProvider?: ConsentManagementProvider;
  consentManagerProviders?: unknown[];
  domains?: string[];
  dynamicLinks?: DynamicLinksConfiguration;
  geoBlockedContentDisplayMode?: DisplayMode;
  geoRestriction?: GeoRestriction;
  marketingProviders?: MarketingProvider[];
  preferredDomain?: string;
  profileConfiguration?: ProfileConfiguration;
  subtitleLanguages?: string[];
  subtitlePreferenceMode?: SubtitlePreferenceMode;
  vodResumableCriteria?: VodResumableCriteria;
  watchlistPlaythrough?: AvailabilityState;
}

/** Top-level document fields that the realm data keeps under `settings`, with the same name. */
export interface SharedRealmSettings {
  adUiElements?: DisplayMode;
  adsConfigurationStatus?: AvailabilityState;
  advertisingIdMode?: AvailabilityState;
  allowGuestSchedule?: boolean;
  allowOnDeviceRegistration?: boolean;
  amazonApsSlotIds?: Record<string, unknown>;
  artworkPriority?: ArtworkPriorityType[];
  audioSubtitleLanguages?: unknown;
  contentSearchEngine?: ContentSearchEngineType;
  contentTitles?: DisplayMode;
  corvaneAsOpenIdProviderStatus?: AvailabilityState;
  currentProgramPlaybackStatus?: CurrentProgrammePlaybackStatus;
  customizations?: RealmCustomizations;
  dataSaverThreshold?: number;
  datazoomConfigId?: string;
  defaultDataSaverMode?: DataSaverMode;
  defaultVideoOrientation?: DefaultVideoOrientation;
  downloadGrouping?: DownloadGrouping;
  downloadIconStatus?: AvailabilityState;
  epgDvrHoursLive?: number;
  epgMatrix?: AvailabilityState;
  epgPlaybackContentStatus?: AvailabilityState;
  episodicContentPolicy?: EpisodicContentPolicy;
  fullGuestAccess?: GuestAccessType;
  guestsAllowed?: boolean;
  hasDvr?: boolean;
  hasLive?: boolean;
  hasPromoNotification?: boolean;
  hasVod?: boolean;
  hideSpoilers?: AvailabilityState;
  liveEndpoint?: string;
  missingInfoNrTimesViewedUntilDismissed?: number;
  missingInfoNrTimesViewedUntilMandatory?: number;
  nativeAppReturnUrls?: string[];
  omSdkEnableMode?: AvailabilityState;
  optionalPartitionsStatus?: AvailabilityState;
  palSdkConfiguration?: { whyThisAdIcon?: DisplayMode };
  parentalControlStatus?: AvailabilityState;
  parentalRestrictionFacets?: string[];
  partitionSettings?: PartitionSettings;
  pinLoginEnabled?: boolean;
  requiresConfirmation?: boolean;
  scheduleSection?: AvailabilityState;
  seekBackwardIntervalInSecondsForLive?: number;
  seekBackwardIntervalInSecondsForVod?: number;
  seekForwardIntervalInSecondsForLive?: number;
  seekForwardIntervalInSecondsForVod?: number;
  showWelcomeScreen?: boolean;
  signUpConsentType?: SignUpConsentType;
  socialSharingStatus?: AvailabilityState;
  systemDefinedWatchlistFavouritesAllowedContentTypes?: MyListContentType[];
  systemDefinedWatchlistFavouritesMode?: MyListMode;
  vcidInjection?: AvailabilityState;
  videoBackgroundAutoPlayDefault?: string;
  videoEndpoint?: string;
  vpnAllowed?: boolean;
}

/** The realm's settings document as the API returns it. */
export interface RealmDataRaw extends SharedRealmFields, SharedRealmSettings {
  realm: string;
  realmLanguages: RealmLanguage[];
  settings: Partial<Record<string, string>>;
  accountNavigationType?: AccountNavigationType;
  /** The flag in effect; the variant with an upper-case R is unused. */
  allowSelfregistration?: boolean;
  androidSettings?: PlatformPresentation;
  appSettings?: Partial<Record<APP_SETTINGS_NAMESPACE, AppSettings>>;
  downloadExpiryNoticePeriod?: string;
  iosSettings?: PlatformPresentation | null;
  livelikeUserStrategy?: LiveLikeUserStrategy;
  posterCardAspectRatio?: PosterCardAspectRatio;
  sectionPageRedirect?: AvailabilityState;
  signupWithConsent?: boolean;
  signupWithCredentials?: boolean;
  watchlistsEnabled?: boolean;
  webSettings?: PlatformPresentation;
  [key: string]: unknown;
}

export interface RealmSettings extends SharedRealmSettings {
  allowSelfRegistration?: boolean;
  android?: PlatformPresentation;
  animateSplashScreen?: string;
  animateSplashScreenConfig?: string;
  animatedSplashScreenHorizontalPath?: string;
  animatedSplashScreenPath?: string;
  animatedSplashScreenStatus?: AvailabilityState;
  apsTestMode?: string;
  cardStyle: CardStyle;
  carouselPositionTracker?: AvailabilityState;
  convivaCustomerKey?: string;
  emailSpellChecker?: AvailabilityState;
  enablePartialAirplaySupport?: string;
  enhancedMetadataViews?: AvailabilityState;
  epgMatrixHeaderImage?: string;
  epgProgrammeDescriptionDisplay?: string;
  gamNetworkId?: string;
  gamProductName?: string;
  interstitialVideoPage?: AvailabilityState;
  ios?: PlatformPresentation | null;
  persistClosedCaptions?: string;
  pinLoginMode: PinLoginMode;
  posterCardAspectRatio: PosterCardAspectRatio;
  realmColorsEnabled: boolean;
  redirectOnSplashScreenUrl?: string;
  seasonalCalendar?: string;
  sentryDsn?: string;
  sentryProject?: string;
  sentrySamplingRate?: string;
  seriesInterstitialStatus?: AvailabilityState;
  signUpWithConsent?: boolean;
  signUpWithCredentials?: boolean;
  sponsorshipLogo?: string;
  sponsorshipLogoDisplayMode?: SponsorshipDisplayMode;
  textToSpeechAvailability?: string;
  textTransformation?: TextTransformation;
  urlLanguage?: string;
  vastLiveURL?: string;
  vastVodURL?: string;
  videoAnalyticsKey?: string;
  watermarkPosition?: string;
  watermarkUrl?: string;
  web?: PlatformPresentation;
  withCookieBanner?: boolean;
}

/** Colours of the phone and tablet application. */
export interface RealmMobileColors {
  primaryCtaDefault: string;
  primaryCtaDefaultText: string;
  secondaryCtaDefault: string;
  secondaryCtaDefaultText: string;
  menuText: string;
  menuSelectedText: string;
  alert: string;
}

export interface RealmColors {
  primary: string;
  secondary: string;
  tertiary: string;
  background: string;
  splashBackground: string;
  epg: string;
  alert: string;
  primaryCtaDefault: string;
  primaryCtaDefaultText: string;
  primaryCtaHover: string;
  primaryCtaHoverText: string;
  primaryCtaFocus: string;
  primaryCtaFocusText: string;
  secondaryCtaDefault: string;
  secondaryCtaDefaultText: string;
  secondaryCtaHover: string;
  secondaryCtaHoverText: string;
  secondaryCtaFocus: string;
  secondaryCtaFocusText: string;
  menuText: string;
  menuHoverText: string;
  menuFocusText: string;
  menuSelectedText: string;
  mobileColors: RealmMobileColors;
}

/** Font file URLs, each with the family name that text styles refer to. */
export interface RealmFonts {
  primaryUrl?: string;
  primaryName?: string;
  primaryBoldUrl?: string;
  primaryBoldName?: string;
  secondaryUrl?: string;
  secondaryName?: string;
  secondaryBoldUrl?: string;
  secondaryBoldName?: string;
  tertiaryUrl?: string;
  tertiaryName?: string;
  tertiaryBoldUrl?: string;
  tertiaryBoldName?: string;
}

export interface RealmImages {
  androidBanner?: string;
  androidIcon?: string;
  androidIconBackground?: string;
  androidIconForeground?: string;
  androidIconNotification?: string;
  androidIconRound?: string;
  appIcon?: string;
  appleTVIconBack?: string;
  appleTVIconFront?: string;
  appleTVIconMiddle?: string;
  appleTVTopshelf?: string;
  appleTVTopshelf3840?: string;
  appleTVTopshelfWide?: string;
  appleTVTopshelfWide2x?: string;
  cardThumbnail?: string;
  chromecastBackgroundImage?: string;
  chromecastLogo?: string;
  chromecastLogoMini?: string;
  landingBackground?: string;
  landingBackgroundWeb?: string;
  largeLogo?: string;
  loader?: string;
  logo?: string;
  longLogoForm?: string;
  playlistThumbnail?: string;
  posterThumbnail?: string;
  sectionThumbnail?: string;
  splashScreen?: string;
}

export interface RealmTheme {
  colors: RealmColors;
  fonts: RealmFonts;
  images: RealmImages;
  positions: { navbar?: NavbarPositions };
}

export type RealmPlatform =
  | 'android'
  | 'android_tv'
  | 'chromecast'
  | 'comcast'
  | 'fire_tablet'
  | 'fire_tv'
  | 'hisense'
  | 'ios'
  | 'lg_tv'
  | 'meta_quest'
  | 'panasonic'
  | 'playstation_4'
  | 'playstation_5'
  | 'samsung_tv'
  | 'tvos'
  | 'vega'
  | 'vizio'
  | 'xbox';

/** The realm data that every screen and service reads; also the format of the device cache. */
export interface RealmData extends SharedRealmFields {
  name: string;
  appSettings: Record<RealmPlatform, AppSettings>;
  languages: RealmLanguage[];
  settings: RealmSettings;
  theme: RealmTheme;
}
