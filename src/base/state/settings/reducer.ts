import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { SettingsActions } from './actions';
import { SettingsActionTypes } from './actions';
import { DownloadQualities, type SettingsState } from './types';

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
  const { type, payload } = action as ActionOf<typeof SettingsActions>;
  if (type !== SettingsActionTypes.UPDATE) return state;
  const { key, value } = payload;
  return { ...state, [key]: value };
}
