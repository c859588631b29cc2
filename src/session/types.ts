import type { Restriction } from '#/realm/types';
import type { FlowId, MissingInformationStatus } from './vocabulary';

/** The profile-type claim of the signed-in user. */
export const SessionProfileTypes = { CHILD: 'c', ADULT: 'a' } as const;
export type SessionProfileTypes = (typeof SessionProfileTypes)[keyof typeof SessionProfileTypes];

/** The claims of a session token that the application reads. */
export interface TokenClaims {
  /** The user's external id. */
  sub?: string;
  /** Set for a guest session. */
  gue?: boolean;
  /** The identity provider the user signed in with. */
  apr?: string;
  ap?: { apt?: string };
  /** The active profile. */
  pro?: { id?: string; tp?: SessionProfileTypes };
  /** Parental-control PIN protection is on. */
  par?: boolean;
  /** The user's location; its first two characters are the country code. */
  lo2?: string;
  ip?: string;
  email?: string;
  /** Seconds since the epoch. */
  exp?: number;
  aud?: string | string[];
  nonce?: string;
  /** Partition choices as "key:value,value". */
  rpd?: string[];
}

/** The signed-in user or guest, as decoded from the authorisation token. */
export interface SessionUser extends Omit<TokenClaims, 'rpd'> {
  /** The user's choices by partition mapping key. */
  rpd: Record<string, string[]>;
}

export interface LinkedAccount {
  provider: string;
  [member: string]: unknown;
}

/** The token pair as passed around the app; sign-in responses include the extra fields. */
export interface SessionTokens {
  authorisationToken?: string | null;
  refreshToken?: string | null;
  linkedAccounts?: LinkedAccount[];
  missingInformationStatus?: MissingInformationStatus;
}

/**
 * The token pair in device storage: empty strings after sign-out, null before the first sign-in.
 */
export interface StoredTokens {
  authorisationToken: string | null;
  refreshToken: string | null;
  decodedAuthToken?: TokenClaims;
  decodedRefreshToken?: TokenClaims;
}

export interface TokenState {
  isGuest: boolean;
  isLoggedIn: boolean;
  isRefreshTokenExpired: boolean;
  tokens: StoredTokens;
}

/** One entry of an identity provider's sign-up form. */
export interface AuthenticationProviderField {
  fieldName?: string;
  fieldType?: string;
  fieldLabel?: string;
  order?: number;
  required?: boolean;
  invalidMessageLabel?: string;
  isRequiredMessageLabel?: string;
  regexValidation?: string;
  fieldValidator?: string;
  // Passed through; the app doesn't use them.
  fieldSize?: string;
  functionalPurpose?: string[];
  serverValidated?: boolean;
  deviceValidation?: { deviceTypeList: string[]; validationType: string };
  addressCountryRestriction?: Restriction;
}

/** An identity provider of the realm, as the API returns it. */
export interface AuthenticationProvider {
  name: string;
  fields?: AuthenticationProviderField[];
  mandatory?: boolean;
  /** The social sign-ins inside a Firebase group. */
  providers?: string[];
  clientId?: string;
  callbackUri?: string;
  appId?: string;
  clientName?: string;
  openIdClientName?: string;
  logoUri?: string;
  baseUri?: string;
  requestorId?: string;
  resourceId?: string;
  version?: string;
  softwareStatement?: string;
  redirectUri?: string;
  allowedProviders?: { name: string; display?: boolean }[];
  // Passed through; the app orders the options itself.
  order?: number;
  deviceRestriction?: Restriction;
}

/** The result of a native sign-in, sent to the API as is. */
export interface SocialPayload {
  /** Apple: the authorisation code. Facebook: the access token. */
  code?: string;
  /** Google's identity token. */
  idToken?: string;
  userId?: string;
  clientId?: string;
  /** Apple's identity token. */
  identityToken?: string;
  nonce?: string;
}

/** The body of a Firebase social sign-in. It has no user id, so it is never linked. */
export interface FirebaseSocialPayload extends Pick<SocialPayload, 'userId'> {
  providerId: string;
  token: string;
  /** Apple's raw nonce; empty for the other providers. */
  secret: string;
}

/** A social credential to be linked to a new or existing account. */
export interface AccountLink {
  flowId: FlowId;
  provider: AuthenticationProvider;
  socialPayload: SocialPayload;
}
