import { dispatch, store } from '#/base/store';
import { AccountActions } from '#/profiles/account/actions';
import { AccountSelectors } from '#/profiles/account/selectors';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { convertPlayerFormatToMapping, getSmartSubtitleConfig } from '../config/smartSubtitles';
import type { SmartSubtitles } from '../config/types';

/** Saves the subtitle choice to the user's or the current profile's preferences. */
export function saveSmartSubtitles(choice?: SmartSubtitles[]): void {
  const state = store.getState();
  const preferences = AccountSelectors.getUserOrProfilePreferences(state);
  if (!choice || !getSmartSubtitleConfig(preferences).isSmartSubtitlesEnabled) return;
  const subtitlePreferenceMap = JSON.stringify(convertPlayerFormatToMapping(choice));
  const profile = UserProfileSelector.getCurrentUserProfile(state);
  if (!profile) {
    dispatch(AccountActions.updateUserPreferencesRequest({ subtitlePreferenceMap }));
    return;
  }
  const { avatar, displayName, profileId: id, type } = profile;
  dispatch(
    UserProfileActions.updateProfileRequest({
      id,
      avatar,
      displayName,
      type,
      preferences: { subtitlePreferenceMap },
    }),
  );
}
