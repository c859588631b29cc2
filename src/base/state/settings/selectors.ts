import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import { DependencyManager } from '#/realm/DependencyManager';
import { DataSaverMode } from '#/realm/vocabulary';
import { RNBandwidthPolicyMode, type SettingsState } from './types';

type CompleteSettings = SettingsState & { bandwidthPolicyMode: RNBandwidthPolicyMode };

const MODE_BY_PLAYBACK_QUALITY: Partial<Record<string, RNBandwidthPolicyMode>> = {
  auto: RNBandwidthPolicyMode.AUTO,
  high: RNBandwidthPolicyMode.UNLIMITED,
  low: RNBandwidthPolicyMode.DATA_SAVER,
};

const MODE_BY_REALM_SETTING: Partial<Record<string, RNBandwidthPolicyMode>> = {
  [DataSaverMode.AUTO]: RNBandwidthPolicyMode.AUTO,
  [DataSaverMode.HIGHER_BANDWIDTH]: RNBandwidthPolicyMode.UNLIMITED,
  [DataSaverMode.DATA_SAVER]: RNBandwidthPolicyMode.DATA_SAVER,
};

const getRealmSetting = (): string | undefined =>
  DependencyManager.getRealmData()?.settings.defaultDataSaverMode;

/** Fills in the default bandwidth policy if the user hasn't chosen one. */
function withBandwidthPolicy(
  settings: SettingsState,
  realmSetting: string | undefined,
): CompleteSettings {
  if (settings.bandwidthPolicyMode) return settings as CompleteSettings;
  const mode = settings.playbackQuality
    ? MODE_BY_PLAYBACK_QUALITY[settings.playbackQuality]
    : MODE_BY_REALM_SETTING[realmSetting ?? ''];
  return { ...settings, bandwidthPolicyMode: mode ?? RNBandwidthPolicyMode.UNLIMITED };
}

const getSlice = (state: RootState): SettingsState => state.settings;

export const SettingsSelectors = {
  getState: (state: RootState): CompleteSettings =>
    withBandwidthPolicy(getSlice(state), getRealmSetting()),
  makeGetState: () => createSelector([getSlice, getRealmSetting], withBandwidthPolicy),
};
