import type { ContentId } from '#/content/types';
import type { PlayerDisplayType } from '../config/vocabulary';
import type { AdConfig, RelatedVideoPayload } from '../video/types';

/** The content that the host passes to the screen to play. */
export interface EventInfo {
  id?: ContentId;
  type?: string;
  playlistId?: ContentId;
  seasonId?: ContentId;
  /** Seconds; epoch milliseconds for a live event. */
  resumePosition?: number;
  /** Seconds. */
  watchProgress?: number;
  watchlistId?: ContentId;
  watchlistOwnerId?: ContentId;
  /** Plays the downloaded copy. */
  shouldPlayOffline?: boolean;
  /** Match statistics. */
  stats?: unknown;
}

export interface VideoProps {
  componentId: string;
  /** Identifies the playback; changing it starts a new one. */
  sessionId?: number;
  eventInfo?: EventInfo;
  displayType?: PlayerDisplayType;
  /** Requests another layout; `isDelayed` waits for a rotation to finish first. */
  onPlayerDisplayTypeChanged?: (displayType: PlayerDisplayType, isDelayed?: boolean) => void;
  onCastingChange?: (isCasting: boolean) => void;
  /** Called on every update: whether a message replaces the player. */
  onMessageChange?: (isShown: boolean) => void;
  adConfig?: AdConfig;
  /** The list from which the video was opened. */
  relatedVideoPayload?: RelatedVideoPayload;
  matchId?: ContentId;
  selectedDownloadGroup?: ContentId;
  isTrailer?: boolean;
  /** The player supports only full screen. */
  fullScreenOnly?: boolean;
  /** The mini player is being dragged, so the controls are hidden. */
  isDisplayNaked?: boolean;
  /** The player is embedded in a page. */
  embed?: boolean;
  /** Overrides the video's thumbnail. */
  thumbnailUrl?: string;
  isBackButtonEnabled?: boolean;
  isSettingsButtonEnabled?: boolean;
  /** Shows the details panel under the player; defaults to true. */
  withVideoDetails?: boolean;
}
