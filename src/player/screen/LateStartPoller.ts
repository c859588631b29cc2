import { AccessTypes, isContentLive } from '#/content/vocabulary';
import { VideoError, type VideoSessionView } from '../video/types';
import { hasStreamInfo } from '../video/VideoTransformers';

const RETRY_MS = 30_000;
/** Maximum extra delay of each request. */
const SPREAD_MS = 10_000;
/** How long to wait for an event without an end date to start. */
const LATEST_START_MS = 3 * 60 * 60_000;

const lacksStream = ({ error, video }: VideoSessionView): boolean =>
  error !== VideoError.NO_ACCESS && (error !== undefined || !hasStreamInfo(video));

/** Whether a live event or a premiere is on air. */
const isOnAir = ({ video }: VideoSessionView): boolean | undefined =>
  video.isPremiereVodCurrentlyLive ?? video.live;

/** Whether a live event or a premiere should have started by now but has no stream yet. */
export function isStartAwaited(session: VideoSessionView | undefined): boolean {
  if (!session || !lacksStream(session)) return false;
  const { accessLevel, endDate, isPremiereVodCurrentlyLive, startDate = 0 } = session.video;
  if (isPremiereVodCurrentlyLive) return accessLevel === AccessTypes.GRANTED;
  if (!isContentLive(session.video)) return false;
  const now = Date.now();
  return startDate <= now && now < (endDate ?? startDate + LATEST_START_MS);
}

/**
 * Reloads a live event or premiere that the viewer waits for when it begins, and polls one that
 * starts late. All countdowns end in the same second, and all live messages arrive in one, so each
 * viewer's requests follow a few seconds later.
 */
export class LateStartPoller {
  private timer: ReturnType<typeof setTimeout> | undefined;
  /** The timer is for the start, not for the next poll. */
  private isStartDue = false;
  /** The session whose event wasn't on air when it was last loaded. */
  private waitingSession: number | undefined;

  constructor(
    private readonly reload: () => void,
    /** Renders the screen again, for an event that needs no reload. */
    private readonly show: () => void,
  ) {}

  /** Whether the event has begun but isn't loaded yet, so that the countdown stays. */
  isStarting(session: VideoSessionView | undefined): boolean {
    if (!session || session.isFetching) return false;
    const isWaiting = session.identifier.sessionId === this.waitingSession;
    return isWaiting && (this.isStartDue || isOnAir(session) === true);
  }

  /** Call on every session change. */
  update(session: VideoSessionView | undefined): void {
    const isIdle = session !== undefined && !session.isFetching;
    if (isIdle && this.isStarting(session)) {
      // With a start date left in the future, the countdown would return when the event ends.
      const isEarly = (session.video.startDate ?? 0) > Date.now();
      this.startSoon(Date.now(), isEarly || lacksStream(session) ? this.reload : this.show);
    } else if (isIdle && isStartAwaited(session)) {
      this.timer ??= setTimeout(this.start, RETRY_MS + Math.random() * SPREAD_MS);
    } else if (!this.isStartDue || (isIdle && isOnAir(session))) {
      this.stop();
    }
    if (isIdle && isOnAir(session) === false) this.waitingSession = session.identifier.sessionId;
  }

  /** `since` is when the event began for everyone: a phone that wakes up later needn't wait. */
  startSoon(since = Date.now(), load = this.reload): void {
    if (this.isStartDue) return;
    clearTimeout(this.timer);
    this.isStartDue = true;
    const delay = since + Math.random() * SPREAD_MS - Date.now();
    this.timer = setTimeout(() => this.start(load), Math.max(delay, 0));
  }

  readonly start = (load = this.reload): void => {
    this.stop();
    load();
  };

  stop(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    this.isStartDue = false;
    this.waitingSession = undefined;
  }
}
