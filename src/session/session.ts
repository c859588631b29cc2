import { unbuilt } from '#/app/unbuilt';
import type { AuthenticationFlowConfig } from './authentication/types';
import type { AccountLink, AuthenticationProvider, SessionTokens } from './types';
import type { FlowId } from './vocabulary';

export interface InitOptions {
  shouldUpdateLanguageAlignment?: boolean;
  shouldShowUserProfilesSelector?: boolean;
}

export interface SignInSuccess {
  tokens: SessionTokens;
  /** The account just used; remembered on this device. */
  accountIdentifier?: string;
  config?: AuthenticationFlowConfig;
  shouldInit?: boolean;
  shouldFetchMenu?: boolean;
  shouldFetchAccountInformation?: boolean;
  shouldShowSplashOverlay?: boolean;
  shouldShowUserProfilesSelector?: boolean;
}

/** The one object through which the application starts, changes and ends a user's session. */
export const session = {
  /** Loads the start-up data and settles the tokens of this start; never fails. */
  init: (_options: InitOptions): Promise<void> => unbuilt('init'),
  login: (_flowId: FlowId): Promise<void> => unbuilt('login'),
  directLogin: (_credentials: { id?: unknown; secret?: unknown }): Promise<void> =>
    unbuilt('directLogin'),
  onLoginSuccess: (_success: SignInSuccess): Promise<void> => unbuilt('onLoginSuccess'),
  onLoginFailed: (_error: unknown): void => unbuilt('onLoginFailed'),
  loginOrNavigateToLinking: (_componentId: string, _accountLink: AccountLink): Promise<void> =>
    unbuilt('loginOrNavigateToLinking'),
  loginAndLink: (
    _accountLink: AccountLink,
    _withCredentials: boolean,
    _componentId: string,
  ): Promise<void> => unbuilt('loginAndLink'),
  loginAsGuest: (_attempt = 0, _options: Partial<SignInSuccess> = {}): Promise<SessionTokens> =>
    unbuilt('loginAsGuest'),
  loginWithOTP: (_code: { anchor: string; pin: string }): Promise<void> => unbuilt('loginWithOTP'),
  loginWithWebAuthProvider: (_answer: {
    loginType: string;
    clientName: string;
    code?: string;
  }): Promise<void> => unbuilt('loginWithWebAuthProvider'),
  register: (
    _flowId: FlowId,
    _provider?: AuthenticationProvider,
    _onConfirm?: () => void,
  ): Promise<void> => unbuilt('register'),
  onRegisterSuccess: (
    _flowId: FlowId,
    _tokens: SessionTokens,
    _onConfirm?: () => void,
  ): Promise<void> => unbuilt('onRegisterSuccess'),
  resetPassword: (_flowId: FlowId, _onDone?: () => void): Promise<void> => unbuilt('resetPassword'),
  /** Takes the device back to signed out, or to a new guest; never fails. */
  logout: (_event?: string): Promise<void> => unbuilt('logout'),
  /** Replaces the authorisation token alone. */
  updateAuthorisationToken: (_authorisationToken: string): void =>
    unbuilt('updateAuthorisationToken'),
};
