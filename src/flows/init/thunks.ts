/*
 * Loads the start-up data in one request and spreads it over the icons, profile, account,
 * authentication, menu and live event slices. The thunk notes who is signed in before it sends the
 * request, and compares again once the answer is there and once the menus are ready, since the
 * user can change during either wait. The success action follows only after the menus are dealt
 * with; an error anywhere on the way gives the failure action and reaches the caller.
 */
import type { Action } from '#/base/createAction';
import { repeatRequest } from '#/base/repeatRequest';
import { fetchIconsSuccess } from '#/base/state/icons/actions';
import type { AppDispatch, AppThunk, RootState } from '#/base/store';
import { LiveEventActions } from '#/flows/liveEvent/actions';
import { MenuActions } from '#/flows/menu/actions';
import { MenuSelectors } from '#/flows/menu/selectors';
import {
  getMenusWithBottomTabIcons,
  keepBottomTabIcons,
  parseMenus,
} from '#/flows/menu/transformers';
import { MenuLayoutType } from '#/flows/menu/types';
import { AccountReduxActions } from '#/profiles/account/creators';
import { UserProfileReduxActions } from '#/profiles/userProfile/creators';
import { normaliseProfileListData } from '#/profiles/userProfile/normaliseProfileListData';
import { AuthenticationActions } from '#/session/authentication/actions';
import { getSessionUser } from '#/session/authentication/selectors';
import { decodeUser } from '#/session/decode';
import { exchangeTokens } from '#/session/exchangeTokens';
import { InitReduxActions } from './creators';
import { InitApi } from './InitApi';
import type { InitParams, InitResponse } from './types';

/**
 * Preferences belong to the active profile, or to the account for guests and users without
 * profiles.
 */
function getPreferencesAction({ authentication, preferences, userProfiles }: InitResponse): Action {
  const token = authentication?.authorisationToken;
  const user = token ? decodeUser(token) : undefined;
  // A guest is sent to the account before the profiles are searched, even if the token names a
  // listed profile. No token or no matching id ends there as well.
  const profile = user?.gue
    ? undefined
    : userProfiles?.items?.find(({ profileId }) => profileId === user?.pro?.id);
  // The response's preferences replace those in the listed profile: false in the list and true in
  // the response gives true. If the response has none, the profile gets an empty object.
  return profile
    ? UserProfileReduxActions.fetchProfileSuccess({ ...profile, preferences: preferences ?? {} })
    : AccountReduxActions.fetchUserPreferencesSuccess(preferences);
}

/** Returns false if the user or their profile has changed since the request was sent. */
type SameUserCheck = () => boolean;

function createSameUserCheck(getState: () => RootState): SameUserCheck {
  // Joins user and profile, so switching profiles counts as a change too: "ann/main" becomes
  // "ann/second".
  const getId = () => {
    const user = getSessionUser(getState());
    return user && `${user.sub}/${user.pro?.id}`;
  };
  const initialId = getId();
  // Without a user at the start there is nobody to mix up, so whoever is signed in later passes.
  return () => initialId === undefined || initialId === getId();
}

/** Strips user-specific data, so that a user who signed out mid-request isn't restored. */
function withoutUser(response: InitResponse): InitResponse {
  // The menu counts as user data here; labels, icons, providers, settings and the event count
  // remain.
  const { authentication, menu, preferences, userProfiles, ...shared } = response;
  return shared;
}

function updateMenus(
  { labels, menu }: InitResponse,
  { menuTargetPlatform: deviceType, shouldUpdateLanguageAlignment }: InitParams,
  isSameUser: SameUserCheck,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const menus = parseMenus(menu);
    if (!menus) return;
    // The tabs now in the store are the source of icons that needn't be loaded again.
    const previous = MenuSelectors.getMenusByLayoutType(getState(), MenuLayoutType.BOTTOM);
    const complete = getMenusWithBottomTabIcons(previous, menus);
    // The alignment fetches the menus again, and the tabs wait for that. Nothing else needs the icons.
    const isFetchedAgain = shouldUpdateLanguageAlignment && labels;
    const next = isFetchedAgain ? keepBottomTabIcons(previous, menus) : await complete;
    // Waiting for icons gives the user time to sign out or switch profile, so the check made when
    // the answer arrived no longer suffices.
    if (isSameUser()) dispatch(MenuActions.fetchSuccess({ menus: next, deviceType }));
  };
}

async function distribute(
  response: InitResponse,
  params: InitParams,
  isSameUser: SameUserCheck,
  dispatch: AppDispatch,
): Promise<void> {
  const { eventCount, iconStore, readAuthenticationProvidersResponse, userProfiles } = response;
  const providers = readAuthenticationProvidersResponse?.authenticationProviders;

  if (iconStore) dispatch(fetchIconsSuccess(iconStore.icons));
  // An unusable list isn't an empty one, which would lift the profile lock.
  if (userProfiles?.items) {
    dispatch(
      UserProfileReduxActions.fetchProfileListSuccess(normaliseProfileListData(userProfiles)),
    );
  }
  // Runs for every response, even one without preferences, after the profile list has been stored.
  dispatch(getPreferencesAction(response));
  if (providers) dispatch(AuthenticationActions.fetchProvidersSuccess(providers));
  // Awaited so that the caller reports success only once the menus are stored or dropped.
  await dispatch(updateMenus(response, params, isSameUser));
  // Zero is skipped like a missing count, which leaves the slice's total as it was.
  if (eventCount) dispatch(LiveEventActions.setCount(eventCount));
}

export const InitThunks = {
  /** Fetches the start-up data, dispatches each part to its slice and returns the response. */
  init:
    (params: InitParams): AppThunk<Promise<InitResponse>> =>
    async (dispatch, getState) => {
      const isSameUser = createSameUserCheck(getState);
      dispatch(InitReduxActions.initRequest());
      try {
        const { queryParams } = params;
        // Repeats reuse the tokens that this call was handed.
        const data = await exchangeTokens(tokens =>
          repeatRequest(() => InitApi.init({ queryParams, tokens })),
        );
        // Thrown inside the try block, so an unusable answer also yields the failure action.
        if (!data) throw new Error('initFetchFailed');
        const response = isSameUser() ? data : withoutUser(data);
        await distribute(response, params, isSameUser, dispatch);
        dispatch(InitReduxActions.initSuccess());
        return response;
      } catch (error) {
        // Parts dispatched before the error stay in the store; nothing is rolled back.
        dispatch(InitReduxActions.initFailure());
        throw error;
      }
    },
};
