/** A TV provider, whose account signs a viewer in. */
export interface Mvpd {
  id: string;
  displayName: string;
  logoUrl: string;
  [member: string]: unknown;
}

export interface AdobeState {
  /** True before the first fetch, so that the list opens on its loader. */
  isFetching: boolean;
  mvpds?: Mvpd[];
  error?: unknown;
  code?: { isFetching: boolean };
}

/** This installation, as it is registered with the TV-provider service. */
export interface AdobeClient {
  clientId: string;
  clientGrantType: string;
  clientSecret: string;
}
