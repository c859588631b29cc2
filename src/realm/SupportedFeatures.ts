import type { IsoDuration } from '#/app/isoDuration';
import { unbuilt } from '#/app/unbuilt';
import type { CardStyle } from './vocabulary';

export interface StaticFeatures {
  enableAddToCalendar: boolean;
  enableAnnotations: boolean;
  enableConfigurableHeader: boolean;
  enableContentActionSheet: boolean;
  enableDynamicLinks: boolean;
  enableFacebook: boolean;
  enableFacebookAnalytics: boolean;
  enableFirebase: boolean;
  enableFirebaseAbTesting: boolean;
  enableFirebaseMessaging: boolean;
  enableMedalliaDigitalInApp: boolean;
  enablePartitions: boolean;
  enablePipPlayer: boolean;
  enableSignInOnTV: boolean;
  enableSplashAnimation: boolean;
  enableThemeSetup: boolean;
  enableUnityRevodarud: boolean;
  enableUserProfiles: boolean;
  enableUserProfilesWithKids: boolean;
  enableVideoStatsView: boolean;
  enableWatchlist: boolean;
  showInlineDownloadIcon: boolean;
  showMeasurementUnitPreferences: boolean;
  showSubEvents: boolean;
  storeSelectedAudioTrack: boolean;
}

export type DownloadGroupingMode = 'UNGROUPED' | 'GROUPED_SEASON' | 'GROUPED_SERIES';

export interface DynamicFeatures {
  cardStyle: CardStyle;
  downloadExpiryNoticePeriod: IsoDuration;
  downloadGroupingMode: DownloadGroupingMode;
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

/** The feature flags of the process. The dynamic ones change, so read them when they are needed. */
export class SupportedFeatures {
  static isSetupCompleted = false;

  static get static(): StaticFeatures {
    return unbuilt('static');
  }
  static get dynamic(): DynamicFeatures {
    return unbuilt('dynamic');
  }
  static get UNSAFE_dynamic(): DynamicFeatures {
    return unbuilt('UNSAFE_dynamic');
  }
  static get enableSmallCards(): boolean {
    return unbuilt('enableSmallCards');
  }
  static setup(): void {
    unbuilt('setup');
  }
  static applyLabConfig(): void {
    unbuilt('applyLabConfig');
  }
  static updateConfig(_partial: Partial<DynamicFeatures>): void {
    unbuilt('updateConfig');
  }
}
