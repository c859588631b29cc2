import type { ContentId } from '#/content/types';
import { WatchContextType } from '#/content/vocabulary';
import { crypto } from '#/platform/crypto';
import {
  BeaconType,
  DEFAULT_BEACON_INTERVAL,
  EBeaconAction,
  EBeaconContext,
  MIN_BEACON_INTERVAL,
} from './vocabulary';

interface BeaconResponse {
  response: { ok: boolean };
  parsedData: unknown;
}

export interface BeaconConfig {
  /** The beacon endpoint. */
  url: string;
  onError: (failure: unknown) => unknown;
  /** The watch session id; generated if omitted. */
  sessionID?: string;
}

export interface BeaconVideo {
  id?: ContentId;
  type: BeaconType;
  /** Whole seconds. */
  watchProgress?: number;
  watchlistId?: ContentId;
  seriesId?: ContentId;
  seasonId?: ContentId;
  playlistId?: ContentId;
}

export interface BeaconState {
  video?: BeaconVideo;
  /** The watch session id. */
  cid: string;
  startedAt: number;
  action?: EBeaconAction;
  ctx: EBeaconContext;
  isSendingBeacon: boolean;
  /** 0 until the first beacon is sent. */
  lastBeaconSentAt: number;
  /** Milliseconds. */
  interval: number;
}

interface BeaconRecord extends Pick<BeaconState, 'cid' | 'startedAt' | 'action' | 'ctx'> {
  video: ContentId;
  progress?: number;
  watchContext?: { type: WatchContextType; id: string }[];
  nature?: 'last';
}

interface BeaconOptions extends BeaconConfig {
  http: { post(url: string, body: BeaconRecord[]): Promise<BeaconResponse | undefined> };
}

export const DEFAULT_STATE = {
  isSendingBeacon: false,
  lastBeaconSentAt: 0,
  interval: DEFAULT_BEACON_INTERVAL,
  ctx: EBeaconContext.STANDARD,
} as const;

function getWatchContext(video: BeaconVideo): BeaconRecord['watchContext'] {
  const context = [
    { type: WatchContextType.WATCHLIST, id: video.watchlistId },
    { type: WatchContextType.SERIES, id: video.seriesId },
    { type: WatchContextType.SEASON, id: video.seasonId },
    { type: WatchContextType.PLAYLIST, id: video.playlistId },
  ].flatMap(({ type, id }) => (id ? [{ type, id: String(id) }] : []));
  return context.length ? context : undefined;
}

/**
 * Reports watch progress to the backend. It has no timer: position updates drive it, and the
 * responses set the interval.
 */
export class Beacon {
  state: BeaconState;
  private readonly http: BeaconOptions['http'];
  private config: BeaconConfig;
  private isStopped = false;

  constructor({ http, ...config }: BeaconOptions) {
    this.http = http;
    this.config = config;
    this.state = { ...DEFAULT_STATE, ...this.newSession };
  }

  get newCid(): string {
    return `${crypto.randomId()}-${crypto.randomId()}`;
  }

  get isLive(): boolean {
    return this.state.video?.type === BeaconType.LIVE;
  }

  /** The payload for the current state. */
  get payload(): [BeaconRecord] | undefined {
    const { video, cid, startedAt, action, ctx } = this.state;
    if (!video?.id) return undefined;
    const record = { video: video.id, cid, startedAt, action, ctx };
    const progress = this.isLive ? undefined : video.watchProgress;
    return [{ ...record, progress, watchContext: getWatchContext(video) }];
  }

  get isValidPayload(): boolean {
    const { video, cid, startedAt, action } = this.state;
    if (!video?.id || !cid || !startedAt || !action) return false;
    return this.isLive || !((video.watchProgress ?? 0) < 0);
  }

  get canSendBeacon(): boolean {
    const { video, isSendingBeacon, lastBeaconSentAt, interval } = this.state;
    // The user may set the clock back.
    const isDue = Math.abs(Date.now() - lastBeaconSentAt) >= interval;
    return !this.isStopped && isDue && !isSendingBeacon && !!video;
  }

  /** Setting a video after a beacon was sent resets the interval; the watch session is kept. */
  set video(video: BeaconVideo) {
    if (this.state.lastBeaconSentAt !== 0) this.resetState();
    this.setState({ video, action: EBeaconAction[video.type] });
  }

  set progress(seconds: number) {
    const { video } = this.state;
    if (!video) return;
    if (!this.isLive) {
      this.setState({ video: { ...video, watchProgress: Math.floor(seconds) } });
    }
    this.send();
  }

  /** Set this after `video`, which may reset it. */
  set context(ctx: EBeaconContext) {
    this.setState({ ctx });
  }

  set updateConfig(config: Partial<BeaconConfig>) {
    this.config = { ...this.config, ...config };
    if (config.sessionID) this.setState({ cid: config.sessionID });
  }

  setSessionID(): void {
    this.setState(this.newSession);
  }

  resetState(): void {
    this.setState(DEFAULT_STATE);
  }

  setState(change: Partial<BeaconState>): void {
    this.state = { ...this.state, ...change };
  }

  start(): void {
    this.isStopped = false;
  }

  stop(shouldSendLast = false): void {
    if (shouldSendLast) void this.sendImmediate(true);
    this.isStopped = true;
  }

  send(): void {
    if (!this.canSendBeacon) return;
    this.setState({ isSendingBeacon: true });
    void this.sendImmediate();
  }

  /** Never rejects: failures go to `onError`, and the next position update retries. */
  readonly sendImmediate = async (isLast = false): Promise<void> => {
    const record = this.isValidPayload && this.payload?.[0];
    if (!record) return void this.handleBeaconError();
    this.setState({ lastBeaconSentAt: Date.now() });
    const body = [isLast ? { ...record, nature: 'last' as const } : record];
    // Asynchronous, so that a client that throws counts as one that rejects.
    const post = async () => this.http.post(this.config.url, body);
    await post()
      .then(
        response =>
          response ? this.handleBeaconResponse(response) : this.handleBeaconError({ status: 401 }),
        failure => this.handleBeaconError(failure),
      )
      .catch(() => {
        // `onError` itself failed, and there is nobody left to notify.
      });
  };

  handleBeaconResponse({ response, parsedData }: BeaconResponse): void {
    this.setState({ isSendingBeacon: false });
    if (!response.ok) return;
    const { heartbeatInterval } = (parsedData ?? {}) as { heartbeatInterval?: unknown };
    this.handleBeaconIntervalChange(Number(heartbeatInterval));
  }

  /** In seconds; intervals below 4 s are ignored. */
  handleBeaconIntervalChange(seconds?: number): void {
    const interval = (seconds ?? 0) * 1000;
    if (interval >= MIN_BEACON_INTERVAL) this.setState({ interval });
  }

  handleBeaconError(failure?: unknown): unknown {
    this.setState({ isSendingBeacon: false });
    return failure && this.config.onError(failure);
  }

  private get newSession(): Pick<BeaconState, 'cid' | 'startedAt'> {
    return { cid: this.config.sessionID ?? this.newCid, startedAt: Date.now() };
  }
}
