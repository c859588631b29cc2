import type { CardStyle } from '#/realm/vocabulary';

export const LabStateKey = { ENABLE_LABS: 'enableLabs' } as const;
export type LabStateKey = (typeof LabStateKey)[keyof typeof LabStateKey];

/** Keys that override the feature flags of the realm and the build. */
export const LabSupportedFeatureKey = {
  CARD_STYLE: 'cardStyle',
  ENABLE_CONVIVA_DEBUG: 'enableConvivaDebug',
  ENABLE_DEBUG_PLAYER: 'enableDebugPlayer',
  ENABLE_DOWNLOAD_TO_GO: 'enableDownloadToGo',
  ENABLE_LIVE_ACTION_SHEET: 'enableLiveActionSheet',
  ENABLE_MINI_PLAYER: 'enableMiniPlayer',
  ENABLE_PLUGINS: 'enablePlugins',
  ENABLE_QA: 'enableQA',
  ENABLE_TABLET_ROTATION: 'enableTabletRotation',
  ENABLE_USER_PROFILES: 'enableUserProfiles',
} as const;
export type LabSupportedFeatureKey =
  (typeof LabSupportedFeatureKey)[keyof typeof LabSupportedFeatureKey];

/** Static items of the lab screen. */
export const LabStaticKey = {
  ADJUST_ADVERTISING_ID: 'adjustAdvertisingId',
  ADJUST_TRIGGER_TEST_EVENT: 'adjustTriggerTestEvent',
  CODE_VERSION: 'codeVersion',
  ENABLE_QA: 'enableQA',
  ENV: 'env',
  EXID: 'exId',
  EXPORT_STATE: 'exportState',
  IP: 'ip',
  LO2: 'lo2',
  OTA_DOWNLOAD_QA_BUILD: 'otaDownloadQABuild',
  OTA_PARENT_CODE_VERSION: 'otaParentCodeVersion',
  OTA_RESTORE: 'otaRestore',
  PLAYER_VERSION: 'playerVersion',
  PUSH_TOKEN: 'pushToken',
  QA_JS_CRASH: 'qaJsCrash',
  QA_NATIVE_CRASH: 'qaNativeCrash',
  RESET_CONSENT_ASKING_VALUE: 'resetConsentAskingValue',
  REVIEW_MANAGER_CURRENT_STATE: 'reviewManagerCurrentState',
  REVIEW_MANAGER_RESET_DAY_SCORE: 'reviewManagerResetDayScore',
  REVIEW_MANAGER_RESET_STATE: 'reviewManagerResetState',
  REVIEW_MANAGER_ADD_POINTS: 'reviewManagerAddPoints',
} as const;
export type LabStaticKey = (typeof LabStaticKey)[keyof typeof LabStaticKey];

/** An undefined value means no override. */
export interface LabState {
  enableLabs: boolean;
  cardStyle?: CardStyle;
  enableConvivaDebug?: boolean;
  enableDebugPlayer?: boolean;
  enableDownloadToGo?: boolean;
  enableLiveActionSheet?: boolean;
  enableMiniPlayer?: boolean;
  enablePlugins?: boolean;
  enableQA?: boolean;
  enableTabletRotation?: boolean;
  enableUserProfiles?: boolean;
  [key: string]: unknown;
}

export interface LabUpdate {
  key: string;
  value: unknown;
}
