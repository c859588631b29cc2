/** What the providers that sign in on a web page are called in addresses and deep links. */
export const WebAuthProviderName = {
  GENERIC_OAUTH: 'generic-oauth',
  GIGYA: 'gigya',
  OPENID_CONNECT: 'openid',
} as const;
export type WebAuthProviderName = (typeof WebAuthProviderName)[keyof typeof WebAuthProviderName];
