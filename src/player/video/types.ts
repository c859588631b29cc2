import type { ContentId, ContentItem, WatchContext } from '#/content/types';

/** Ad targeting data about the list that a video was opened from. */
export interface AdConfig {
  /** The screen or section. */
  iuLevelFour?: string;
  /** The row's title. */
  row?: string;
  /** The EPG category's title. */
  neighbourhood?: string;
}

/** Sources of the related videos that the player offers. */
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
  /** A `RelatedVideoSource` value; any other value means the live events. */
  type?: string;
}

/** The video that the user requested. Its fields are stored as the caller passed them. */
export interface CurrentVideo {
  id: number;
  type: string;
  sessionId: number;
  /** Time of the request, in epoch milliseconds. */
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
  /** The EPG programme to play on a channel. */
  programmeId?: ContentId;
  isTrailer?: boolean;
  isWatchFromStartMarkerEnabled?: boolean;
  matchId?: ContentId;
  stats?: unknown;
  selectedDownloadGroup?: ContentId;
  /** Plays the downloaded copy. */
  shouldPlayOffline?: boolean;
  /** Set if Android restarted the activity while this video was open: how it continues. */
  interrupted?: { startAt?: number; isMinimised: boolean; isPaused: boolean };
  /** Seconds; the player seeks there and then clears it. */
  seekPosition?: number | null;
}

/** One stream; a live event's response has additional fields. */
export interface StreamEntry {
  url?: string;
  subtitles?: { format?: string; url?: string; language: string }[];
  ads?: { provider?: string };
  countdownDuration?: string;
}

export interface StreamInfo {
  hls?: StreamEntry[];
  dash?: StreamEntry[];
  /** URLs of the chapter titles and thumbnails. */
  annotations?: { titles?: string; thumbnails?: string; json?: string; [field: string]: unknown };
  legacy?: { description?: string; duration?: number; eventId?: ContentId; statusCode?: unknown };
  ads?: unknown;
}

/** The API's names for streaming protocols. */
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

/** Response of the playback URL: lists of streams, or one per protocol for a live event. */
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

/** The API's content record for playback, merged with its streams. */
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
  /** "metadata" when the player switched to another video by itself. */
  requestSourceEventType?: string;
  /** A `VideoError`, or what the request threw. */
  error?: unknown;
}

/** The session, with all known data about its video merged in. */
export interface VideoSessionView extends Omit<VideoSession, 'video'> {
  video: Partial<SessionVideo>;
}

export interface VideoState {
  /** By session id; kept until the store is purged. */
  sessions: Record<string, VideoSession>;
  /** Undefined while no video is open. */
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
  /** Number of videos to request before and after this one. */
  size?: number;
  /** Milliseconds to wait before the first request; the session exists at once. */
  delayMs?: number;
}

export interface ReloadVideoSessionRequest extends PlaybackRequest {
  /** If false, the success action carries no new streams. */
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
