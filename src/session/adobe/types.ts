/** A TV provider (MVPD) that viewers can sign in with. */
export interface Mvpd {
  id: string;
  displayName: string;
  logoUrl: string;
  [member: string]: unknown;
}

export interface AdobeState {
  /** Initially true, so that the list opens in its loading state. */
  isFetching: boolean;
  mvpds?: Mvpd[];
  error?: unknown;
  code?: { isFetching: boolean };
}

/** This installation's client registration with the TV-provider service. */
export interface AdobeClient {
  clientId: string;
  clientGrantType: string;
  clientSecret: string;
}
