import { isContentLive } from '#/content/vocabulary';
import { VideoError, type VideoSessionView } from '../video/types';
import { hasStreamInfo } from '../video/VideoTransformers';

const RETRY_MS = 30_000;
/** How long to wait for an event without an end date to start. */
const LATEST_START_MS = 3 * 60 * 60_000;

const lacksStream = ({ error, video }: VideoSessionView): boolean =>
  error !== VideoError.NO_ACCESS && (error !== undefined || !hasStreamInfo(video));

/** Whether a live event should have started by now but has no stream yet. */
export function isStartAwaited(session: VideoSessionView | undefined): boolean {
  const { endDate, startDate = 0 } = session?.video ?? {};
  if (!session || !isContentLive(session.video) || !lacksStream(session)) return false;
  const now = Date.now();
  return startDate <= now && now < (endDate ?? startDate + LATEST_START_MS);
}

/** Polls a live event that starts later than scheduled until its stream is available. */
export class LateStartPoller {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private wasLive: boolean | undefined;

  constructor(private readonly reload: () => void) {}

  /** Call on every session change. */
  update(session: VideoSessionView | undefined): void {
    const isLive = session?.video.live;
    const hasBegun = isLive === true && this.wasLive === false;
    this.wasLive = isLive;
    const isIdle = session !== undefined && !session.isFetching;
    // With a start date left in the future, the countdown would return when the event ends.
    const isEarly = (session?.video.startDate ?? 0) > Date.now();
    if (isIdle && hasBegun && (isEarly || lacksStream(session))) {
      this.stop();
      this.reload();
    } else if (isIdle && isStartAwaited(session)) {
      this.timer ??= setTimeout(() => {
        this.timer = undefined;
        this.reload();
      }, RETRY_MS);
    } else {
      this.stop();
    }
  }

  stop(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
  }
}
