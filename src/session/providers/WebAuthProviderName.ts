/** Names of the web sign-in providers in URLs and deep links. */
export const WebAuthProviderName = {
  GENERIC_OAUTH: 'generic-oauth',
  GIGYA: 'gigya',
  OPENID_CONNECT: 'openid',
} as const;
export type WebAuthProviderName = (typeof WebAuthProviderName)[keyof typeof WebAuthProviderName];
