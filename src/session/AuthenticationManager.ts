import { lruMemoize } from 'reselect';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { LogoutEvents } from '#/analytics/events';
import { lateImports } from '#/base/lateImports';
import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { AppActions } from '#/base/state/app/actions';
import { dispatch, store } from '#/base/store';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { dialog } from '#/platform/dialog';
import { AuthenticationActions } from './authentication/actions';
import { getSessionUser } from './authentication/selectors';
import { decode, decodeUser } from './decode';
import { deviceStore } from './deviceStore';
import { setMissingInfoData } from './missingInformation';
import { setupSessionUser } from './setupSessionUser';
import type { SessionTokens, SessionUser, StoredTokens, TokenState } from './types';
import { getAccountId, toViewer } from './viewer';

/** Owns the session's token pair; all other code reads the tokens through it. */
export class AuthenticationManager {
  /** Set while the "session expired" alert is showing. */
  static hasShownLogOutAlert = false;

  /** Stores a new token pair and publishes the current user; never rejects. */
  static async updateTokens(tokens: SessionTokens): Promise<void> {
    await attemptUpdate(async () => {
      await AuthenticationManager.storeTokens(tokens);
      await publishUser(tokens);
      await setMissingInfoData(tokens.missingInformationStatus, tokens.authorisationToken);
    });
  }

  /**
   * Stores a new token pair without publishing its user; rejects a malformed token. Every change of
   * user passes here before the new user's data arrives, so the previous one's is purged here.
   */
  static async storeTokens(tokens: SessionTokens): Promise<void> {
    const { authorisationToken, refreshToken } = tokens;
    const next = authorisationToken ? decodeUser(authorisationToken) : undefined;
    LoggerService.addBreadcrumb({
      category: 'auth',
      level: 'info',
      message: 'updateTokens',
      data: LoggerService.getGDPRCompliantTokenTags(tokens),
    });
    await deviceStore().set(StorageKeys.AUTH_TOKEN, authorisationToken ?? '');
    await deviceStore().set(StorageKeys.REFRESH_TOKEN, refreshToken ?? '');
    // Last, because the screens that are open request their data again.
    purgePreviousUser(next);
  }

  /** Puts the user of the stored tokens in the Redux store, which has none after a launch. */
  static async restoreSession(): Promise<void> {
    if (!getSessionUser(store.getState())) await AuthenticationManager.publishStoredTokens();
  }

  /** Updates the current user from the stored tokens; never rejects. */
  static async publishStoredTokens(): Promise<void> {
    await attemptUpdate(async () => {
      const { authorisationToken, refreshToken } = await AuthenticationManager.getTokens();
      if (authorisationToken) await publishUser({ authorisationToken, refreshToken });
    });
  }

  /** The analytics event for a forced sign-out; undefined while the alert is still showing. */
  static getLogoutEvent(isRefreshTokenExpired: boolean): string | undefined {
    if (AuthenticationManager.hasShownLogOutAlert) return undefined;
    return isRefreshTokenExpired ? LogoutEvents.TOKEN_EXPIRED : LogoutEvents.TOKEN_INVALIDATED;
  }

  /** The account is gone, so a rejected refresh is no news. Lasts until the next token pair. */
  static suppressExpiryAlert(): void {
    AuthenticationManager.hasShownLogOutAlert = true;
  }

  /** Ends a session whose tokens the API no longer refreshes. */
  static async handleExpiredRefreshToken(): Promise<void> {
    const { isGuest, isRefreshTokenExpired, tokens } = await AuthenticationManager.getState();
    // Not awaited: logout never rejects, and the alert shouldn't wait for it.
    const signedOut = lateImports.session.logout(
      AuthenticationManager.getLogoutEvent(isRefreshTokenExpired),
    );
    if (AuthenticationManager.hasShownLogOutAlert || isGuest || !tokens.authorisationToken) return;
    AuthenticationManager.hasShownLogOutAlert = true;
    showSessionExpiredAlert(signedOut);
  }

