import type { RNBandwidthPolicyMode } from '#/base/state/settings/types';
import type { ContentItem } from '#/content/types';
import type { CastReceiver } from '#/platform/cast/types';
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

/** The state that the controls render. */
export interface PlayerState {
  phase: PlayerPhase;
  problem?: PlaybackErrorKind;
  /** Release time of an unreleased video, as Unix time in milliseconds. */
  releasedAt?: number;
  source?: VideoResolvableSource;
  video?: PlayedVideo;
  posterUrl?: string;
  stream?: OpenStream;
  /** While set, videos play on this cast device. */
  receiver?: CastReceiver;
  time: StreamTime;
  /** The displayed frame is still from before the seek. */
  isSeeking: boolean;
  /** The position where playback started, for "watch from start". */
  startedAt: number;
  tracks: Tracks;
  subtitleLines: string[];
  rate: number;
  bandwidthMode?: RNBandwidthPolicyMode;
  isPictureInPicture: boolean;
  isExternal: boolean;
  chapters: ChapterMark[];
  /** `text` holds the image URL. */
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
