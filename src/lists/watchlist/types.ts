import type { ContentId, ContentItem, ContentKey, Paging } from '#/content/types';
import type { ValueOf } from '#/lib/tables';
import type { SystemDefinedType, WATCHLIST_OWNERSHIP } from './vocabulary';

/** A named, ordered list of content. Other fields from the API are kept too. */
export interface WatchlistRecord {
  watchlistExternalId: ContentId;
  name?: string;
  ownership?: ValueOf<typeof WATCHLIST_OWNERSHIP>;
  ownerExternalId?: ContentId;
  /** Undefined for user-created watchlists. */
  systemDefinedType?: SystemDefinedType;
  /** Up to four images for the cover. */
  thumbnails?: string[];
  /** Pagination of the watchlist's content. */
  pagingInfo?: Paging;
  /** The video to start or resume. */
  currentVod?: ContentItem;
}

/** A watchlist as returned by the API, with nested content. */
export interface DetailedWatchlist extends WatchlistRecord {
  content: ContentItem[];
}

/** A stored watchlist: its items are in the content store. */
export interface NormalizedWatchlist extends WatchlistRecord {
  content: ContentKey[];
  /** The content before an optimistic addition that the API hasn't confirmed yet. */
  confirmedContent?: ContentKey[];
}

/** A watchlist after a change. */
export interface ChangedWatchlist {
  watchlist: StoredWatchlist;
  contentEntities?: Record<ContentKey, ContentItem>;
}

/** Only individually fetched watchlists have content. */
export type StoredWatchlist = WatchlistRecord | NormalizedWatchlist;

/** A page of the watchlist index. */
export interface WatchlistPage {
  watchlists: WatchlistRecord[];
  pagingInfo: Paging;
}

export interface WatchlistError {
  /** Undefined if there was no response. */
  status?: number;
  messages?: string[];
  watchlistExternalId?: ContentId;
}

export interface PendingRemoval {
  watchlistExternalId: ContentId;
  contentType: string;
  contentId: ContentId;
}

export interface WatchlistState {
  error?: WatchlistError;
  isFetching: boolean;
  isFetchingNext: boolean;
  isFetchingById: boolean;
  isFetchingNextVods: boolean;
  isCreating: boolean;
  isDeleting: boolean;
  isRenaming: boolean;
  isAdding: boolean;
  isRemovingVod: boolean;
  pagingInfo: Paging | null;
  /** Ids of the watchlists fetched so far. */
  ids: ContentId[];
  /** Keyed by watchlist id, or by type for the fetched content of a system-defined watchlist. */
  data: Record<string, StoredWatchlist>;
  /** Items to hide, from the tap on Remove until it is undone, confirmed or refused. */
  pendingRemovals: PendingRemoval[];
}

type Callback = () => void;

/** For callers that need the failure of their own request: the slice's error is shared. */
export interface ErrorCallback {
  onError?: (error: WatchlistError) => void;
}

/** Identifies a watchlist: set one of the two fields. */
export interface WatchlistTarget {
  watchlistExternalId?: ContentId;
  systemDefinedType?: string;
}

interface ListOwner {
  ownerExternalId?: ContentId;
  ownership?: string;
}

export interface CreateRequest {
  name: string;
  callback?: (watchlistExternalId: ContentId) => void;
}

export interface DeleteRequest extends ErrorCallback {
  watchlistExternalId: ContentId;
  ownerExid: ContentId;
  ownership?: string;
  callback?: Callback;
}

export interface RenameRequest {
  watchlistExternalId: ContentId;
  name: string;
  callback?: Callback;
}

export interface ContentBySystemDefinedTypeRequest {
  systemDefinedType: string;
  rpp?: number;
}

export interface ContentByIdRequest extends ListOwner {
  watchlistExternalId: ContentId;
  rpp?: number;
}

export interface NextContentRequest extends WatchlistTarget, ListOwner {
  lastSeen: Paging['lastSeen'];
  rpp?: number;
}

export interface AddedContent {
  contentType: string;
  id: string;
}

export interface AddContentRequest extends WatchlistTarget {
  content: AddedContent[];
  callback?: Callback;
}

export interface RemoveContentRequest extends WatchlistTarget, ErrorCallback {
  contentType: string;
  contentId: ContentId;
  callback?: Callback;
}