  /** The stored tokens with their claims; malformed tokens count as signed out. */
  static async getTokens(): Promise<StoredTokens> {
    // Read in parallel: every request waits for them.
    const [authorisationToken, refreshToken] = await Promise.all([
      deviceStore().get(StorageKeys.AUTH_TOKEN),
      deviceStore().get(StorageKeys.REFRESH_TOKEN),
    ]);
    try {
      return decodeTokenPair(authorisationToken, refreshToken);
    } catch (error) {
      LoggerService.logError({
        message: 'AuthenticationManager: Stored tokens are unreadable, signing out',
        payload: error,
      });
      await AuthenticationManager.updateTokens({});
      return { authorisationToken: '', refreshToken: '' };
    }
  }

  static isLoggedIn({ authorisationToken, refreshToken }: StoredTokens): boolean {
    return Boolean(authorisationToken && refreshToken);
  }

  static isGuest({ decodedAuthToken }: StoredTokens): boolean {
    return Boolean(decodedAuthToken?.gue);
  }

  static async getState(): Promise<TokenState> {
    const tokens = await AuthenticationManager.getTokens();
    return {
      isGuest: AuthenticationManager.isGuest(tokens),
      isLoggedIn: AuthenticationManager.isLoggedIn(tokens),
      isRefreshTokenExpired: isRefreshTokenExpired(tokens),
      tokens,
    };
  }
}

/** Memoized on the last pair: every store change checks who is signed in. */
const decodeTokenPair = lruMemoize(
  (authorisationToken: string | null, refreshToken: string | null): StoredTokens => ({
    authorisationToken,
    refreshToken,
    decodedAuthToken: decode(authorisationToken),
    decodedRefreshToken: decode(refreshToken),
  }),
);

async function attemptUpdate(update: () => Promise<void>): Promise<void> {
  try {
    await update();
  } catch (payload) {
    const message = 'AuthenticationManager: Failed to update user tokens';
    LoggerService.logError({ message, payload });
  }
}

/** Without a session, the last one may have been lost: its tokens can be deleted or unreadable. */
function purgePreviousUser(next: SessionUser | undefined): void {
  const previous = getSessionUser(store.getState());
  const isSameAccount = getAccountId(previous) === getAccountId(next);
  if (!next || !isSameAccount) dispatch(AppActions.purge());
  else if (toViewer(previous) !== toViewer(next)) dispatch(AppActions.profileSwitchPurge());
}

async function publishUser(tokens: SessionTokens): Promise<void> {
  const { authorisationToken } = tokens;
  const user = authorisationToken ? decodeUser(authorisationToken) : undefined;
  dispatch(AuthenticationActions.updateSession({ tokens, user }));
  await setupSessionUser(user);
  LoggerService.setTokenTags(tokens);
  if (user) await AnalyticsManager.setUser(user);
  else AnalyticsManager.unsetUser();
  if (user) AuthenticationManager.hasShownLogOutAlert = false;
}

function isRefreshTokenExpired({ decodedRefreshToken }: StoredTokens): boolean {
  if (!decodedRefreshToken) return true;
  if (decodedRefreshToken.exp === undefined) return false;
  const secondsSinceExpiry = Date.now() / 1000 - decodedRefreshToken.exp;
  if (secondsSinceExpiry <= 0) return false;
  const minutes = Math.floor(secondsSinceExpiry / 60);
  LoggerService.addBreadcrumb({ message: `The refresh has expired ~${minutes} minutes ago.` });
  return true;
}

/** Requests that are refused until the sign-out has finished must not show it again. */
function showSessionExpiredAlert(signedOut: Promise<void>): void {
  dialog.alert({
    title: getLabel(LABELS.sessionExpired),
    message: getLabel(LABELS.refreshTokenExpiredMessage),
    cancelable: false,
    buttons: [
      {
        text: uppercase(getLabel(LABELS.ok)),
        onPress: async () => {
          await signedOut;
          AuthenticationManager.hasShownLogOutAlert = false;
        },
      },
    ],
  });
}
