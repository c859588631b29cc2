import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { UserProfilesEvents } from '#/analytics/events';
import { LoggerService } from '#/base/logging/LoggerService';
import { SettingsActions } from '#/base/state/settings/actions';
import { dispatch } from '#/base/store';
import { callConfirmAlert, callErrorAlert } from '#/components/alerts/alerts';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { LanguageThunks } from '#/labels/language/thunks';
import { asText } from '#/lib/untrusted';
import { NavigationState } from '#/navigation/NavigationState';
import { dialog } from '#/platform/dialog';
import { UserProfilesPinInputHelper } from '#/profiles/pin/UserProfilesPinInputHelper';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import type {
  CreateProfileRequest,
  UserProfile,
  UserProfileFailure,
} from '#/profiles/userProfile/types';
import type { ProfileForm } from './useProfileForm';

interface ProfileRequestOptions {
  form: ProfileForm;
  /** Undefined while creating a profile. */
  profileId: string | undefined;
  isInitProfile: boolean;
  close(): void;
}

function confirmRestart(onConfirm: () => void): void {
  dialog.alert({
    title: getLabel(LABELS.confirmSettingsChange),
    message: getLabel(LABELS.confirmEffectRestart),
    buttons: [
      { text: getLabel(LABELS.yes), onPress: onConfirm },
      { text: getLabel(LABELS.no), style: 'cancel' },
    ],
  });
}

/** Restarts the app with the current profile's new type or language. */
async function restart(profile: UserProfile, hasNewType: boolean, locale?: string): Promise<void> {
  if (hasNewType) void UserProfilesPinInputHelper.switchUserProfile(profile);
  if (!locale) return;
  await dispatch(
    LanguageThunks.updateAppLanguage({
      locale,
      shouldFetchMenu: true,
      shouldFetchTranslations: true,
      shouldUpdatePreferences: false,
    }),
  );
}

/**
 * Saves or deletes the edited profile. Follows its own requests through their callbacks, because
 * the slice's flags also rise for the player's preference updates.
 */
export function useProfileRequests({
  form,
  profileId,
  isInitProfile,
  close,
}: ProfileRequestOptions) {
  const current = useSelector(UserProfileSelector.getCurrentUserProfile);
  const [pending, setPending] = useState<'save' | 'delete'>();
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  const start = (request: 'save' | 'delete', onSuccess: () => void) => {
    setPending(request);
    return {
      callback() {
        // The set-up is the root, which the app replaces once the flag is cleared.
        if (isInitProfile) NavigationState.setShouldShowUserProfileInit(false);
        // The user may have left meanwhile, and closing again would pop another screen.
        else if (isMounted.current) close();
        onSuccess();
      },
      onFailure(failure: UserProfileFailure) {
        setPending(undefined);
        callErrorAlert(failure, 'userProfiles');
      },
    };
  };

  const save = () => {
    const { changedFields, changedPreferences, changedSettings, fields } = form;
    for (const [key, value] of Object.entries(changedSettings)) {
      dispatch(SettingsActions.update({ key, value }));
    }
    if (!isInitProfile && !Object.keys({ ...changedFields, ...changedPreferences }).length) {
      close();
      return;
    }
    const request = { ...fields, preferences: changedPreferences } as CreateProfileRequest;
    if (profileId === undefined) {
      const callbacks = start('save', () => AnalyticsManager.track(UserProfilesEvents.CREATE));
      dispatch(UserProfileActions.createProfileRequest({ ...request, ...callbacks }));
      return;
    }
    const update = (onSuccess = () => {}) => {
      const callbacks = start('save', onSuccess);
      dispatch(
        UserProfileActions.updateProfileRequest({ ...request, id: profileId, ...callbacks }),
      );
    };
    const locale = asText(changedPreferences.language);
    const hasNewType = Boolean(current?.type && changedFields.type);
    if (current?.profileId !== profileId || !(hasNewType || locale)) {
      update();
      return;
    }
    // The saved type decides whether the switch needs the PIN.
    const saved = { ...current, ...changedFields };
    confirmRestart(() =>
      update(() => {
        restart(saved, hasNewType, locale).catch(payload =>
          LoggerService.logError({ message: 'UserProfiles:restart', payload }),
        );
      }),
    );
  };

  const remove = () => {
    if (profileId === undefined) return;
    const id = profileId;
    const onPress = () => {
      const track = () => AnalyticsManager.track(UserProfilesEvents.DELETE, { id });
      dispatch(UserProfileActions.deleteProfileRequest({ id, ...start('delete', track) }));
    };
    callConfirmAlert(
      { text: getLabel(LABELS.delete), style: 'destructive', onPress },
      getLabel(LABELS.deleteProfileTitle),
      getLabel(LABELS.deleteProfileDescription),
    );
  };

  return { pending, remove, save };
}
