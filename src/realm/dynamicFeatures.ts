import { ConsentManagerUtils } from '#/analytics/consent/ConsentManagerUtils';
import { getMParticleMarketingProvider } from '#/analytics/providerGuards';
import { buildConfig } from '#/base/buildConfig';
import { isIos } from '#/base/deviceType';
import { type IsoDuration, parseIsoDuration } from '#/lib/isoDuration';
import type { AuthenticationProvider } from '#/session/types';
import type { AppSettings, RealmDataRaw } from './types';
import {
  AccountNavigationType,
  AvailabilityState,
  CardStyle,
  CurrentProgrammePlaybackStatus,
  DisplayMode,
  DownloadGrouping,
  FirebaseSocialProviderNames,
  GuestAccessType,
  LiveLikeUserStrategy,
  MarketingProviderTypes,
  MyListMode,
  ProfileStatus,
  AuthenticationProviderNames as Providers,
} from './vocabulary';

export interface DynamicFeatures {
  cardStyle: CardStyle;
  downloadExpiryNoticePeriod: IsoDuration;
  downloadGroupingMode: DownloadGrouping;
  enableATTPrePrompt: boolean;
  enableAccountLinking: boolean;
  enableAccountMenu: boolean;
  enableAdjust: boolean;
  enableAds: boolean;
  enableAdvertisingId: boolean;
  enableAirplay: boolean;
  enableAmplitude: boolean;
  enableAppleLogin: boolean;
  enableAppsFlyer: boolean;
  enableBatchdotcom: boolean;
  enableCarouselPositionTracking: boolean;
  enableChromecast: boolean;
  enableCmSdk: boolean;
  enableContinueWatching: boolean;
  enableConviva: boolean;
  enableConvivaDebug: boolean;
  enableCreateLiveLikeProfileByCustomId: boolean;
  enableDebugPlayer: boolean;
  enableDidomi: boolean;
  enableDownloadToGo: boolean;
  enableEnhancedMetadataViews: boolean;
  enableFacebookLogin: boolean;
  enableGlobalIcons: boolean;
  enableGoogleLogin: boolean;
  enableGuests: boolean;
  enableHeartbeatTracking: boolean;
  enableHideAdUiElements: boolean;
  enableHideSpoilers: boolean;
  enableInterstitialVideoPage: boolean;
  enableLiveActionSheet: boolean;
  enableLiveRampAts: boolean;
  enableMParticle: boolean;
  enableMParticleBraze: boolean;
  enableMParticleFirebase: boolean;
  enableMiniPlayer: boolean;
  enableMixpanel: boolean;
  enableMyList: boolean;
  enableOTAUpdates: boolean;
  enableOmSdk: boolean;
  enableOneTrust: boolean;
  enableParentalControls: boolean;
  enablePlugins: boolean;
  enablePushNotifications: boolean;
  enableRegistration: boolean;
  enableSeriesInterstitial: boolean;
  enableSharing: boolean;
  enableSignInOnTV: boolean;
  enableSmartReviews: boolean;
  enableSplashAnimation: boolean;
  enableTVXOverlay: boolean;
  enableTabletRotation: boolean;
  enableThumbnailDownloadIcons: boolean;
  enableUserProfiles: boolean;
  enableUserProfilesWithKids: boolean;
  enableWatchlist: boolean;
  enableWhyThisAdIcon: boolean;
}

const THIRTY_DAYS: IsoDuration = {
  years: 0,
  months: 0,
  weeks: 0,
  days: 30,
  hours: 0,
  minutes: 0,
  seconds: 0,
};

