import type { PluginRecord } from '#/plugins/types';
import type { ComputedRelease } from './releases';
import type { WatchContextType } from './vocabulary';

export type ContentId = number | string;

/** An item's type and id joined by a dot, e.g. VOD.1234. */
export type ContentKey = string;

/** Cursor pagination, shared by all paginated lists. */
export interface Paging {
  /** Cursor for requesting the next page; null before the first page. */
  lastSeen: string | number | null;
  moreDataAvailable: boolean;
  /** Only set when converted from page-number pagination. */
  page?: number;
}

/** One collection in which a video was watched; the fields depend on the type. */
export interface WatchContext {
  type: WatchContextType;
  id: ContentId;
  episodeNumber?: number;
  seasonNumber?: number;
  seriesTitle?: string;
  playlistTitle?: string;
  vodOrder?: number;
}

export interface EpisodeInformation {
  episodeNumber?: number;
  season?: ContentId;
  seasonNumber?: number;
  seasonTitle?: string;
  seriesInformation?: { id?: ContentId; title?: string };
}

/** An EPG programme; times are milliseconds since the epoch. */
export interface ProgrammeItem {
  id: ContentId;
  startDate: number;
  endDate: number;
  live?: boolean;
  /** Milliseconds. */
  duration?: number;
  /** The display title. */
  episode?: string;
  programme?: string;
  genre?: string;
  description?: string;
  thumbnailUrl?: string;
  contentRating?: { rating?: string };
  /** The recording of the programme. */
  vodId?: ContentId | null;
  /** Fills a gap in the EPG. */
  placeholder?: boolean;
}

/** A programme as returned by the API. */
export interface ServiceProgramme
  extends Omit<ProgrammeItem, 'id' | 'startDate' | 'endDate' | 'live'> {
  id?: ContentId | null;
  startDate: string | number;
  endDate: string | number;
  live?: string | boolean;
}

/** The EPG data of a live event. */
export interface ProgrammingInfo {
  channelId?: ContentId | null;
  channelLogoUrl?: string;
  channelName?: string;
  /** From the API, until a live message replaces it. */
  currentProgramme?: ServiceProgramme | null;
  nextProgramme?: ServiceProgramme | null;
  programmes?: ProgrammeItem[];
  /** Start time of the earliest loaded programme. */
  programmesLoadedFrom?: number;
}

/** Marks an item as being in one of the user's watchlists. */
export interface WatchlistEntry {
  watchlistExternalId: ContentId;
  systemDefinedType?: string;
  name?: string;
}

export interface SubEvent {
  id?: ContentId;
  title?: string;
  details?: {
    type?: string;
    participants?: {
      fighterId?: ContentId;
      name?: string;
      description?: string;
      thumbnailUrl?: string;
    }[];
  };
}

export interface SocialSharingDetail {
  universalLink?: string;
  trackingConfiguration?: unknown;
}

/**
 * A content item of any type. The store keeps every field from the API; only those that the app
 * reads are declared here.
 */
export interface ContentItem {
  id: ContentId;
  /** An `EContentType` value, or an unknown string. */
  type: string;
  title?: string;
  description?: string;
  longDescription?: string;
  thumbnailUrl?: string;
  posterUrl?: string;
  coverUrl?: string;
  smallCoverUrl?: string;
  titleUrl?: string;
  titleImageUrl?: string;
  accessLevel?: string;
  favourite?: boolean;
  watchlists?: WatchlistEntry[];
  availablePurchases?: unknown[];
  /** The search index's name for `seasonCount`. */
  seasonsCount?: number;
  stats?: unknown;
  plugins?: PluginRecord[];
  socialSharingDetail?: SocialSharingDetail;

  // Videos
  /** Seconds. */
  duration?: number;
  /** Seconds. */
  watchProgress?: number;
  watchedAt?: number;
  watchStatus?: string;
  watchPercent?: number;
  contentContext?: WatchContext[];
  /** Id of the next video; set on items built from watch progress. */
  next?: ContentId;
  episodeInformation?: EpisodeInformation;
  publishedDate?: string | number;
  computedReleases?: ComputedRelease[];
  premiereRelease?: ComputedRelease;
  upcomingReleases?: { computedReleases?: ComputedRelease[] }[];
  contentDownload?: { permission?: string };
  isDownloadable?: boolean;
  isPremiereVod?: boolean;
  isPremiereVodCurrentlyLive?: boolean;
  fetchedAt?: number;
  onlinePlayback?: string;
  offlinePlaybackLanguages?: string[];
  maxHeight?: number;
  audioOnly?: boolean;

  // Live events
  live?: boolean;
  startDate?: number;
  endDate?: number;
  programmingInfo?: ProgrammingInfo;
  favouriteChannel?: boolean;
  localBroadcasters?: { name?: string; website?: string; logo?: string }[];
  subEvents?: SubEvent[];
  /** Id of an external EPG. */
  epgId?: ContentId;
  displayLiveBadge?: string;

