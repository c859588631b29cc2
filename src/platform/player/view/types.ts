import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface Track {
  id: string;
  name: string;
  language?: string;
}

/** Without an id in `subtitlesId` none are shown. */
export interface TrackChoice {
  audioId?: string;
  subtitlesId?: string;
}

export interface Tracks extends TrackChoice {
  audio: Track[];
  subtitles: Track[];
}

/** Seconds on the stream's own time line, which goes on evenly also while a live window moves. */
export interface StreamTime {
  position: number;
  /** What can be reached now. */
  start: number;
  end: number;
  /** The position's own time in seconds since 1970, in streams that carry dates. */
  date?: number;
}

export interface StreamFailure {
  /** Of the answer that was no use; absent where none came. */
  status?: number;
  message: string;
  /** Behind a piece that can't be had. */
  resumeAt?: number;
}

export interface StreamRequest {
  url: string;
  /** Of a live stream, seconds since 1970; its edge when absent. */
  startAt?: number;
  isLive: boolean;
  isPaused: boolean;
  isMuted: boolean;
  rate: number;
  /** Bits per second. */
  maxBitrate?: number;
  /** Subtitle files that lie beside the stream. */
  subtitles: { language: string; url: string }[];
  chooseTracks(tracks: Pick<Tracks, 'audio' | 'subtitles'>): TrackChoice;
  /** What the lock screen shows; nothing when absent. */
  nowPlaying?: { title?: string; artwork?: string };
}

export type StreamState = 'playing' | 'paused' | 'waiting' | 'ended';

export interface StreamListener {
  /** The first picture can be shown. */
  onReady(): void;
  onStateChange(state: StreamState): void;
  /** Several times a second while it plays. */
  onTimeChange(time: StreamTime): void;
  onSeeked(): void;
  onTracksChange(tracks: Tracks): void;
  /** Only where the platform doesn't draw subtitles itself. */
  onSubtitlesChange(lines: string[]): void;
  /** What was loaded has been played, and nothing more comes. */
  onFailure(failure: StreamFailure): void;
  onPictureInPictureChange(isActive: boolean): void;
  onExternalPlaybackChange(isActive: boolean): void;
}

/** One stream that plays until it is closed. It says nothing after that. */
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
  /** False where the quality follows the line alone. */
  canLimitQuality: boolean;
  isPictureInPictureSupported(): boolean;
  /** Loads what playing takes, for a stream whose address is being asked for. */
  prepare(): void;
  open(request: StreamRequest, listener: StreamListener): OpenStream;
  /** Where the picture of a stream is seen. */
  Picture: ComponentType<{ stream?: OpenStream; style?: StyleProp<ViewStyle> }>;
  /** Chooses another screen for the picture; only iPhones have one. */
  AirPlayButton?: ComponentType<{ tint: string; style?: StyleProp<ViewStyle> }>;
}