/** Defaults until the realm is loaded. */
export const initialFeatures: Readonly<DynamicFeatures> = {
  cardStyle: CardStyle.REGULAR,
  downloadExpiryNoticePeriod: THIRTY_DAYS,
  downloadGroupingMode: DownloadGrouping.UNGROUPED,
  enableATTPrePrompt: false,
  enableAccountLinking: false,
  enableAccountMenu: false,
  enableAdjust: false,
  enableAds: false,
  enableAdvertisingId: false,
  enableAirplay: false,
  enableAmplitude: false,
  enableAppleLogin: false,
  enableAppsFlyer: false,
  enableBatchdotcom: false,
  enableCarouselPositionTracking: false,
  enableChromecast: false,
  enableCmSdk: false,
  enableContinueWatching: false,
  enableConviva: false,
  enableConvivaDebug: false,
  enableCreateLiveLikeProfileByCustomId: false,
  enableDebugPlayer: false,
  enableDidomi: false,
  enableDownloadToGo: false,
  enableEnhancedMetadataViews: false,
  enableFacebookLogin: false,
  enableGlobalIcons: false,
  enableGoogleLogin: false,
  enableGuests: false,
  enableHeartbeatTracking: true,
  enableHideAdUiElements: false,
  enableHideSpoilers: false,
  enableInterstitialVideoPage: false,
  enableLiveActionSheet: false,
  enableLiveRampAts: false,
  enableMParticle: false,
  enableMParticleBraze: false,
  enableMParticleFirebase: false,
  enableMiniPlayer: false,
  enableMixpanel: false,
  enableMyList: false,
  enableOTAUpdates: false,
  enableOmSdk: false,
  enableOneTrust: false,
  enableParentalControls: false,
  enablePlugins: true,
  enablePushNotifications: false,
  enableRegistration: false,
  enableSeriesInterstitial: false,
  enableSharing: false,
  enableSignInOnTV: true,
  enableSmartReviews: false,
  enableSplashAnimation: false,
  enableTVXOverlay: false,
  enableTabletRotation: false,
  enableThumbnailDownloadIcons: false,
  enableUserProfiles: false,
  enableUserProfilesWithKids: false,
  enableWatchlist: false,
  enableWhyThisAdIcon: false,
};

export interface FeatureSources {
  realm: Partial<RealmDataRaw>;
  app: AppSettings;
  providers: AuthenticationProvider[];
}

type SettingTexts = Partial<Record<string, string>>;

/** Only "ENABLED" turns a feature on: an SDK that is merely included in the build stays off. */
const isOn = (status: unknown) => status === AvailabilityState.ENABLED;
const isOff = (status: unknown) => status === AvailabilityState.DISABLED;

function computeAccountFeatures({ realm, app, providers }: FeatureSources) {
  const enableRegistration = realm.allowSelfregistration === true;
  const find = (name: string) => providers.find(provider => provider.name === name);
  const offers = (social: string, name: string) =>
    Boolean(find(Providers.FIREBASE)?.providers?.includes(social) || find(name));
  const { APPLE, FACEBOOK, GOOGLE } = FirebaseSocialProviderNames;
  const profiles = realm.profileConfiguration?.status;
  return {
    enableRegistration,
    enableAppleLogin:
      buildConfig.APPLE_LOGIN_ENABLED &&
      isOn(app.enableAppleLogin) &&
      enableRegistration &&
      offers(APPLE, Providers.APPLE),
    enableFacebookLogin:
      buildConfig.FACEBOOK_ENABLED &&
      isOn(app.enableFacebookLogin) &&
      enableRegistration &&
      offers(FACEBOOK, Providers.FACEBOOK),
    enableGoogleLogin:
      buildConfig.GOOGLE_LOGIN_ENABLED &&
      isOn(app.enableGoogleLogin) &&
      enableRegistration &&
      offers(GOOGLE, Providers.GOOGLE),
    enableAccountLinking: Boolean(find(Providers.ID)),
    enableAccountMenu: realm.accountNavigationType === AccountNavigationType.MENU_API,
    enableGuests: realm.fullGuestAccess === GuestAccessType.ALLOWED,
    enableSignInOnTV: realm.pinLoginEnabled === true,
    enableUserProfiles: profiles === ProfileStatus.ALL || profiles === ProfileStatus.ADULT_ONLY,
    enableUserProfilesWithKids: profiles === ProfileStatus.ALL,
    enableParentalControls: isOn(realm.parentalControlStatus),
  };
}

function computeContentFeatures({ realm }: FeatureSources) {
  const settings = realm.settings ?? {};
  return {
    cardStyle: (settings.CARD_STYLE || CardStyle.REGULAR) as CardStyle,
    enableCarouselPositionTracking: isOn(settings.CAROUSEL_POSITION_TRACKER),
    enableContinueWatching: realm.allowReturnVodWatchStatus === true,
    enableEnhancedMetadataViews: isOn(settings.ENHANCED_METADATA_VIEWS),
    enableGlobalIcons: isOn(settings.RETURN_ICON_STORE),
    enableHideSpoilers: isOn(realm.hideSpoilers),
    enableInterstitialVideoPage: isOn(settings.INTERSTITIAL_VIDEO_PAGE),
    enableLiveActionSheet:
      realm.currentProgramPlaybackStatus !== CurrentProgrammePlaybackStatus.DISABLED,
    enableMyList: realm.systemDefinedWatchlistFavouritesMode !== MyListMode.DISABLED,
    enableSeriesInterstitial: isOn(settings.seriesInterstitialStatus),
    enableSharing: isOn(realm.socialSharingStatus),
    enableWatchlist: realm.watchlistsEnabled === true,
  };
}

