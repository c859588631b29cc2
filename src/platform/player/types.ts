export interface PlayerApiConfig {
  realm: string;
  environment?: 'production' | 'staging' | 'development';
  apiKey: string;
  contentLanguageCode: string;
}

export interface TokenRequestId {
  requestId: number;
}

/** Token requests from the player to the app; responses are matched by request id. */
export interface TokenRequests {
  onGetAuthToken: TokenRequestId;
  onGetRefreshToken: TokenRequestId;
  /** `token` is the player's current token. */
  onRefreshAuthToken: { request: TokenRequestId; token: string };
}

export interface TokenResponse {
  request: TokenRequestId;
  token: string;
}

/** Payloads cross the bridge as JSON strings of the form `{ data }`. */
export type Envelope = string;
