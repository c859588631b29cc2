import { SettingsSelectors } from '#/base/state/settings/selectors';
import type { RootState } from '#/base/store';
import { store } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { transformDataWithVideoBackgroundAutoPlay } from '#/browse/heroes/videoBackgroundAutoPlay';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { LanguageSelectors } from '#/labels/language/selectors';
import { AccountSelectors } from '#/profiles/account/selectors';
import type { UserPreferenceRecord } from '#/profiles/account/types';
import { PreferencesGroupConfig } from '#/profiles/preferences/PreferencesGroupConfig';
import { PreferencesScroll } from '#/profiles/preferences/PreferencesScroll';
import type { PreferencesItemReport } from '#/profiles/preferences/types';
import { useMergeState } from '#/profiles/preferences/useMergeState';
import { DependencyManager } from '#/realm/DependencyManager';
import { SubtitlePreferenceMode } from '#/realm/vocabulary';
import { useHandlerPreferenceChangeMap } from './useHandlerPreferenceChangeMap';

/** These items fully handle their own interactions. */
const SELF_HANDLED_ITEMS: ReadonlySet<string> = new Set([
  'language',
  'systemNotificationPreferences',
]);

/** The account's preferences merged with the device's local settings. */
function readPreferences(state: RootState): UserPreferenceRecord {
  const preferences = AccountSelectors.getUserPreferencesState(state)?.data;
  const settings = SettingsSelectors.getState(state);
  return {
    ...preferences,
    videoBackgroundAutoPlay:
      preferences?.videoBackgroundAutoPlay ||
      DependencyManager.getRealmData()?.settings.videoBackgroundAutoPlayDefault,
    downloadQuality: settings.downloadQuality,
    downloadWifiOnly: settings.downloadWifiOnly,
    bandwidthPolicyMode: settings.bandwidthPolicyMode,
    useMobileDataForVideos: settings.useMobileDataForVideos,
    language: LanguageSelectors.getLanguage(state),
  };
}

/** Maps the preferences to the values that the rows display. */
const toShown = (record: UserPreferenceRecord) => ({
  ...record,
  ...transformDataWithVideoBackgroundAutoPlay(record.videoBackgroundAutoPlay),
  subtitlePreferenceMode: record.subtitlePreferenceMode === SubtitlePreferenceMode.SMART,
});

/** Account and device settings; each change applies immediately. */
export function PreferencesList({ componentId }: { componentId: string }) {
  // Feature flags, realm and session aren't props, so the compiler would freeze the first render's
  // groups.
  'use no memo';
  const { state: record, merge } = useMergeState(readPreferences(store.getState()));
  const handlers = useHandlerPreferenceChangeMap(record);

  const handleInteraction = (item: PreferencesItemReport, value?: unknown) => {
    item.onItemInteraction?.(item, value, { componentId });
    if (SELF_HANDLED_ITEMS.has(item.id)) return;
    const change = handlers[item.groupId] ?? handlers.default;
    merge(change({ key: item.id, value }));
  };

  return (
    <PreferencesScroll
      data={toShown(record)}
      groups={[
        ...PreferencesGroupConfig.getLanguageGroup(),
        ...PreferencesGroupConfig.getAppContentGroup(),
        ...PreferencesGroupConfig.getAutoPlayGroup(),
        ...PreferencesGroupConfig.getVidebackgroundGroup(),
        ...PreferencesGroupConfig.getMeasurementUnitGroup(),
        ...PreferencesGroupConfig.getDevicePreferencesGroup(),
      ]}
      onInteraction={handleInteraction}
    />
  );
}

export const PreferencesContent = withScreenWrapper(PreferencesList, {
  testID: TestIDs.PREFERENCES_SCREEN,
  topbarOpaque: true,
});
