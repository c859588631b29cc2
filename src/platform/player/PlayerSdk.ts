import type {
  Envelope,
  PlayerApiConfig,
  TokenRequestId,
  TokenRequests,
  TokenResponse,
} from './types';

type Listeners = { [Name in keyof TokenRequests]?: (request: TokenRequests[Name]) => void };

/** The app never responds when it has no token to give. */
const RESPONSE_TIMEOUT = 10_000;

const open = <Content>(envelope: Envelope): Content => JSON.parse(envelope).data;

/**
 * The player's side of its bridge to the app: stores the API configuration and requests the user's
 * tokens, for a player that makes API calls of its own. Ours makes them through the app's client.
 */
export class PlayerSdk {
  configuration: PlayerApiConfig | undefined;
  private readonly listeners: Listeners = {};
  private readonly waiting = new Map<number, (token: string) => void>();
  private lastRequestId = 0;

  setup(configuration: Envelope): void {
    this.configuration = open(configuration);
  }

  /** Only one listener per request type. */
  listen<Name extends keyof TokenRequests>(
    name: Name,
    listener: (request: TokenRequests[Name]) => void,
  ): void {
    Object.assign(this.listeners, { [name]: listener });
  }

  readonly sendAuthToken = (response: Envelope): void => this.take(response);
  readonly sendRefreshToken = (response: Envelope): void => this.take(response);
  readonly sendRefreshedAuthToken = (response: Envelope): void => this.take(response);

  getAuthToken(): Promise<string> {
    return this.sendRequest(request => this.listeners.onGetAuthToken?.(request));
  }

  getRefreshToken(): Promise<string> {
    return this.sendRequest(request => this.listeners.onGetRefreshToken?.(request));
  }

  refreshAuthToken(token: string): Promise<string> {
    return this.sendRequest(request => this.listeners.onRefreshAuthToken?.({ request, token }));
  }

  private sendRequest(send: (request: TokenRequestId) => void): Promise<string> {
    this.lastRequestId += 1;
    const requestId = this.lastRequestId;
    return new Promise((resolve, reject) => {
      const timer = setTimeout(() => {
        this.waiting.delete(requestId);
        reject(new Error('The application has no token for the player'));
      }, RESPONSE_TIMEOUT);
      this.waiting.set(requestId, token => {
        clearTimeout(timer);
        resolve(token);
      });
      send({ requestId });
    });
  }

  private take(response: Envelope): void {
    const { request, token } = open<TokenResponse>(response);
    this.waiting.get(request.requestId)?.(token);
    this.waiting.delete(request.requestId);
  }
}
