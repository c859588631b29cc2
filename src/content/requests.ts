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

/** Pagination options for a single row. */
export interface BucketProps {
  lastSeen?: Cursor;
  resultPerPage?: number;
  zoneOffset?: string;
  displayContentAvailableOnSignIn?: string;
  displayGeoblocked?: string | boolean;
  premiereEventContentDisplay?: string;
  /** EPG rows: number of days of programmes to return. */
  pd?: string | number;
  /** EPG rows: include the channel that the cursor points to. */
  includeLastSeen?: boolean;
}

/** Pagination options for a whole section. */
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
  /** An `Endpoints` path; defaults to the section content endpoint. */
  endpoint?: string;
  /** Playlist id, for the playlist endpoint. */
  id?: ContentId;
  /** The stored row to paginate. */
  bucketId?: string;
  /** The row's name and external id in the API. */
  bucket?: string;
  bucketExid?: ContentId;
  bucketProps?: BucketProps;
  sectionProps?: SectionProps;
  /** Clear the section before requesting it. */
  isRefresh?: boolean;
  /** Update the first page in place: it stays as it is until the response arrives, or if none does. */
  isUpdate?: boolean;
  onSuccess?: () => void;
}

export interface ContentByIdRequest {
  onFailure?: () => void;
  id: ContentId;
  type: string;
  /** Fetch even if the item is already in the store. */
  force?: boolean;
  includePlaybackDetails?: string;
  /** A version segment such as v4. */
  version?: string;
}

export interface ContentByIdV5Request extends Omit<ContentByIdRequest, 'version'> {
  /** The device's playback capabilities. */
  mediaCapabilities?: object;
}

export interface ContentsByEventIdRequest {
  eventId: ContentId;
  rpp?: number;
  lastSeen?: Cursor;
}

export interface ContentsByTagRequest {
  /** Tag id. */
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
  /** Id of the live event that streams the channel. */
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
  /** Lets the caller undo an optimistic update. */
  onFailure?: () => void;
  id: ContentId;
  type: string;
  favourite: boolean;
  onSuccess?: () => void;
}

export interface FavouriteChannelRequest {
  channelIds: ContentId[];
  shouldFavourite: boolean;
  onFailure?: () => void;
}

/** Response shape of every video list other than a section. */
export interface ContentItemsResponse {
  contentItems: ContentItem[];
  paging: Paging;
}

export interface ProgrammesResponse {
  /** Keyed by channel id. */
  channels?: Record<string, ServiceProgramme[]>;
  maxProgrammeWindow?: number;
  maxProgrammeWindowSecs?: number;
}

export type ShortcutsResponse = Pick<BucketShortcuts, 'items' | 'paging'>;

/**
 * Response to a section request. Depending on the request: a section with its rows, favourites,
 * watch history, a playlist or a single row.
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

/** A section response as dispatched to the store. */
export interface SectionPage extends SectionResponse {
  section: string;
  /** The stored row that this page is appended to. */
  paginatedBucketId?: string;
  playlist?: SectionResponse;
  /** Replaces the section's first page, and keeps the later ones. */
  isUpdate?: boolean;
}
