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
  /** Absent where subtitles were switched off. */
  language?: string;
}

export interface PlaybackPosition {
  /** Seconds from the start of the stream. */
  currentPosition: number;
  /** Seconds; of a live stream, those of its window. */
  seekableDuration?: number;
  /** The position's own time in seconds since 1970, in streams that carry dates. */
  currentDate?: number;
  /** Goes whole into analytics. */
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

/** What the player tells with each event, by the name under which its handler is given. */
export interface PlayerEventRecords {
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

export type PlayerEventName = keyof PlayerEventRecords;

export type PlayerEventHandlers = {
  [Name in PlayerEventName]?: PlayerEventRecords[Name] extends undefined
    ? () => void
    : (record: PlayerEventRecords[Name]) => void;
};
