import { buildConfig } from '#/base/buildConfig';
import { getSplashAnimation } from './getSplashAnimation';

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

/** Realms whose content has athlete measurements and sub-events. */
const FIGHT_REALMS: string[] = ['qor.vantor'];

/** The flags that are fixed at build time. */
export const staticFeatures: Readonly<StaticFeatures> = {
  enableAddToCalendar: true,
  enableAnnotations: true,
  enableConfigurableHeader: false,
  enableContentActionSheet: false,
  enableDynamicLinks: true,
  enableFacebook: buildConfig.FACEBOOK_ENABLED,
  enableFacebookAnalytics: buildConfig.FACEBOOK_ANALYTICS_ENABLED,
  enableFirebase: buildConfig.FIREBASE_ENABLED,
  enableFirebaseAbTesting: buildConfig.FIREBASE_AB_TESTING_ENABLED,
  enableFirebaseMessaging: buildConfig.FIREBASE_MESSAGING_ENABLED,
  enableMedalliaDigitalInApp: buildConfig.MEDALLIA_DIGITAL_IN_APP_ENABLED,
  enablePartitions: buildConfig.PARTITIONS_ENABLED,
  enablePipPlayer: true,
  enableSignInOnTV: true,
  enableSplashAnimation: Boolean(getSplashAnimation().fr),
  enableThemeSetup: false,
  enableUnityRevodarud: buildConfig.UNITY_REVODARUD_ENABLED,
  enableUserProfiles: false,
  enableUserProfilesWithKids: false,
  enableVideoStatsView: false,
  enableWatchlist: false,
  showInlineDownloadIcon: true,
  showMeasurementUnitPreferences: FIGHT_REALMS.includes(buildConfig.NORV_REALM),
  showSubEvents: FIGHT_REALMS.includes(buildConfig.NORV_REALM),
  storeSelectedAudioTrack: true,
};
