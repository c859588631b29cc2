import { createThrottle, type Throttle } from '#/lib/createThrottle';
import { VIDEO_PROGRESS_INTERVAL_SEC } from '../config/vocabulary';
import type { PlaybackPosition, PlayedVideo } from '../view/events';
import { RNPlayerState } from '../view/vocabulary';
import { WatchTime } from './WatchTime';

/** Per-playback state, kept until the player closes or starts another playback. */
export class PlaybackProgress {
  readonly watchTime = new WatchTime();
  /** One per playback, so that a late event from this video can't affect the next one. */
  readonly positionEvents: Throttle<PlaybackPosition>;
  /**
   * The last position in seconds, with its video id: the session may still describe another video.
   */
  position: { videoId: string; seconds: number } | undefined;
  /** The player has the video's stream, whatever the session's own requests return. */
  hasStream = false;
  /** The player reported the end of the video. */
  hasEnded = false;
  /** The user or the system paused it, or it is over. It then stays paused when it is loaded again. */
  isPaused = false;
  /** The event has ended and one of its videos was opened instead. */
  isReplaced = false;
  /**
   * Start position in seconds, or a live event's playhead as Unix time; undefined for the default start
   * or the live edge.
   */
  startAt: number | undefined;

  constructor(
    readonly sessionId: number,
    /** The video that the player reports as playing. */
    public played: PlayedVideo,
    onPosition: (event: PlaybackPosition) => void,
  ) {
    this.positionEvents = createThrottle(onPosition, VIDEO_PROGRESS_INTERVAL_SEC * 1000);
  }

  setState(state: RNPlayerState): void {
    if (state === RNPlayerState.LOADING) {
      this.hasEnded = false;
      this.watchTime.startVideo();
    }
    if (state === RNPlayerState.LOADED) this.hasStream = true;
    if (state === RNPlayerState.PLAYING) this.isPaused = false;
    if (state === RNPlayerState.PAUSED) this.isPaused = true;
    if (state !== RNPlayerState.ENDED) return;
    this.hasEnded = true;
    // A live stream that has ended may continue.
    this.isPaused = !this.played.isLive;
  }

  /** The player switched to another video, from its start. */
  moveTo(video: PlayedVideo): void {
    this.played = video;
    this.startAt = undefined;
    this.hasStream = false;
    this.isPaused = false;
  }
}
