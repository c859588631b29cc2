import { LoggerService } from '#/base/logging/LoggerService';
import { store } from '#/base/store';
import { AuthenticationManager } from './AuthenticationManager';
import { AuthenticationSelectors } from './authentication/selectors';

/** Replaces only the authorisation token, e.g. after a change to its claims. */
export function updateAuthorisationToken(authorisationToken: string | undefined): void {
  if (!authorisationToken) return;
  replaceAuthorisationToken(authorisationToken).catch(payload =>
    LoggerService.logError({ message: 'Authentication: Token replacement error', payload }),
  );
}

/** Prefers the refresh token in device storage: a token refresh never updates the Redux store. */
async function replaceAuthorisationToken(authorisationToken: string): Promise<void> {
  const stored = await AuthenticationManager.getTokens();
  const { refreshToken } = AuthenticationSelectors.getTokens(store.getState());
  await AuthenticationManager.updateTokens({
    authorisationToken,
    refreshToken: stored.refreshToken || refreshToken,
  });
}
