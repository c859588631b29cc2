import { SettingsActions } from '#/base/state/settings/actions';
import { dispatch } from '#/base/store';
import {
  getVideoBackgroundAutoPlayKeyValue,
  type VideoBackgroundSwitches,
} from '#/browse/heroes/videoBackgroundAutoPlay';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { dialog } from '#/platform/dialog';
import { AccountActions } from '#/profiles/account/actions';
import type { UserPreferenceRecord } from '#/profiles/account/types';
import { SubtitlePreferenceMode } from '#/realm/vocabulary';

export interface PreferenceChange {
  key: string;
  value: unknown;
}

/** Saves a change and returns the values to merge into the screen's state. */
type ChangeHandler = (change: PreferenceChange) => Record<string, unknown>;

function send(preferences: UserPreferenceRecord): void {
  const callback = (succeeded: boolean) => {
    if (succeeded) return;
    const buttons = [{ text: uppercase(getLabel(LABELS.ok)) }];
    dialog.alert({ title: getLabel(LABELS.registerConfirm), buttons });
  };
  dispatch(AccountActions.updateUserPreferencesRequest({ ...preferences, callback }));
}

/** The API doesn't accept empty strings: false means none. */
const changePreference: ChangeHandler = ({ key, value }) => {
  send({ [key]: value || false });
  return { [key]: value };
};

const changeLanguagePreference: ChangeHandler = ({ key, value }) => {
  if (key !== 'subtitlePreferenceMode') return changePreference({ key, value });
  const { SINGLE, SMART } = SubtitlePreferenceMode;
  return changePreference({ key, value: value ? SMART : SINGLE });
};

const changeDeviceSetting: ChangeHandler = ({ key, value }) => {
  dispatch(SettingsActions.update({ key, value }));
  return { [key]: value };
};

/** Change handlers by group id; each saves to the account or only to this device. */
export function useHandlerPreferenceChangeMap(
  record: UserPreferenceRecord,
): { default: ChangeHandler } & Partial<Record<string, ChangeHandler>> {
  return {
    default: changePreference,
    autoPlayGroup: changePreference,
    languageGroup: changeLanguagePreference,
    videoBackgroundGroup: ({ key, value }) =>
      changePreference(
        getVideoBackgroundAutoPlayKeyValue(
          record,
          key as keyof VideoBackgroundSwitches,
          Boolean(value),
        ),
      ),
    devicePreferencesGroup: changeDeviceSetting,
  };
}