  // EPG channels
  channelId?: ContentId;
  categoryId?: ContentId;
  liveEventId?: ContentId;
  eventId?: ContentId;
  programmes?: ProgrammeItem[];
  name?: string;
  logoUrl?: string;
  secondaryLogoUrl?: string;

  // Collections and section links
  playlistType?: string;
  vodCount?: number;
  videosCount?: number;
  seasonCount?: number;
  episodeCount?: number;
  series?: { seriesId?: ContentId; title?: string };
  sectionName?: string;

  // News items
  feedName?: string;
  pubDate?: string | number;
}

export interface RowBackground {
  imageUrl?: string;
  gradientTop?: boolean;
  gradientRight?: boolean;
  gradientLeft?: boolean;
  gradientBottom?: boolean;
}

/** Row display settings from the API. */
export interface RowTypeData {
  title?: string;
  description?: string;
  primaryCta?: unknown;
  secondaryCta?: unknown;
  rowType?: string;
  rowCount?: number;
  hideMetadata?: boolean;
  metadataDisplayMode?: string;
  videoDurationDisplayMode?: string;
  playlistImageType?: string;
  displayPosters?: boolean;
  showItemPosition?: string;
  textAlignment?: string;
  background?: RowBackground;
}

export interface GuideCategory {
  categoryId: ContentId;
  title?: string;
  iconUrl?: string;
}

interface Bucket {
  exid?: ContentId | null;
  name?: string;
  section?: string;
  paging?: Paging;
  rowTypeData?: RowTypeData;
  backgroundVideoState?: string;
  categories?: GuideCategory[];
  maxProgrammeWindow?: number;
  maxProgrammeWindowSecs?: number;

  // Rows that hold the videos of a playlist
  id?: ContentId;
  title?: string;
  description?: string;
  coverUrl?: string;
  smallCoverUrl?: string;
  metaFields?: Record<string, unknown>;
  tags?: unknown[];
  socialSharingDetail?: SocialSharingDetail;
  videosCount?: number;
  vodCount?: number;
}

/** A row as returned by the API, with nested items. */
export interface ServiceBucket extends Bucket {
  bucketId?: ContentId | null;
  /** An `OriginalBucketType` value. */
  type: string;
  contentList?: ContentItem[] | null;
}

interface StoredBucket extends Bucket {
  bucketId: string;
  /** A `BucketType` value, or an unknown string. */
  type: string;
  /** The type as returned by the API. */
  originalType?: string;
  fetchedAt?: number;
  isFetching?: boolean;
  isFetchingNext?: boolean;
  isFetchingNextProgrammes?: boolean;
  error?: boolean;
}

/** A normalised row: references its items by key. */
export interface ContentBucket extends StoredBucket {
  contentList: ContentKey[];
  /** The list before an optimistic update that the API hasn't confirmed yet. */
  confirmedContentList?: ContentKey[];
}

/** A denormalised row, as returned by selectors. */
export interface ContentRow extends StoredBucket {
  contentList: ContentItem[];
}

/** An anchor that scrolls a section to one of its rows. */
export interface BucketShortcut {
  exid: ContentId;
  name?: string;
  iconUrl?: string;
}

export interface BucketShortcuts {
  items: BucketShortcut[];
  paging: Paging;
  isFetchingNext?: boolean;
}

export interface SectionBackground {
  colour?: string;
  image?: RowBackground & { fillType?: string; opacity?: number | string };
}

export interface HeroRecord {
  heroId?: ContentId;
  title?: string;
  enabled?: boolean;
  description?: string;
  /** Comma-separated taglines. */
  tagline?: string;
  titleImage?: string;
  channelLogo?: string;
  alignmentHorizontal?: string;
  alignmentVertical?: string;
  textAlignment?: string;
  heroComponentsDisplay?: {
    showTitle?: string;
    showDescription?: string;
    showPrimaryCta?: string;
  };
  primaryButton?: unknown;
  secondaryButton?: unknown;
  background?: RowBackground & {
    portraitImageUrl?: string;
    animatedBackground?: { entityId?: ContentId; entityType?: string };
  };
}

export interface SectionState {
  bucketIds: string[];
  bucketExids: string[];
  bucketShortcuts: BucketShortcuts;
  error: boolean;
  heroes: HeroRecord[] | null;
  heroLayout: string | null;
  isFetching: boolean;
  isFetchingNext: boolean;
  paging: Paging;
  /** An EPG row plays its channel as the section's background video. */
  sectionHasBackgroundVideo: boolean;
  background?: SectionBackground;
  fetchedAt?: number;
  seo?: unknown;
}

/** The videos of one live event or one tag. */
export interface ContentListState {
  contentList: ContentKey[];
  paging: Paging;
  isFetching: boolean;
  isFetchingNext: boolean;
  error: boolean;
}

/** Normalised: each item is stored once by key; rows, events and tags reference that key. */
export interface ContentState {
  buckets: Record<string, ContentBucket>;
  contents: Record<ContentKey, ContentItem>;
  events: Record<string, ContentListState>;
  sections: Record<string, SectionState>;
  tags: Record<string, ContentListState>;
}
