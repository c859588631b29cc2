import { StorageKeys } from '#/base/StorageKeys';
import { LabSupportedFeatureKey } from '#/base/state/lab/types';
import {
  DownloadQualities,
  RNBandwidthPolicyMode,
  SettingsOptionKey,
} from '#/base/state/settings/types';
import { callChangePermissionAlert } from '#/components/alerts/alerts';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { showToast } from '#/navigation/overlays';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { isGuest } from '#/session/isGuest';
import { type PreferencesItemRecord, PreferencesItemType } from './types';

type Item = PreferencesItemRecord | undefined;

const canDownload = () => SupportedFeatures.dynamic.enableDownloadToGo && !isGuest();

const chooseTitle = (subject: string) => getLabel(LABELS.choose, { subject: getLabel(subject) });

/** Persists or clears QA mode on this device; takes effect on the next start. */
export async function setQaMode(isOn: boolean): Promise<void> {
  const storage = DependencyManager.getInstance()?.storageService;
  if (isOn) await storage?.set(StorageKeys.ENABLE_QA, 'true');
  else await storage?.remove(StorageKeys.ENABLE_QA);
  showToast({ message: `${isOn ? 'Enabled' : 'Disabled'}. App restart required.` });
}

export const deviceItems = {
  getSystemNotificationItem(): Item {
    const { enableMParticleBraze, enablePushNotifications } = SupportedFeatures.dynamic;
    if (!enablePushNotifications && !enableMParticleBraze) return undefined;
    return {
      id: 'systemNotificationPreferences',
      type: PreferencesItemType.NAVIGATION,
      title: getLabel(LABELS.pushToPhone),
      onItemInteraction: () => callChangePermissionAlert(getLabel(LABELS.notifications)),
    };
  },

  getVideoMobileDataItem: (): Item => ({
    id: SettingsOptionKey.USE_MOBILE_DATA_FOR_VIDEOS,
    type: PreferencesItemType.SWITCH,
    title: getLabel(LABELS.useMobileDataForVideo),
  }),

  getPlaybackQualityItem: (): Item => ({
    id: SettingsOptionKey.BANDWIDTH_POLICY_MODE,
    type: PreferencesItemType.SELECTION,
    title: getLabel(LABELS.playbackQuality),
    actionSheetTitle: chooseTitle(LABELS.playbackQuality),
    options: [
      { value: RNBandwidthPolicyMode.UNLIMITED, label: getLabel(LABELS.qualityHigh) },
      { value: RNBandwidthPolicyMode.DATA_SAVER, label: getLabel(LABELS.qualityLow) },
      { value: RNBandwidthPolicyMode.AUTO, label: getLabel(LABELS.qualityAuto) },
    ],
  }),

  getDownloadQualityItem(): Item {
    if (!canDownload()) return undefined;
    return {
      id: SettingsOptionKey.DOWNLOAD_QUALITY,
      type: PreferencesItemType.SELECTION,
      title: getLabel(LABELS.downloadQuality),
      actionSheetTitle: chooseTitle(LABELS.downloadQuality),
      options: [
        { value: DownloadQualities.HIGH, label: getLabel(LABELS.qualityHigh) },
        { value: DownloadQualities.MEDIUM, label: getLabel(LABELS.qualityMedium) },
        { value: DownloadQualities.LOW, label: getLabel(LABELS.qualityLow) },
      ],
    };
  },

  getDownloadWifiOnlyItem(): Item {
    if (!canDownload()) return undefined;
    return {
      id: SettingsOptionKey.DOWNLOAD_WIFI_ONLY,
      type: PreferencesItemType.SWITCH,
      title: getLabel(LABELS.downloadWifiOnly),
    };
  },

  /** Needs no code: it is only visible to users who have already entered it. */
  getQAModeItem: (): Item => ({
    id: LabSupportedFeatureKey.ENABLE_QA,
    type: PreferencesItemType.SWITCH,
    title: 'QA Mode',
    onItemInteraction: (_item, isOn) => setQaMode(Boolean(isOn)),
  }),
};
