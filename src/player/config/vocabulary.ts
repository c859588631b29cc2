/** The words and figures that the player's screen, its host and the player itself share. */

type ValueOf<Table> = Table[keyof Table];

/** How the host shows the player. */
export const PlayerDisplayType = {
  FULLSCREEN: 'fullScreen',
  EMBEDDED: 'embedded',
  MINIPLAYER: 'miniPlayer',
  /** While the video plays on another device. */
  MINIBAR: 'miniBar',
  CLOSED: 'closed',
} as const;
export type PlayerDisplayType = ValueOf<typeof PlayerDisplayType>;

/** Where the mini player rests. */
export const Corners = {
  BOTTOM_LEFT: 'BOTTOM_LEFT',
  BOTTOM_RIGHT: 'BOTTOM_RIGHT',
  TOP_LEFT: 'TOP_LEFT',
  TOP_RIGHT: 'TOP_RIGHT',
} as const;
export type Corners = ValueOf<typeof Corners>;

/** A vertical part followed by a horizontal one is the name of a corner. */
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

/** Where the picture is seen, as analytics are told in place of the screen's orientation. */
export const VideoView = {
  AIRPLAY: 'airplay',
  ANDROID_PIP: 'androidPiP',
  CHROMECAST: 'chromecast',
  IOS_PIP: 'iosPiP',
  SHAREPLAY: 'shareplay',
} as const;
export type VideoView = ValueOf<typeof VideoView>;

/** What is only heard reports in words of its own. */
export const AudioEvents = { START: 'audio.start', HEARTBEAT: 'audio.heartbeat' } as const;

/** How often positions are handled, and the step in which watch time is counted. */
export const VIDEO_PROGRESS_INTERVAL_SEC = 6;
/** Whoever stops this close to the end starts from the beginning the next time; seconds. */
export const PROGRESS_RESET_MARGIN = 10;
/** A moment no older than this is the live edge. */
export const LIVE_EDGE_MS = 30_000;
