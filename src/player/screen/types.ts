import type { ContentId } from '#/content/types';
import type { PlayerDisplayType } from '../config/vocabulary';
import type { AdConfig, RelatedVideoPayload } from '../video/types';

/** What the host asks the screen to play. */
export interface EventInfo {
  id?: ContentId;
  type?: string;
  playlistId?: ContentId;
  seasonId?: ContentId;
  /** Seconds; of a live event, milliseconds since 1970. */
  resumePosition?: number;
  /** Seconds. */
  watchProgress?: number;
  watchlistId?: ContentId;
  watchlistOwnerId?: ContentId;
  /** Plays the downloaded copy. */
  shouldPlayOffline?: boolean;
  /** A match. */
  stats?: unknown;
}

/** What the screen is given by whoever shows it. */
export interface VideoProps {
  componentId: string;
  /** The playback; another one begins when it changes. */
  sessionId?: number;
  eventInfo?: EventInfo;
  displayType?: PlayerDisplayType;
  /** Asks for another layout; `isDelayed` lets a device that turns come to rest first. */
  onPlayerDisplayTypeChanged?: (displayType: PlayerDisplayType, isDelayed?: boolean) => void;
  onCastingChange?: (isCasting: boolean) => void;
  adConfig?: AdConfig;
  /** The list from which the video was opened. */
  relatedVideoPayload?: RelatedVideoPayload;
  matchId?: ContentId;
  selectedDownloadGroup?: unknown;
  isTrailer?: boolean;
  /** The player has no other layout. */
  fullScreenOnly?: boolean;
  /** The mini player is being dragged: the picture shows without controls. */
  isDisplayNaked?: boolean;
  /** The player is part of a page. */
  embed?: boolean;
  /** In place of the video's own picture. */
  thumbnailUrl?: string;
  isBackButtonEnabled?: boolean;
  isSettingsButtonEnabled?: boolean;
  /** Shows the panel under the player; true when absent. */
  withVideoDetails?: boolean;
}
