import { type RootState, store } from '#/base/store';
import { AccountSelectors } from '#/profiles/account/selectors';
import { parseRecord } from './parseRecord';

/** The user's engagement tokens by client id; undefined if the preference is unreadable. */
export function getPluginAccessTokens(state: RootState = store.getState()) {
  const json = AccountSelectors.getUserOrProfilePreferences(state).pluginAccessTokens;
  return json && typeof json === 'string' ? parseRecord(json) : {};
}

export function getPluginAccessToken(state: RootState, clientId = ''): string | undefined {
  const token = getPluginAccessTokens(state)?.[clientId];
  // Also rules out what an id such as "constructor" inherits.
  return token && typeof token === 'string' ? token : undefined;
}
