import { createThrottle, type Throttle } from '#/lib/createThrottle';
import { VIDEO_PROGRESS_INTERVAL_SEC } from '../config/vocabulary';
import type { PlaybackPosition, PlayedVideo } from '../view/events';
import { WatchTime } from './WatchTime';

/** What the screen keeps of one playback, until the player closes or gets another one. */
export class PlaybackProgress {
  readonly watchTime = new WatchTime();
  /** The playback's own, so that no late event of its video touches the next one. */
  readonly positionEvents: Throttle<PlaybackPosition>;
  /** The last position in seconds, with its video: the session may still describe another one. */
  position: { videoId: string; seconds: number } | undefined;
  /** The player reported the end of the video. */
  hasEnded = false;
  /** The event is over, and one of its videos was opened in its place. */
  isReplaced = false;
  /** Where the video begins, in seconds; absent for its own start or the live edge. */
  startAt: number | undefined;

  constructor(
    readonly sessionId: number,
    /** What the player plays by its own report. */
    public played: PlayedVideo,
    onPosition: (event: PlaybackPosition) => void,
  ) {
    this.positionEvents = createThrottle(onPosition, VIDEO_PROGRESS_INTERVAL_SEC * 1000);
  }

  /** The player goes on with another video, from its start. */
  moveTo(video: PlayedVideo): void {
    this.played = video;
    this.startAt = undefined;
  }
}
