import { replaceApiVersion } from '#/content/endpoints';
import { http } from '#/realm/DependencyManager';
import type { HttpResult, RequestOptions } from '#/realm/http/types';
import type { CountryListResponse } from '#/session/fields/types';
import { sanitizeSession } from '#/session/sanitizeSession';
import type { AuthenticationProvider, SessionTokens } from '#/session/types';
import { FlowId } from '#/session/vocabulary';
import type { ConsentPrompt, ConsentPromptField } from './types';

export interface AuthorizationOptions {
  /** The stored session is a guest's: its bearer token is sent and `token` is ignored. */
  isGuest?: boolean;
  /** Sent as the bearer token instead of the stored one. */
  token?: string;
}

export interface ConsentPromptAnswer {
  answer?: string;
  consentField: ConsentPromptField;
}

const CONSENT_PURPOSES = [
  'SEND_ALL_INVOICES',
  'THIRD_PARTY_MARKETING_ALLOWED',
  'RESIDENT_MARKETING_ALLOWED',
  'TARGETED_ADS_ALLOWED',
  'TERMS_AND_CONDITIONS',
  'EMAIL_MARKETING_ALLOWED',
  'TEXT_MARKETING_ALLOWED',
];
const CONSENT_QUERY = CONSENT_PURPOSES.map(purpose => `functionalPurposes=${purpose}`).join('&');

/**
 * Each flow's sign-in or registration endpoint; `version` defaults to the API's default version.
 */
const FLOW_ENDPOINTS: Partial<Record<FlowId, { path: string; version?: string }>> = {
  [FlowId.CORVANE_ID_LOGIN]: { path: '/login' },
  [FlowId.CORVANE_ID_REGISTER]: { path: '/user' },
  [FlowId.KELTO_ID_LOGIN]: { path: '/login/kelto' },
  [FlowId.APPLE_ID]: { path: '/login/apple-id' },
  [FlowId.FACEBOOK]: { path: '/login/social/facebook' },
  [FlowId.GOOGLE]: { path: '/login/social/google' },
  [FlowId.FIREBASE_APPLE_ID]: { path: '/firebase-auth/social', version: 'v1' },
  [FlowId.FIREBASE_FACEBOOK]: { path: '/firebase-auth/social', version: 'v1' },
  [FlowId.FIREBASE_GOOGLE]: { path: '/firebase-auth/social', version: 'v1' },
  [FlowId.FIREBASE_ID_LOGIN]: { path: '/firebase-auth/auth', version: 'v1' },
  [FlowId.FIREBASE_ID_REGISTER]: { path: '/firebase-auth/signup', version: 'v1' },
};

export function getAuthorizationHeaders({ isGuest, token }: AuthorizationOptions): RequestOptions {
  if (isGuest) return { useAuth: true };
  if (!token) return { useAuth: false };
  return { useAuth: false, headers: { Authorization: `Bearer ${token}` } };
}

/** Sign-in API calls; HTTP client errors propagate unchanged. */
export const AuthenticationApi = {
  login: (credentials: { id: string; secret: string }, options?: RequestOptions) =>
    postForTokens('/login', credentials, options),

  loginAsGuest: () => postForTokens('/login/guest/checkin', undefined, { useAuth: false }),

  loginWithOTP: (code: { anchor: string; pin: string }) =>
    postForTokens(versioned('v1', '/token/alt/otp/login'), code, { useAuth: false }),

  exchangeOpenIdToken: async (clientName: string, body: { authorisationCode: string }) =>
    postForTokens(`/openid/${asPathSegment(clientName)}/token`, body, { useAuth: false }),

  exchangeGenericOauthToken: async (clientName: string, body: { authorisationCode: string }) =>
    postForTokens(`/generic-oauth/${asPathSegment(clientName)}/token`, body, { useAuth: false }),

  exchangeGigyaToken: (_clientName: string, body: { authorisationCode: string }) =>
    postForTokens('/user/gigya/jwt', { jwt: body.authorisationCode }, { useAuth: false }),

  /** Resolves to undefined for a flow without a sign-in endpoint. */
  authenticateWithFlow: async (
    flowId: FlowId,
    _provider: AuthenticationProvider,
    body: unknown,
    options: AuthorizationOptions,
  ): Promise<SessionTokens | undefined> => {
    const endpoint = FLOW_ENDPOINTS[flowId];
    if (!endpoint) return undefined;
    const { path, version } = endpoint;
    const url = version ? versioned(version, path) : path;
    return postForTokens(url, body, getAuthorizationHeaders(options));
  },

  resetPassword: (request: { id: string; provider: string }): Promise<HttpResult> =>
    http().post('/reset-password/create', request, { useAuth: false }),

  getCountryList: () => getParsed<CountryListResponse>(versioned('v3', '/i18n/country-codes')),

  getConsentLabels: () => getParsed<ConsentPrompt>('/consent-prompt'),

  getConsentPromptAnswers: (token: string) =>
    getParsed<{ answers?: ConsentPromptAnswer[] }>(
      `/consent-prompt/answers?${CONSENT_QUERY}`,
      getAuthorizationHeaders({ token }),
    ),

  updateConsentPromptAnswers: (
    answers: { answer: unknown; promptField: string }[],
    token?: string,
  ): Promise<HttpResult> =>
    http().put(
      `/consent-prompt?${CONSENT_QUERY}`,
      answers,
      token ? getAuthorizationHeaders({ token }) : undefined,
    ),

  getAuthenticationProviders: () =>
    getParsed<{ authenticationProviders?: AuthenticationProvider[] }>(
      '/realm/authentication-providers',
      { useAuth: false },
    ),
};

function versioned(version: string, path: string): string {
  return `${replaceApiVersion(http().baseUrl, version)}${path}`;
}

async function getParsed<Data>(url: string, options?: RequestOptions): Promise<Data | undefined> {
  return sanitizeSession((await http().get<Data | undefined>(url, options)).parsedData);
}

async function postForTokens(
  url: string,
  body?: unknown,
  options?: RequestOptions,
): Promise<SessionTokens | undefined> {
  return sanitizeSession(
    (await http().post<SessionTokens | undefined>(url, body, options)).parsedData,
  );
}

/** The client name comes from an untrusted deep link and must not change the request path. */
function asPathSegment(clientName: string): string {
  if (['', '.', '..'].includes(clientName)) throw new Error('invalidClientName');
  return encodeURIComponent(clientName);
}
