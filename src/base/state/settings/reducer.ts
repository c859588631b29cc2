import type { AppAction } from '#/base/store';
import { SettingsActionTypes } from './actions';
import { DownloadQualities, type SettingsState, type SettingsUpdate } from './types';

export const settingsInitialState: SettingsState = {
  downloadQuality: DownloadQualities.HIGH,
  downloadWifiOnly: undefined,
  bandwidthPolicyMode: undefined,
  playbackQuality: undefined,
  useMobileDataForVideos: false,
};

export function settingsReducer(
  state: SettingsState = settingsInitialState,
  action: AppAction,
): SettingsState {
  if (action.type !== SettingsActionTypes.UPDATE) return state;
  const { key, value } = (action as { payload: SettingsUpdate }).payload;
  return { ...state, [key]: value };
}
