import { Emitter } from '#/lib/Emitter';
import { isRecord } from '#/lib/isRecord';
import { INorvShieldErrorCodes as Codes, DownloadError, TransientError } from './errors';
import { decodeText, type HttpClient } from './HttpClient';
import type { Bytes } from './types';
import { waitFor } from './waitFor';

export interface ApiConfig {
  baseUrl: string;
  realm: string;
  apiKey: string;
  deviceId: string;
  app: string;
}

/** Permission to download a video. */
export interface Grant {
  /** The master playlist; it expires, so it is never stored. */
  url: string;
  audioLanguage?: string;
  expiresAt: number;
}

export interface AccessCheck {
  granted: { id: string; expiresAt: number }[];
  revoked: string[];
}

const CHECK_TIMEOUT = 5000;
const TOKEN_TIMEOUT = 15_000;
/** The app first passes on its stored token, which may have expired as well. */
const TOKEN_RENEWALS = 2;

const toList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** Epoch milliseconds from a number or an ISO date; NaN for anything else. */
function toTime(value: unknown): number {
  if (typeof value === 'string') return Date.parse(value);
  return typeof value === 'number' ? value : Number.NaN;
}

function parseObject(body: Bytes): Record<string, unknown> {
  try {
    const parsed: unknown = JSON.parse(decodeText(body));
    return isRecord(parsed) ? parsed : {};
  } catch {
    return {};
  }
}

/** The ids of the token's account and profile. */
function readViewer(token = ''): { account?: string; profile: string } {
  const toId = (id: unknown) =>
    id && (typeof id === 'string' || typeof id === 'number') ? String(id) : undefined;
  try {
    const binary = atob((token.split('.')[1] ?? '').replace(/-/g, '+').replace(/_/g, '/'));
    const { pro, sub } = parseObject(Uint8Array.from(binary, character => character.charCodeAt(0)));
    return { account: toId(sub), profile: (isRecord(pro) && toId(pro.id)) || '' };
  } catch {
    return { profile: '' };
  }
}

/** The backend's download endpoints. Holds the token, in memory only, and sends it nowhere else. */
export class DownloadApi {
  config: ApiConfig | undefined;
  account: string | undefined;
  /** Empty if the account has no profiles. */
  profile = '';
  private token: string | undefined;
  private readonly tokenChanges = new Emitter();

  constructor(
    private readonly http: HttpClient,
    private readonly onTokenExpired: (token: string) => void,
  ) {}

  setToken(token?: string): void {
    if (token === this.token) return;
    this.token = token;
    const { account, profile } = readViewer(token);
    this.account = account;
    this.profile = profile;
    this.tokenChanges.emit();
  }

  /** Each call returns a fresh URL. */
  async requestGrant(
    { id, quality, language }: { id: string; quality: string; language: string },
    signal?: AbortSignal,
  ): Promise<Grant> {
    const request = { videoId: id, deviceId: this.config?.deviceId, quality, language };
    const { status, data } = await this.call('POST', '', request, signal);
    // Only a coded refusal is final: a proxy or a captive portal can respond with any status.
    if (status === 403 && typeof data.code === 'number') {
      throw new DownloadError(data.code, 'The download was refused');
    }
    const { url, audioLanguage } = data;
    const expiresAt = toTime(data.expiresAt);
    if (status !== 200 || typeof url !== 'string' || !expiresAt) {
      throw new TransientError(`Unexpected response to a download request (${status})`);
    }
    return {
      url,
      audioLanguage: typeof audioLanguage === 'string' ? audioLanguage : undefined,
      expiresAt,
    };
  }

  /** A check that fails or takes too long grants and revokes nothing. */
  async checkAccess(ids: string[]): Promise<AccessCheck> {
    const aborter = new AbortController();
    const timer = setTimeout(() => aborter.abort(), CHECK_TIMEOUT);
    const request = { deviceId: this.config?.deviceId, ids };
    const response = await this.call('POST', '/check', request, aborter.signal).catch(() => {});
    clearTimeout(timer);
    const data = response?.status === 200 ? response.data : {};
    return {
      granted: toList(data.granted)
        .filter(isRecord)
        .map(({ id, expiresAt }) => ({ id: String(id), expiresAt: toTime(expiresAt) }))
        .filter(({ expiresAt }) => expiresAt > 0),
      revoked: toList(data.revoked).map(String),
    };
  }

  /** Frees the download's slot in the account's limits. */
  async release(id: string): Promise<void> {
    const query = `deviceId=${encodeURIComponent(this.config?.deviceId ?? '')}`;
    const { status } = await this.call('DELETE', `/${id}?${query}`);
    if (status >= 500) throw new TransientError(`The API responded ${status}`);
  }

  private async call(method: string, path: string, request?: object, signal?: AbortSignal) {
    const { account, config } = this;
    if (!config) throw new DownloadError(Codes.MISSING_API_PARAMS, 'Downloads are not set up');
    for (let renewals = 0; ; renewals += 1) {
      const { token } = this;
      // A request made for one account must not be repeated as the next one.
      if (!token || this.account !== account) {
        throw new DownloadError(Codes.MISSING_AUTH_TOKEN, 'The user is signed out');
      }
      const { status, body } = await this.http.send(`${config.baseUrl}/api/v1/downloads${path}`, {
        method,
        signal,
        body: request && JSON.stringify(request),
        headers: {
          app: config.app,
          Authorization: `Bearer ${token}`,
          Realm: config.realm,
          'x-api-key': config.apiKey,
          ...(request && { 'Content-Type': 'application/json' }),
        },
      });
      if (status !== 401) return { status, data: parseObject(body) };
      if (renewals < TOKEN_RENEWALS && this.token === token) {
        const renewed = waitFor(TOKEN_TIMEOUT, signal, this.tokenChanges);
        this.onTokenExpired(token);
        await renewed;
      }
      if (this.token === token) throw new TransientError('The token expired', Codes.TOKEN_EXPIRED);
    }
  }
}
