/** Constants shared by the player screen, its host and the player. */

import type { ValueOf } from '#/lib/tables';

/** How the host shows the player. */
export const PlayerDisplayType = {
  FULLSCREEN: 'fullScreen',
  EMBEDDED: 'embedded',
  MINIPLAYER: 'miniPlayer',
  /** While casting to another device. */
  MINIBAR: 'miniBar',
  CLOSED: 'closed',
} as const;
export type PlayerDisplayType = ValueOf<typeof PlayerDisplayType>;

/** Where the mini player docks. */
export const Corners = {
  BOTTOM_LEFT: 'BOTTOM_LEFT',
  BOTTOM_RIGHT: 'BOTTOM_RIGHT',
  TOP_LEFT: 'TOP_LEFT',
  TOP_RIGHT: 'TOP_RIGHT',
} as const;
export type Corners = ValueOf<typeof Corners>;

/** A vertical and a horizontal part concatenate to a corner name. */
export const ScreenParts = {
  BOTTOM: 'BOTTOM_',
  LEFT: 'LEFT',
  RIGHT: 'RIGHT',
  TOP: 'TOP_',
} as const;
export type ScreenParts = ValueOf<typeof ScreenParts>;

export const GestureTypes = {
  SWIPE_UP: 'SWIPE_UP',
  SWIPE_DOWN: 'SWIPE_DOWN',
  SWIPE_LEFT: 'SWIPE_LEFT',
  SWIPE_RIGHT: 'SWIPE_RIGHT',
  PAN_UP: 'PAN_UP',
  PAN_DOWN: 'PAN_DOWN',
  PAN_LEFT: 'PAN_LEFT',
  PAN_RIGHT: 'PAN_RIGHT',
  TAP: 'TAP',
} as const;
export type GestureTypes = ValueOf<typeof GestureTypes>;

/** Where the video is displayed; sent to analytics instead of the screen orientation. */
export const VideoView = {
  AIRPLAY: 'airplay',
  ANDROID_PIP: 'androidPiP',
  CHROMECAST: 'chromecast',
  IOS_PIP: 'iosPiP',
  SHAREPLAY: 'shareplay',
} as const;
export type VideoView = ValueOf<typeof VideoView>;

/** Audio-only content has its own analytics events. */
export const AudioEvents = { START: 'audio.start', HEARTBEAT: 'audio.heartbeat' } as const;

/** Throttle interval for position updates, and the unit in which watch time is counted. */
export const VIDEO_PROGRESS_INTERVAL_SEC = 6;
/** Stopping within this many seconds of the end resets the resume position. */
export const PROGRESS_RESET_MARGIN = 10;
/** A time no older than this counts as the live edge. */
export const LIVE_EDGE_MS = 30_000;
/**
 * How long work that nobody sees yet leaves the network and the JS thread to a starting stream.
 * Shorter than the player's slide-in.
 */
export const STREAM_HEAD_START_MS = 150;
