import { protectedStore } from '#/platform/protectedStore';
import { decode } from '#/session/decode';
import type { StorageProvider } from '../storage/StorageProvider';
import { readHeader, withHeader } from './headers';
import type { HttpResult, RequestOptions } from './types';
import {
  AUTH_TOKEN_KEY,
  HTTPContentTypes,
  HTTPHeaders,
  METHODS,
  REFRESH_TOKEN_KEY,
  REFRESH_TOKEN_PATH,
} from './vocabulary';

export interface TokenPair {
  authorisationToken?: string | null;
  refreshToken?: string | null;
}

/** The refresh response, or the stored pair if no request was needed. */
export type RefreshResult = Partial<HttpResult> & { parsedData: TokenPair };

export interface RefreshConfig {
  baseUrl: string;
  storageProvider: StorageProvider;
  /** Used when the caller passes no options. */
  defaultOptions: RequestOptions;
  url?: string;
  realmStorageKey?: string;
}

type Fetch = (url: string, options: RequestOptions) => Promise<HttpResult<unknown>>;

export function getRefreshBody(refreshToken: string | null | undefined): string {
  return JSON.stringify({ refreshToken });
}

/**
 * Refreshes the stored token pair; concurrent callers share one request. A refresh token works only
 * once, so browser tabs take turns.
 */
export class TokenRefresher {
  private inFlight: Promise<RefreshResult> | undefined;
  private finished = 0;

  constructor(
    private readonly config: RefreshConfig,
    private readonly fetch: Fetch,
  ) {}

  async refresh(options?: RequestOptions): Promise<RefreshResult> {
    const finishedBefore = this.finished;
    const stored = await this.readPair();
    if (this.inFlight) return this.inFlight;
    // A refresh that finished while the tokens were being read has made them stale.
    if (this.finished !== finishedBefore) return this.refresh(options);

    const sent = readHeader(options?.headers, HTTPHeaders.AUTHORIZATION);
    if (sent && sent !== `Bearer ${stored.authorisationToken}`) return { parsedData: stored };
    if (!stored.refreshToken) throw new Error('There is no refresh token');

    const renew = () => this.renew(stored, options);
    this.inFlight = protectedStore.runExclusively(renew).finally(() => {
      this.inFlight = undefined;
      this.finished += 1;
    });
    return this.inFlight;
  }

  private async renew(stored: TokenPair, options?: RequestOptions): Promise<RefreshResult> {
    // Another tab may have refreshed the pair while this one waited for its turn.
    const latest = await this.readPair();
    if (!isSamePair(latest, stored)) return { parsedData: latest };
    const result = await this.request(stored, options ?? this.config.defaultOptions);
    const issued = (result.parsedData ?? {}) as TokenPair;

    // A sign-out or sign-in during the request takes precedence.
    const current = await this.readPair();
    if (current.refreshToken !== stored.refreshToken) return { parsedData: current };
    const { storageProvider } = this.config;
    // Without a usable authorisation token too: the stored refresh token has been spent.
    if (canReplace(stored.refreshToken, issued.refreshToken)) {
      await storageProvider.set(REFRESH_TOKEN_KEY, issued.refreshToken);
    }
    if (!canReplace(stored.authorisationToken, issued.authorisationToken)) {
      throw new Error('The refresh gave no usable authorisation token');
    }
    if (current.authorisationToken === stored.authorisationToken) {
      await storageProvider.set(AUTH_TOKEN_KEY, issued.authorisationToken);
    }
    return { ...result, parsedData: issued };
  }

  private async request(stored: TokenPair, options: RequestOptions): Promise<HttpResult<unknown>> {
    let headers = withHeader(
      options.headers,
      HTTPHeaders.AUTHORIZATION,
      `Bearer ${stored.authorisationToken}`,
    );
    headers = withHeader(headers, HTTPHeaders.CONTENT_TYPE, HTTPContentTypes.JSON);
    headers = withHeader(headers, HTTPHeaders.REALM, await this.getRealm(stored, headers));
    return this.fetch(this.config.url ?? `${this.config.baseUrl}${REFRESH_TOKEN_PATH}`, {
      ...options,
      method: METHODS.post,
      body: getRefreshBody(stored.refreshToken),
      headers,
    });
  }

  /** The realm that issued the token, which may differ from the device's current realm. */
  private async getRealm(stored: TokenPair, headers: Record<string, string>): Promise<string> {
    const { realmStorageKey, storageProvider } = this.config;
    if (realmStorageKey) return (await storageProvider.get(realmStorageKey)) ?? '';
    return readAudience(stored.refreshToken) ?? readHeader(headers, HTTPHeaders.REALM) ?? '';
  }

  private async readPair(): Promise<TokenPair> {
    const { storageProvider } = this.config;
    const [authorisationToken, refreshToken] = await Promise.all([
      storageProvider.get(AUTH_TOKEN_KEY),
      storageProvider.get(REFRESH_TOKEN_KEY),
    ]);
    return { authorisationToken, refreshToken };
  }
}

const isSamePair = (one: TokenPair, other: TokenPair) =>
  one.authorisationToken === other.authorisationToken && one.refreshToken === other.refreshToken;

function isReadable(token: string | null | undefined): boolean {
  try {
    return decode(token) !== undefined;
  } catch {
    return false;
  }
}

/** Some clients have opaque tokens, but a readable one is replaced only by another readable one. */
function canReplace(stored: string | null | undefined, issued: unknown): issued is string {
  if (typeof issued !== 'string' || !issued) return false;
  return isReadable(issued) || !isReadable(stored);
}

function readAudience(token: string | null | undefined): string | undefined {
  try {
    const audience = decode(token)?.aud;
    return Array.isArray(audience) ? audience[0] : audience;
  } catch {
    return undefined;
  }
}
