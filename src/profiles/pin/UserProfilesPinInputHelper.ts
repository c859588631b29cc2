import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { UserProfilesEvents } from '#/analytics/events';
import { isRefused } from '#/base/logging/errors';
import { LoggerService } from '#/base/logging/LoggerService';
import { dispatch, store } from '#/base/store';
import { callErrorAlert } from '#/components/alerts/alerts';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { NavigationState } from '#/navigation/NavigationState';
import { showSplashScreen } from '#/navigation/overlays';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { UserProfileApi } from '#/profiles/userProfile/api';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { type UserProfile, UserProfileType } from '#/profiles/userProfile/types';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { decode } from '#/session/decode';
import { session } from '#/session/session';
import type { PinAttempt } from './ActionSheetPinInput';
import { askForPin, offerPinReset, rejectPin } from './askForPin';

const getPin = () => UserProfileSelector.getState(store.getState()).pin;
const isProtected = () => UserProfileSelector.getIsPinProtected(store.getState());

/** Restarts the app as the given profile; rejects only before anything has changed. */
async function switchTo({ profileId: id }: UserProfile, pin?: string): Promise<void> {
  const authorisationToken = await dispatch(UserProfileActions.switchUserProfile({ id, pin }));
  const claims = decode(authorisationToken);
  await showSplashScreen({ animateIn: true, animateOut: true });
  const { refreshToken } = await AuthenticationManager.getTokens();
  AnalyticsManager.track(UserProfilesEvents.SWITCH, { id: claims?.pro?.id });
  session
    .onLoginSuccess({
      tokens: { authorisationToken, refreshToken },
      shouldInit: true,
      shouldShowSplashOverlay: true,
      shouldShowUserProfilesSelector: false,
    })
    .catch(payload => {
      LoggerService.logError({ message: 'UserProfiles:switchTo', payload });
      // The session may still be the adult's who has just handed the device over.
      NavigationState.setShouldShowUserProfileSelect(true);
    });
}

/** Returns whether PIN protection was changed elsewhere, in which case a retry may succeed. */
async function refreshPinProtection(): Promise<boolean> {
  const wasProtected = isProtected();
  const isFetched = await dispatch(UserProfileActions.fetchUserProfileList()).then(
    () => true,
    () => false,
  );
  if (isFetched && !getPin()) return wasProtected !== isProtected();
  dispatch(UserProfileActions.updateStoredPin({}));
  return true;
}

async function tryPin(
  profile: UserProfile,
  mayRetry: boolean,
  { pin, dismiss, onError }: PinAttempt,
): Promise<void> {
  try {
    await switchTo(profile, pin);
  } catch (error) {
    const hasChanged = mayRetry && isRefused(error) && (await refreshPinProtection());
    if (hasChanged) await tryPin(profile, false, { dismiss, onError });
    else rejectPin(error, onError);
    return;
  }
  dismiss();
}

/** A previously accepted PIN also unlocks other adult profiles, but only for a known adult. */
function canUseStoredPin({ type }: UserProfile): boolean {
  if (NavigationState.getShouldShowUserProfileSelect()) return false;
  const isChild = AuthenticationSelectors.getIsChildUser(store.getState());
  return Boolean(getPin()) && type === UserProfileType.ADULT && !isChild;
}

const askForAccountPin = (apiCall: (attempt: PinAttempt) => void) =>
  askForPin({
    title: getLabel(LABELS.pinProtection),
    actionButtonText: getLabel(LABELS.verify),
    apiCall,
    onForgottenPinPress: () => offerPinReset(UserProfileActions.resetPinRequest),
  });

async function switchUserProfile(profile: UserProfile, mayRetry = true): Promise<void> {
  try {
    if (!isProtected() || profile.type === UserProfileType.CHILD) await switchTo(profile);
    else if (canUseStoredPin(profile)) await switchTo(profile, getPin());
    else await askForAccountPin(attempt => tryPin(profile, mayRetry, attempt));
  } catch (error) {
    if (mayRetry && (await refreshPinProtection())) await switchUserProfile(profile, false);
    // Closing the PIN sheet is no failure, and gives no reason.
    else if (error !== undefined) callErrorAlert(error, 'userProfiles');
  }
}

/** Profile operations that may require the account's PIN. */
export const UserProfilesPinInputHelper = {
  /** Never rejects: if the switch isn't allowed, the current profile stays active. */
  switchUserProfile: (profile: UserProfile) => switchUserProfile(profile),

  /** Calls back once the viewer has entered the PIN, or at once if the account has none. */
  verifyPin(onVerified: () => void): void {
    if (!isProtected()) {
      onVerified();
      return;
    }
    // The API checks a PIN only when switching to an adult. The token it issues is discarded.
    const id = UserProfileSelector.getUserProfileList(store.getState()).find(
      ({ type }) => type !== UserProfileType.CHILD,
    )?.profileId;
    const verify = ({ pin, dismiss, onError }: PinAttempt) =>
      UserProfileApi.switchProfile({ id: id ?? '', pin }).then(
        () => {
          dismiss();
          onVerified();
        },
        error => rejectPin(error, onError),
      );
    askForAccountPin(verify).catch(() => {
      // Closing the sheet changes nothing.
    });
  },

  /** `onError` is called on every failure and when the sheet is closed. */
  async enablePin(onSuccess: () => void, onError: () => void): Promise<void> {
    const setPin = ({ pin = '', ...sheet }: PinAttempt) => {
      const callback = (_pin: string, succeeded: boolean, error?: unknown) => {
        if (succeeded) {
          onSuccess();
          sheet.dismiss();
        } else {
          onError();
          rejectPin(error, sheet.onError);
        }
      };
      dispatch(UserProfileActions.setPinRequest({ pin, callback }));
    };
    await askForPin({
      title: getLabel(LABELS.enablePinProtection),
      actionButtonText: getLabel(LABELS.enable),
      apiCall: setPin,
    }).catch(onError);
  },

  /** A failure is stored in the profiles state. */
  disablePin(onSuccess: () => void): void {
    const callback = (_pin: string, succeeded: boolean) => {
      if (succeeded) onSuccess();
    };
    dispatch(UserProfileActions.setPinRequest({ pin: '', callback }));
  },
};
