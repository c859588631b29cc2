import { unbuilt } from '#/app/unbuilt';
import type { SessionTokens, StoredTokens, TokenState } from './types';

/** Keeper of the session's token pair: everybody else reads the pair through it. */
export class AuthenticationManager {
  /** Set while the "session expired" alert waits for its button. */
  static hasShownLogOutAlert = false;

  /** Stores a new pair and tells everybody who the user now is; never fails. */
  static async updateTokens(_tokens: SessionTokens): Promise<void> {
    unbuilt('updateTokens');
  }
  static getLogoutEvent(_isRefreshTokenExpired: boolean): string | undefined {
    return unbuilt('getLogoutEvent');
  }
  /** Ends a session whose tokens the web service no longer refreshes. */
  static async handleExpiredRefreshToken(): Promise<void> {
    unbuilt('handleExpiredRefreshToken');
  }
  /** The stored pair with its claims; a pair that can't be read counts as signed out. */
  static async getTokens(): Promise<StoredTokens> {
    return unbuilt('getTokens');
  }
  static isLoggedIn(_tokens: StoredTokens): boolean {
    return unbuilt('isLoggedIn');
  }
  static isGuest(_tokens: StoredTokens): boolean {
    return unbuilt('isGuest');
  }
  static async getState(): Promise<TokenState> {
    return unbuilt('getState');
  }
}
