import type { RNBandwidthPolicyMode } from '#/base/state/settings/types';
import type { SmartSubtitles } from '../config/types';
import type {
  RNHttpErrorReason,
  RNPlayerState,
  RNPlaylistViewState,
  RNSeekEventType,
} from './vocabulary';

interface TrackRecord {
  name?: string;
  /** Undefined when subtitles were turned off. */
  language?: string;
}

export interface PlaybackPosition {
  /** Seconds from the start of the stream. */
  currentPosition: number;
  /** Seconds; for a live stream, the length of its seekable window. */
  seekableDuration?: number;
  /** Wall-clock time of the position in epoch seconds, for streams that carry dates. */
  currentDate?: number;
  /** Passed to analytics unmodified. */
  viewingContext: Record<string, unknown>;
}

export interface PlayedVideo {
  id: string;
  isLive: boolean;
  title?: string;
}

interface PlaybackError {
  code?: string | number;
  message?: string;
}

/** The payload of each player event, keyed by handler name. */
export interface PlayerEventPayloads {
  onSmartSubtitlesPreferenceChangedEvent: { preferredSmartSubtitles?: SmartSubtitles[] };
  onSubtitleTrackChangedEvent: TrackRecord;
  onAudioTrackChangedEvent: TrackRecord;
  onSubtitleTrackSelectedEvent: TrackRecord;
  onAudioTrackSelectedEvent: TrackRecord;
  onSeekTriggeredEvent: { seekEventType: RNSeekEventType };
  /** Seconds. */
  onSeekEndedEvent: { seekStartAt: number; seekEndAt: number };
  onPlaybackRateChangedEvent: { playbackRate: number };
  onPlaybackPositionChangedEvent: PlaybackPosition;
  onPlayerStateChangedEvent: { state: RNPlayerState };
  onBandwidthPolicyModeChangedEvent: { bandwidthPolicyMode: RNBandwidthPolicyMode };
  onPlaybackErrorEvent: PlaybackError;
  onHttpErrorEvent: PlaybackError & { reason?: RNHttpErrorReason };
  onBeaconErrorEvent: PlaybackError;
  onSkipMarkerButtonTappedEvent: { type?: string };
  onFullScreenButtonTappedEvent: object;
  onVideoChangedEvent: PlayedVideo;
  /** The user chose a video of the list that needs more than the current access. */
  onLockedVideoSelectedEvent: Pick<PlayedVideo, 'id'>;
  onCastStatusChangedEvent: { isCasting: boolean; isReconnect: boolean };
  onPlaylistViewStatedChangedEvent: { playlistEventType: RNPlaylistViewState };
  onAdBreakStartedEvent: undefined;
  onAdStartedEvent: undefined;
  onAdPausedEvent: undefined;
  onAdResumedEvent: undefined;
  onAdEndedEvent: undefined;
  onAdBreakEndedEvent: undefined;
  onAdLearnMoreTappedEvent: undefined;
  onCloseButtonTapEvent: undefined;
  onShareButtonTappedEvent: undefined;
  onFavouriteButtonTappedEvent: undefined;
  onStatsButtonTappedEvent: undefined;
  onEpgButtonTappedEvent: undefined;
  onAnnotationsButtonTappedEvent: undefined;
  onWatchlistButtonTappedEvent: undefined;
  onCastButtonTappedEvent: undefined;
  onSettingButtonTappedEvent: undefined;
  onEnterPipEvent: undefined;
  onExitPipEvent: undefined;
}

export type PlayerEventName = keyof PlayerEventPayloads;

export type PlayerEventHandlers = {
  [Name in PlayerEventName]?: PlayerEventPayloads[Name] extends undefined
    ? () => void
    : (record: PlayerEventPayloads[Name]) => void;
};
