import { isUserChanged, UserChangedError } from '#/base/logging/errors';
import { LoggerService } from '#/base/logging/LoggerService';
import { dispatch, store } from '#/base/store';
import { sleep } from '#/lib/sleep';
import { AuthenticationApi } from './authentication/api';
import { AuthenticationSelectors } from './authentication/selectors';
import { AuthenticationThunks } from './authentication/thunks';
import { onLoginSuccess, type SignInSuccess } from './onLoginSuccess';
import { WebAuthProviderName } from './providers/WebAuthProviderName';
import { requestTokens } from './requestSignIn';
import { onLoginFailed, reportLoginError, requireTokens, trackLoginSuccess } from './signInOutcome';
import type { SessionTokens } from './types';
import { getViewer } from './viewer';
import { AuthenticationFieldNameEnum as FieldName, FlowId } from './vocabulary';

const GUEST_RETRIES = 3;
const GUEST_RETRY_DELAY = 2000;

/** Signs in with a flow's form values. */
export async function login(flowId: FlowId): Promise<void> {
  const state = store.getState();
  const fields = { provider: AuthenticationSelectors.getFlowProviderName(state, flowId), flowId };
  try {
    const tokens = await requestTokens(`loginFailed:${flowId}`, () =>
      dispatch(AuthenticationThunks.authenticateWithFlow(flowId)),
    );
    await onLoginSuccess({
      tokens,
      accountIdentifier: AuthenticationSelectors.getFieldValue(state, flowId, FieldName.EMAIL),
      config: AuthenticationSelectors.getFlowConfig(state, flowId),
      shouldInit: true,
      shouldShowSplashOverlay: true,
    });
    trackLoginSuccess(fields);
  } catch (error) {
    reportLoginError(error, 'authentication', fields);
    onLoginFailed(error);
  }
}

export interface DirectCredentials {
  id?: unknown;
  secret?: unknown;
}

/** Signs in with credentials from a deep link. */
export async function directLogin({ id, secret }: DirectCredentials): Promise<void> {
  try {
    if (typeof id !== 'string' || typeof secret !== 'string') {
      throw new Error('login:invalidRequestBody');
    }
    const tokens = await requestTokens('loginFailed:direct', () =>
      AuthenticationApi.login({ id, secret }),
    );
    await onLoginSuccess({
      tokens,
      accountIdentifier: id,
      shouldInit: true,
      shouldShowSplashOverlay: true,
    });
    trackLoginSuccess({ loginType: 'direct' });
  } catch (error) {
    reportLoginError(error, 'authentication');
    onLoginFailed(error);
  }
}

/** Signs in with a one-time code. */
export async function loginWithOTP(code: { anchor: string; pin: string }): Promise<void> {
  try {
    const { authorisationToken, refreshToken } = await requestTokens('loginFailed:otp', () =>
      AuthenticationApi.loginWithOTP(code),
    );
    await onLoginSuccess({
      tokens: { authorisationToken, refreshToken },
      shouldInit: true,
      shouldShowSplashOverlay: true,
    });
    trackLoginSuccess({ loginType: 'otp' });
  } catch (error) {
    reportLoginError(error, 'otp');
  }
}

const WEB_SIGN_INS = {
  [WebAuthProviderName.GENERIC_OAUTH]: {
    exchange: AuthenticationApi.exchangeGenericOauthToken,
    flowId: FlowId.GENERIC_OAUTH_LOGIN,
  },
  [WebAuthProviderName.OPENID_CONNECT]: {
    exchange: AuthenticationApi.exchangeOpenIdToken,
    flowId: FlowId.OPEN_ID_CONNECT_LOGIN,
  },
  [WebAuthProviderName.GIGYA]: {
    exchange: AuthenticationApi.exchangeGigyaToken,
    flowId: FlowId.GIGYA_LOGIN,
  },
};

export interface WebSignInResponse {
  loginType: string;
  clientName: string;
  code?: string;
}

const isWebSignIn = (loginType: string): loginType is keyof typeof WEB_SIGN_INS =>
  Object.hasOwn(WEB_SIGN_INS, loginType);

/** Signs in with the code returned by a web sign-in. */
export async function loginWithWebAuthProvider(response: WebSignInResponse): Promise<void> {
  const { loginType, clientName, code } = response;
  if (!code || !isWebSignIn(loginType)) return;
  const { exchange, flowId } = WEB_SIGN_INS[loginType];
  const provider = AuthenticationSelectors.getFlowProviderName(store.getState(), flowId);
  const fields = { provider, flowId };
  try {
    const tokens = await requestTokens(`loginFailed:${flowId}`, () =>
      exchange(clientName, { authorisationCode: code }),
    );
    await onLoginSuccess({
      tokens,
      shouldInit: true,
      shouldShowSplashOverlay: true,
    });
    trackLoginSuccess(fields);
  } catch (error) {
    reportLoginError(error, 'socialAuthentication', fields);
  }
}

/**
 * Creates a guest session; retries a few times before rejecting. Also rejects if a member has signed
 * in meanwhile.
 */
export async function loginAsGuest(
  attempt = 0,
  options: Partial<SignInSuccess> = {},
): Promise<SessionTokens> {
  try {
    const response = await AuthenticationApi.loginAsGuest();
    const tokens = requireTokens(response, 'loginFailed:guest');
    if (getViewer()) throw new UserChangedError();

    await onLoginSuccess({
      ...options,
      shouldFetchAccountInformation: false,
      shouldShowUserProfilesSelector: false,
      tokens,
    });
    return tokens;
  } catch (error) {
    if (isUserChanged(error)) throw error;
    if (attempt < GUEST_RETRIES) {
      await sleep(GUEST_RETRY_DELAY);
      return loginAsGuest(attempt + 1, options);
    }
    LoggerService.logError({
      message: 'Authentication: Guest token creation failed',
      payload: error,
    });
    throw error;
  }
}
