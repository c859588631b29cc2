import type { ContentId, ContentItem, WatchContext } from '#/content/types';

/** What advertisements are told of the list from which a video was opened. */
export interface AdConfig {
  /** The screen or section. */
  iuLevelFour?: string;
  /** The row's title. */
  row?: string;
  /** The guide category's title. */
  neighbourhood?: string;
}

/** Where the player finds the videos that it offers beside the one that plays. */
export const RelatedVideoSource = {
  BUCKET: 'BUCKET',
  PLAYLIST: 'PLAYLIST',
  SEASON: 'SEASON',
  ATHLETE: 'ATHLETE',
  EPG: 'EPG',
  WATCHLIST: 'WATCHLIST',
} as const;
export type RelatedVideoSource = (typeof RelatedVideoSource)[keyof typeof RelatedVideoSource];

export interface RelatedVideoPayload {
  id?: ContentId;
  /** A `RelatedVideoSource` value; any other stands for the live events. */
  type?: string;
}

/** What the user asked to play. Its members stay as the opener gave them. */
export interface CurrentVideo {
  id: number;
  type: string;
  sessionId: number;
  /** When it was asked for, in milliseconds since the epoch. */
  time: number;
  resumePosition?: number;
  watchProgress?: number;
  playlistId?: ContentId;
  seasonId?: ContentId;
  watchlistId?: ContentId;
  watchlistOwnerId?: ContentId;
  relatedVideoPayload?: RelatedVideoPayload;
  contentContext?: WatchContext[];
  adConfig?: AdConfig;
  /** The guide programme to play on a channel. */
  programmeId?: ContentId;
  isTrailer?: boolean;
  isWatchFromStartMarkerEnabled?: boolean;
  matchId?: ContentId;
  stats?: unknown;
  selectedDownloadGroup?: unknown;
  /** Plays the downloaded copy. */
  shouldPlayOffline?: boolean;
  /** Seconds; the player goes there and then clears it. */
  seekPosition?: number | null;
}

/** One stream; an answer for a live event brings fields of its own. */
export interface StreamEntry {
  url?: string;
  subtitles?: { format?: string; url?: string; language: string }[];
  ads?: { provider?: string };
  countdownDuration?: string;
}

export interface StreamInfo {
  hls?: StreamEntry[];
  dash?: StreamEntry[];
  /** Addresses of the chapters and their pictures. */
  annotations?: { titles?: string; thumbnails?: string; json?: string; [field: string]: unknown };
  legacy?: { description?: string; duration?: number; eventId?: ContentId; statusCode?: unknown };
  ads?: unknown;
}

/** How the web service names the ways in which a stream is sent. */
export const StreamProtocol = { HLS: 'HLS', DASH: 'DASH' } as const;

/** One stream as the manifest lists it. */
export interface ManifestStream {
  protocol?: string;
  url?: string;
  subtitles?: { format?: string; url?: string; language?: string; lang?: string }[];
  adUnits?: { providerType?: string }[];
}

/** A content record together with its streams. */
export type Manifest = ContentItem & {
  streams?: ManifestStream[] | null;
  annotations?: StreamInfo['annotations'];
};

/** What the address of a playback answers: lists of streams, or for a live event one of each kind. */
export interface PlaybackResponse {
  hls?: StreamEntry[] | StreamEntry;
  dash?: StreamEntry[] | StreamEntry;
  hlsUrl?: string;
  dashUrl?: string;
  ads?: unknown;
  description?: string;
  duration?: number;
  eventId?: ContentId;
  statusCode?: unknown;
  tracks?: { chaptersUrl?: string; thumbnailsUrl?: string };
  annotations?: StreamInfo['annotations'];
}

export interface Chapter {
  /** Whole seconds from the start. */
  position: number;
  name: string;
  thumbnail: string | null;
}

/** The record that the web service gives for playback, laid over by its streams. */
export type SessionVideo = ContentItem &
  StreamInfo & { premiereStartDate?: number; adsConfiguration?: { adUnits?: unknown[] } };

/** The session fails with one of these, or with whatever a request threw. */
export const VideoError = { NO_ACCESS: 0, NO_HLS_URL: 1 } as const;
export type VideoError = (typeof VideoError)[keyof typeof VideoError];

interface SessionIdentifier {
  sessionId: number;
  videoId: ContentId;
  videoType: string;
  playlistId?: ContentId;
  seasonId?: ContentId;
}

/** One playback. */
export interface VideoSession {
  identifier: SessionIdentifier;
  isFetching: boolean;
  video?: SessionVideo;
  streamInfo?: StreamInfo;
  annotations?: Chapter[];
  resumePosition?: number;
  adConfig?: AdConfig;
  /** "metadata" when the player moved to another video by itself. */
  requestSourceEventType?: string;
  /** A `VideoError`, or what the request threw. */
  error?: unknown;
}

/** The session with all that is known of its video. */
export interface VideoSessionView extends Omit<VideoSession, 'video'> {
  video: Partial<SessionVideo>;
}

export interface VideoState {
  /** By session id; they stay until the store is purged. */
  sessions: Record<string, VideoSession>;
  /** Absent while nothing is open. */
  currentVideo?: CurrentVideo;
  /** Languages last picked in the player. */
  audioTrackLanguage?: string;
  subtitleTrackLanguage?: string;
}

export const IncludePlaybackDetailsType = { NONE: 'NONE', URL: 'URL', ALL: 'ALL' } as const;
export type IncludePlaybackDetailsType =
  (typeof IncludePlaybackDetailsType)[keyof typeof IncludePlaybackDetailsType];

export interface MediaCapabilities {
  mediaCapabilities: { audioCodecs: string[]; videoCodecs: string[]; protocols: string[] }[];
}

export interface PlaybackRequest {
  sessionId: number;
  apiVersion?: string;
  mediaCapabilities?: MediaCapabilities;
  includePlaybackDetails?: IncludePlaybackDetailsType;
}

export interface VideoSessionRequest extends PlaybackRequest, SessionIdentifier {
  watchlistId?: ContentId;
  watchlistOwnerId?: ContentId;
  resumePosition?: number;
  adConfig?: AdConfig;
  requestSourceEventType?: string;
  shouldFetchUpNext?: boolean;
  /** How many videos before and after this one are asked for. */
  size?: number;
}

export interface ReloadVideoSessionRequest extends PlaybackRequest {
  /** False: the success brings no new streams. */
  shouldUpdateSource?: boolean;
}

export interface VideoSessionSuccess
  extends Pick<
    VideoSession,
    'streamInfo' | 'annotations' | 'resumePosition' | 'adConfig' | 'requestSourceEventType'
  > {
  sessionId: number;
  video: SessionVideo;
  playlistId?: ContentId;
  seasonId?: ContentId;
}

export type ReloadVideoSessionSuccess = Pick<
  VideoSessionSuccess,
  'sessionId' | 'video' | 'streamInfo' | 'annotations'
>;

export interface VideoSessionFailure {
  sessionId: number;
  error: unknown;
}
