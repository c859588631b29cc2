export interface PlayerApiConfig {
  realm: string;
  environment?: 'production' | 'staging' | 'development';
  apiKey: string;
  contentLanguageCode: string;
}

export interface TokenRequestId {
  requestId: number;
}

/** What the player asks the application for; each request is answered by its id. */
export interface TokenRequests {
  onGetAuthToken: TokenRequestId;
  onGetRefreshToken: TokenRequestId;
  /** The token is the one that the player holds. */
  onRefreshAuthToken: { request: TokenRequestId; token: string };
}

export interface TokenResponse {
  request: TokenRequestId;
  token: string;
}

/** Records cross over as JSON text, inside an object whose one member is `data`. */
export type Envelope = string;
