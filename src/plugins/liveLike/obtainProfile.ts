import { LoggerService } from '#/base/logging/LoggerService';
import { dispatch, store } from '#/base/store';
import { isRecord } from '#/lib/isRecord';
import { asText } from '#/lib/untrusted';
import { AccountActions } from '#/profiles/account/actions';
import { AccountSelectors } from '#/profiles/account/selectors';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { engagementSession } from '../engagement/engagementSession';
import { init } from '../engagement/init';
import type { EngagementProfile } from '../engagement/types';
import { getPluginAccessToken, getPluginAccessTokens } from '../pluginAccessTokens';
import { LiveLikeApi } from './LiveLikeApi';

export interface ProfileRequest {
  clientId: string;
  /** The user's stored token for this client. */
  accessToken?: string;
  apiAccessToken?: string;
  displayUsernames?: boolean;
}

const attempts = new Map<string, Promise<EngagementProfile | undefined>>();

const getGeneration = () => engagementSession.state.get().generation;

function getNickname({ displayUsernames }: ProfileRequest): string | undefined {
  if (!displayUsernames) return undefined;
  return SupportedFeatures.dynamic.enableUserProfiles
    ? UserProfileSelector.getCurrentUserProfile(store.getState())?.displayName
    : AccountSelectors.getNickname(store.getState());
}

/** Gets the token of the profile that the service keeps for the user's own id. */
async function fetchTokenByCustomId(request: ProfileRequest): Promise<string> {
  const { apiAccessToken, clientId } = request;
  const user = AuthenticationSelectors.getSessionUser(store.getState());
  const customId = user?.pro?.id || user?.sub;
  LoggerService.addBreadcrumb({
    message: 'LiveLike: Create user profile with custom id',
    data: { clientId, hasApiAccessToken: !!apiAccessToken, hasCustomId: !!customId },
  });
  if (!customId) return Promise.reject('User profile not found');
  const response = await LiveLikeApi.createProfileByCustomId(
    clientId,
    apiAccessToken,
    customId,
    getNickname(request),
  );
  const body = response.ok ? await response.json() : undefined;
  const token = isRecord(body) && asText(body['access_token']);
  if (!token) throw new Error('Api call failed: /profile-by-custom-id');
  return token;
}

function initProfile(request: ProfileRequest, accessToken?: string): Promise<EngagementProfile> {
  const { clientId } = request;
  LoggerService.addBreadcrumb({
    message: 'LiveLike: Init user profile',
    data: { clientId, hasToken: !!accessToken },
  });
  // In memory only: the token is kept with the user's preferences, not on the device.
  let kept: EngagementProfile | undefined;
  const storageStrategy = {
    get: () => kept,
    set: (profile: EngagementProfile) => {
      kept = profile;
    },
  };
  return init({ clientId, accessToken, nickName: getNickname(request), storageStrategy });
}

function saveToken(clientId: string, token: string): void {
  const pluginAccessTokens = JSON.stringify({ ...getPluginAccessTokens(), [clientId]: token });
  if (!SupportedFeatures.dynamic.enableUserProfiles) {
    dispatch(AccountActions.updateUserPreferencesRequest({ pluginAccessTokens }));
    return;
  }
  const profile = UserProfileSelector.getCurrentUserProfile(store.getState());
  if (!profile) return;
  const { avatar, displayName, profileId: id, type } = profile;
  const preferences = { pluginAccessTokens };
  dispatch(UserProfileActions.updateProfileRequest({ avatar, displayName, id, type, preferences }));
}

async function attempt(request: ProfileRequest): Promise<EngagementProfile | undefined> {
  const { accessToken, clientId } = request;
  const { generation, ...session } = engagementSession.state.get();
  const isCurrent = () => getGeneration() === generation;
  const fail = (message: string) => (payload: unknown) => {
    if (isCurrent()) {
      engagementSession.state.set({ generation });
      LoggerService.logError({ message, payload });
    }
    return undefined;
  };

  // The profile in use may be so new that its token hasn't been saved yet.
  let token =
    accessToken ?? (session.clientId === clientId ? session.profile?.access_token : undefined);
  if (!token && SupportedFeatures.dynamic.enableCreateLiveLikeProfileByCustomId) {
    token = await fetchTokenByCustomId(request).catch(
      fail('LiveLike: Create user profile with custom id error'),
    );
    if (!token || !isCurrent()) return undefined;
  }
  const profile = await initProfile(request, token).catch(
    fail('LiveLike: Init user profile error'),
  );
  if (!profile || !isCurrent()) return undefined;
  if (!getPluginAccessToken(store.getState(), clientId)) saveToken(clientId, profile.access_token);
  return profile;
}

/**
 * Signs the user in to the engagement service; resolves to undefined on failure. A panel and an
 * overlay share one attempt, because a second new profile would replace the first with its points.
 */
export function obtainProfile(request: ProfileRequest): Promise<EngagementProfile | undefined> {
  const { clientId } = request;
  // An overlay's props are fixed when the video opens, which may be before the token was saved.
  const accessToken = request.accessToken || getPluginAccessToken(store.getState(), clientId);
  const key = JSON.stringify([getGeneration(), clientId, accessToken]);
  const running =
    attempts.get(key) ?? attempt({ ...request, accessToken }).finally(() => attempts.delete(key));
  attempts.set(key, running);
  return running;
}
