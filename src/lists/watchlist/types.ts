import type { ContentId, ContentItem, ContentKey, Paging } from '#/content/types';
import type { SystemDefinedType, WATCHLIST_OWNERSHIP } from './vocabulary';

type ValueOf<Table> = Table[keyof Table];

/** A named, ordered list of content. A record holds whatever else the web service sends. */
export interface WatchlistRecord {
  watchlistExternalId: ContentId;
  name?: string;
  ownership?: ValueOf<typeof WATCHLIST_OWNERSHIP>;
  ownerExternalId?: ContentId;
  /** Absent on the lists that users make themselves. */
  systemDefinedType?: SystemDefinedType;
  /** The cover: up to four pictures. */
  thumbnails?: string[];
  /** The cursor of the list's content. */
  pagingInfo?: Paging;
  /** What a screen offers to start or to resume. */
  currentVod?: ContentItem;
}

/** One list as the web service sends it, its content inside. */
export interface DetailedWatchlist extends WatchlistRecord {
  content: ContentItem[];
}

/** One list as the store holds it: the content store has the records. */
export interface NormalizedWatchlist extends WatchlistRecord {
  content: ContentKey[];
  /** What the list held before an addition that the web service hasn't confirmed yet. */
  confirmedContent?: ContentKey[];
}

/** Only lists that were fetched by themselves have content. */
export type StoredWatchlist = WatchlistRecord | NormalizedWatchlist;

/** A page of the list of lists. */
export interface WatchlistPage {
  watchlists: WatchlistRecord[];
  pagingInfo: Paging;
}

export interface WatchlistError {
  /** Absent when the web service gave no answer. */
  status?: number;
  messages?: string[];
  watchlistExternalId?: ContentId;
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
  /** The list of lists, as far as it was fetched. */
  ids: ContentId[];
  /** A list stands under its id; what was fetched of a system-defined one under its type. */
  data: Record<string, StoredWatchlist>;
}

type Callback = () => void;

/** Names a list: one of the two. */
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

export interface DeleteRequest {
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

export interface RemoveContentRequest extends WatchlistTarget {
  contentType: string;
  contentId: ContentId;
  callback?: Callback;
}
