import type { RNBandwidthPolicyMode } from '#/base/state/settings/types';
import type { ContentItem } from '#/content/types';
import type { OpenStream, StreamTime, Tracks } from '#/platform/player/view/types';
import type { VideoResolvableSource } from '../config/types';
import type { PlayedVideo } from '../view/events';
import type { PlaybackErrorKind } from './problems';

export type PlayerPhase =
  /** Nothing is loaded. */
  'idle' | 'loading' | 'playing' | 'paused' | 'waiting' | 'ended' | 'failed';

export interface ChapterMark {
  /** Seconds. */
  position: number;
  text: string;
}

/** All that the controls draw. */
export interface PlayerState {
  phase: PlayerPhase;
  problem?: PlaybackErrorKind;
  /** When a video that isn't out yet will be, in milliseconds since 1970. */
  releasedAt?: number;
  source?: VideoResolvableSource;
  video?: PlayedVideo;
  stream?: OpenStream;
  time: StreamTime;
  /** The picture is still that of another place. */
  isSeeking: boolean;
  /** Where the picture began; the viewer may want to begin earlier. */
  startedAt: number;
  tracks: Tracks;
  subtitleLines: string[];
  rate: number;
  bandwidthMode?: RNBandwidthPolicyMode;
  isPictureInPicture: boolean;
  isExternal: boolean;
  chapters: ChapterMark[];
  /** Addresses of pictures. */
  thumbnails: ChapterMark[];
  preceding: ContentItem[];
  following: ContentItem[];
}

export const IDLE_STATE: PlayerState = {
  phase: 'idle',
  time: { position: 0, start: 0, end: 0 },
  isSeeking: false,
  startedAt: 0,
  tracks: { audio: [], subtitles: [] },
  subtitleLines: [],
  rate: 1,
  isPictureInPicture: false,
  isExternal: false,
  chapters: [],
  thumbnails: [],
  preceding: [],
  following: [],
};