function computePlaybackFeatures({ realm, app }: FeatureSources) {
  return {
    enableAirplay: isIos && isOn(app.enableAirplay),
    enableChromecast: buildConfig.CHROMECAST_ENABLED && isOn(app.enableChromecast),
    enableHeartbeatTracking: !isOff(app.trackHeartbeats),
    enableConviva: Boolean(realm.settings?.CONVIVA_CUSTOMER_KEY),
    enableCreateLiveLikeProfileByCustomId:
      realm.livelikeUserStrategy === LiveLikeUserStrategy.CUSTOM_USER,
    enableDownloadToGo: isOn(app.enableDownloadToGo),
    downloadGroupingMode: realm.downloadGrouping || DownloadGrouping.UNGROUPED,
    downloadExpiryNoticePeriod: parseIsoDuration(realm.downloadExpiryNoticePeriod) ?? THIRTY_DAYS,
    enableThumbnailDownloadIcons: isOn(realm.downloadIconStatus),
  };
}

function computeMarketingFeatures({ realm, app }: FeatureSources) {
  const hasSetting = (name: MarketingProviderTypes, test: (settings: SettingTexts) => boolean) =>
    realm.marketingProviders?.some(
      ({ provider, settings }) => provider === name && test(settings ?? {}),
    ) ?? false;
  const hasMParticle = Boolean(getMParticleMarketingProvider());
  const store = realm.appSettings;
  return {
    enableAmplitude: hasSetting(
      MarketingProviderTypes.AMPLITUDE,
      ({ enabled }) => enabled === 'true',
    ),
    enableMixpanel:
      buildConfig.MIXPANEL_ENABLED &&
      hasSetting(MarketingProviderTypes.MIXPANEL, ({ token }) => Boolean(token)),
    enableMParticle: buildConfig.MPARTICLE_ENABLED && hasMParticle,
    enableMParticleFirebase: buildConfig.MPARTICLE_FIREBASE_ENABLED && hasMParticle,
    enableMParticleBraze: buildConfig.MPARTICLE_BRAZE_ENABLED && hasMParticle,
    enableAdjust: buildConfig.ADJUST_ENABLED && isOn(app.enableAdjust),
    enableAppsFlyer:
      !buildConfig.MPARTICLE_APPSFLYER_ENABLED &&
      buildConfig.APPSFLYER_ENABLED &&
      isOn(app.enableAppsFlyer) &&
      Boolean(app.appsFlyerDevKey),
    enableBatchdotcom: buildConfig.BATCHDOTCOM_ENABLED && isOn(app.enableBatchdotcom),
    enableLiveRampAts: isOn(app.enableLiverampAts),
    enableAds: buildConfig.ADS_ENABLED && isOn(realm.adsConfigurationStatus),
    enableAdvertisingId: buildConfig.ADS_ENABLED && isOn(realm.advertisingIdMode),
    enableHideAdUiElements: realm.adUiElements === DisplayMode.HIDE,
    enableWhyThisAdIcon: realm.palSdkConfiguration?.whyThisAdIcon === DisplayMode.SHOW,
    enableOmSdk: isOn(realm.omSdkEnableMode),
    enablePushNotifications: buildConfig.FIREBASE_ENABLED && isOn(app.enablePushNotifications),
    enableSmartReviews:
      isOn(app.smartReviews) && Boolean(isIos ? store?.IOS?.appleId : store?.ANDROID?.id),
    enableOTAUpdates: isOn(app.enableOTAUpdates),
  };
}

function computeConsentFeatures({ realm, app }: FeatureSources) {
  const provider = realm.consentManagementProvider;
  const { cmSdk, didomi, oneTrust } = ConsentManagerUtils;
  return {
    enableATTPrePrompt: isOn(app.enableAppleATTPrePrompt),
    enableOneTrust:
      buildConfig.ONE_TRUST_ENABLED && provider !== undefined && oneTrust.isValidProvider(provider),
    enableDidomi:
      buildConfig.DIDOMI_ENABLED && provider !== undefined && didomi.isValidProvider(provider),
    enableCmSdk:
      buildConfig.CM_SDK_ENABLED && provider !== undefined && cmSdk.isValidProvider(provider),
  };
}

/** Derives the flags from the realm, this platform's settings and the sign-in providers. */
export function computeFeatures(sources: FeatureSources): Partial<DynamicFeatures> {
  return {
    ...computeAccountFeatures(sources),
    ...computeContentFeatures(sources),
    ...computePlaybackFeatures(sources),
    ...computeMarketingFeatures(sources),
    ...computeConsentFeatures(sources),
  };
}
