import type {
  BucketShortcuts,
  ContentId,
  ContentItem,
  HeroRecord,
  Paging,
  SectionBackground,
  ServiceBucket,
  ServiceProgramme,
} from './types';

type Cursor = string | number | null;

/** The paging of one row. */
export interface BucketProps {
  lastSeen?: Cursor;
  resultPerPage?: number;
  zoneOffset?: string;
  displayContentAvailableOnSignIn?: string;
  displayGeoblocked?: string | boolean;
  premiereEventContentDisplay?: string;
  /** Guide rows: the days of programmes to send. */
  pd?: string | number;
  /** Guide rows: repeat the channel that the cursor names. */
  includeLastSeen?: boolean;
}

/** The paging of a whole section. */
export interface SectionProps {
  lastSeen?: Cursor;
  bucketPerPage?: number;
  resultPerPage?: number;
  bucketShortcutsPerPage?: number;
  zoneOffset?: string;
  displaySectionLinkBuckets?: string;
  displayEpgBuckets?: string;
  displayEmptyBucketShortcuts?: string;
  displayContentAvailableOnSignIn?: string;
  displayGeoblocked?: string | boolean;
  premiereEventContentDisplay?: string;
}

export interface SectionRequest {
  section: string;
  /** An `Endpoints` path; the section's own content when absent. */
  endpoint?: string;
  /** The playlist, with the playlist endpoint. */
  id?: ContentId;
  /** The stored row to page. */
  bucketId?: string;
  /** The row's name and external id at the web service. */
  bucket?: string;
  bucketExid?: ContentId;
  bucketProps?: BucketProps;
  sectionProps?: SectionProps;
  /** Empty the section before it is asked for. */
  isRefresh?: boolean;
}

export interface ContentByIdRequest {
  id: ContentId;
  type: string;
  /** Ask even when the record is stored. */
  force?: boolean;
  includePlaybackDetails?: string;
  /** A version segment such as v4. */
  version?: string;
}

export interface ContentByIdV5Request extends Omit<ContentByIdRequest, 'version'> {
  /** What the device can play. */
  mediaCapabilities?: object;
}

export interface ContentsByEventIdRequest {
  eventId: ContentId;
  rpp?: number;
  lastSeen?: Cursor;
}

export interface ContentsByTagRequest {
  /** The tag. */
  id: ContentId;
  rpp?: number;
  lastSeen?: Cursor;
}

/** Times are milliseconds since the epoch. */
export interface NextProgrammesRequest {
  bucketId: string;
  from: number;
  to: number;
}

export interface PastProgrammesRequest {
  channelId: ContentId;
  /** The live event that shows the channel. */
  contentId: ContentId;
  from: number;
  to: number;
}

export interface EPGByChannelIdRequest {
  section: string;
  bucketId?: string;
  bucketProps?: BucketProps;
  isRefresh?: boolean;
}

export interface ShortcutsRequest {
  section: string;
  sectionProps: { lastSeen?: Cursor; resultPerPage?: number };
}

export interface FavouriteRequest {
  id: ContentId;
  type: string;
  favourite: boolean;
}

export interface FavouriteChannelRequest {
  channelIds: ContentId[];
  shouldFavourite: boolean;
}

/** Every list of videos that isn't a section comes in this form. */
export interface ContentItemsResponse {
  contentItems: ContentItem[];
  paging: Paging;
}

export interface ProgrammesResponse {
  /** By channel id. */
  channels?: Record<string, ServiceProgramme[]>;
  maxProgrammeWindow?: number;
  maxProgrammeWindowSecs?: number;
}

export type ShortcutsResponse = Pick<BucketShortcuts, 'items' | 'paging'>;

/**
 * The answer to a section request: a section with its rows, the favourites, the watch history, a
 * playlist or a single row, told apart by what was asked.
 */
export interface SectionResponse extends Partial<Omit<ServiceBucket, 'paging'>> {
  paging?: Paging;
  buckets?: ServiceBucket[];
  bucketShortcuts?: ShortcutsResponse;
  heroes?: HeroRecord[];
  heroLayout?: string;
  background?: SectionBackground;
  seo?: unknown;
  /** The favourites. */
  content?: ContentItem[];
  /** The watch history, or the videos of a playlist. */
  vods?: ContentItem[];
}

/** A section answer on its way into the store. */
export interface SectionPage extends SectionResponse {
  section: string;
  /** The stored row whose next page this is. */
  paginatedBucketId?: string;
  playlist?: SectionResponse;
}
