import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface Track {
  id: string;
  name: string;
  language?: string;
}

/** Subtitles are off when `subtitlesId` is undefined. */
export interface TrackChoice {
  audioId?: string;
  subtitlesId?: string;
}

export interface Tracks extends TrackChoice {
  audio: Track[];
  subtitles: Track[];
}

/** Seconds on the stream's timeline, which stays continuous while a live window slides. */
export interface StreamTime {
  position: number;
  /** The currently seekable range. */
  start: number;
  end: number;
  /** The position as Unix time in seconds, for streams that carry dates. */
  date?: number;
}

export interface StreamFailure {
  /** HTTP status of the failed response; undefined if there was no response. */
  status?: number;
  message: string;
  /** The position just after a missing segment. */
  resumeAt?: number;
}

export interface StreamRequest {
  url: string;
  /** The URL is a DASH manifest instead of an HLS playlist. */
  isDash?: boolean;
  /** For a live stream, Unix time in seconds; defaults to the live edge, also if beyond it. */
  startAt?: number;
  isLive: boolean;
  isPaused: boolean;
  isMuted: boolean;
  rate: number;
  /** Bits per second. */
  maxBitrate?: number;
  /** Sidecar subtitle files. */
  subtitles: { language: string; url: string }[];
  chooseTracks(tracks: Pick<Tracks, 'audio' | 'subtitles'>): TrackChoice;
  /** Lock screen metadata; nothing is shown if undefined. */
  nowPlaying?: { title?: string; artwork?: string };
  /** Leaving the app continues in picture in picture. */
  allowsPictureInPicture?: boolean;
  /** May play on an AirPlay screen. */
  allowsExternalPlayback?: boolean;
  keepsScreenOn?: boolean;
}

export type StreamState = 'playing' | 'paused' | 'waiting' | 'ended';

export interface StreamListener {
  /** The first frame is ready. */
  onReady(): void;
  onStateChange(state: StreamState): void;
  /** Fires several times a second during playback. */
  onTimeChange(time: StreamTime): void;
  onSeeked(): void;
  onTracksChange(tracks: Tracks): void;
  /** Only fires where the platform doesn't render subtitles itself. */
  onSubtitlesChange(lines: string[]): void;
  /** Loading failed and the buffer has run out. */
  onFailure(failure: StreamFailure): void;
  onPictureInPictureChange(isActive: boolean): void;
  onExternalPlaybackChange(isActive: boolean): void;
}

/** One stream that plays until it is closed. It emits no events after that. */
export interface OpenStream {
  play(): void;
  pause(): void;
  seek(position: number): void;
  setMuted(isMuted: boolean): void;
  setRate(rate: number): void;
  setMaxBitrate(maxBitrate?: number): void;
  chooseTracks(choice: TrackChoice): void;
  togglePictureInPicture(): void;
  close(): void;
}

export interface PlayerPlatform {
  canPlayDash: boolean;
  isPictureInPictureSupported(): boolean;
  /** Warms up the player ahead of the next stream. */
  prepare(): void;
  open(request: StreamRequest, listener: StreamListener): OpenStream;
  /** Renders a stream's video. */
  Surface: ComponentType<{ stream?: OpenStream; style?: StyleProp<ViewStyle> }>;
}
