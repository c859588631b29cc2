import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import { contentKey } from '#/content/transformers/normalizeContent';
import type { ContentId } from '#/content/types';
import { union, uniqBy } from '#/lib/arrays';
import { mergeDeep } from '#/lib/mergeDeep';
import { patch } from '#/lib/patch';
import type { WatchlistActions } from './actions';
import { WatchlistActionTypes as Types } from './actionTypes';
import {
  isNormalizedDetailedWatchlist,
  normalizeDetailedWatchlist,
  normalizeWatchlistCollection,
} from './transformers';
import type {
  AddContentRequest,
  DetailedWatchlist,
  StoredWatchlist,
  WatchlistPage,
  WatchlistState,
  WatchlistTarget,
} from './types';

type WatchlistAction = ActionOf<typeof WatchlistActions>;

const idle = {
  isFetching: false,
  isFetchingNext: false,
  isFetchingById: false,
  isFetchingNextVods: false,
  isCreating: false,
  isDeleting: false,
  isRenaming: false,
  isAdding: false,
  isRemovingVod: false,
};

export const watchlistInitialState: WatchlistState = {
  ...idle,
  pagingInfo: null,
  ids: [],
  data: {},
  pendingRemovals: [],
};

type Flags = Partial<Record<string, keyof typeof idle>>;

const BEGINNINGS: Flags = {
  [Types.FETCH_REQUEST]: 'isFetching',
  [Types.FETCH_NEXT_REQUEST]: 'isFetchingNext',
  [Types.FETCH_CONTENT_BY_ID_REQUEST]: 'isFetchingById',
  [Types.FETCH_CONTENT_BY_SYSTEM_DEFINED_TYPE_REQUEST]: 'isFetchingById',
  [Types.FETCH_NEXT_CONTENT_REQUEST]: 'isFetchingNextVods',
  [Types.CREATE_REQUEST]: 'isCreating',
  [Types.DELETE_REQUEST]: 'isDeleting',
  [Types.RENAME_REQUEST]: 'isRenaming',
  [Types.ADD_CONTENT_REQUEST]: 'isAdding',
  [Types.REMOVE_CONTENT_REQUEST]: 'isRemovingVod',
};

const ENDINGS: Flags = {
  // A refresh cancels the request for a next page.
  [Types.FETCH_REQUEST]: 'isFetchingNext',
  [Types.FETCH_CONTENT_BY_ID_REQUEST]: 'isFetchingNextVods',
  [Types.FETCH_CONTENT_BY_SYSTEM_DEFINED_TYPE_REQUEST]: 'isFetchingNextVods',
  [Types.FETCH_SUCCESS]: 'isFetching',
  [Types.FETCH_NEXT_SUCCESS]: 'isFetchingNext',
  [Types.FETCH_BY_ID_SUCCESS]: 'isFetchingById',
  [Types.FETCH_NEXT_CONTENT_SUCCESS]: 'isFetchingNextVods',
  [Types.CREATE_SUCCESS]: 'isCreating',
  [Types.DELETE_SUCCESS]: 'isDeleting',
  [Types.RENAME_SUCCESS]: 'isRenaming',
  [Types.ADD_CONTENT_SUCCESS]: 'isAdding',
  [Types.REMOVE_CONTENT_SUCCESS]: 'isRemovingVod',
};

const keyOf = ({ systemDefinedType, watchlistExternalId }: WatchlistTarget): string =>
  String(systemDefinedType || watchlistExternalId);

const store = (
  state: WatchlistState,
  key: ContentId,
  watchlist: StoredWatchlist,
): WatchlistState => ({ ...state, data: { ...state.data, [key]: watchlist } });

/** Merges, so that a watchlist's loaded content survives a refetch of the index, which omits it. */
function storeFirstPage(state: WatchlistState, page: WatchlistPage): WatchlistState {
  const { entities, ids } = normalizeWatchlistCollection(page.watchlists);
  const merged = Object.entries(entities).map(
    ([id, record]) => [id, mergeDeep(state.data[id] ?? {}, record)] as const,
  );
  const data = { ...state.data, ...Object.fromEntries(merged) } as WatchlistState['data'];
  return { ...state, data, ids, pagingInfo: page.pagingInfo };
}

function storeNextPage(state: WatchlistState, page: WatchlistPage): WatchlistState {
  const { entities, ids } = normalizeWatchlistCollection(page.watchlists);
  return {
    ...state,
    data: { ...state.data, ...entities },
    ids: uniqBy([...state.ids, ...ids], String),
    pagingInfo: page.pagingInfo,
  };
}

function storeContentPage(state: WatchlistState, page: DetailedWatchlist): WatchlistState {
  const { watchlist } = normalizeDetailedWatchlist(page);
  const key = keyOf(page);
  const stored = state.data[key];
  const known = isNormalizedDetailedWatchlist(stored) ? stored.content : [];
  return store(state, key, { ...watchlist, content: union(known, watchlist.content) });
}

/** Adds optimistically, keeping the previous content for rollback. */
function addContent(state: WatchlistState, request: AddContentRequest): WatchlistState {
  const key = keyOf(request);
  const stored = state.data[key];
  if (!isNormalizedDetailedWatchlist(stored)) return state;
  const { content, confirmedContent = content } = stored;
  const added = request.content
    .map(({ contentType, id }) => contentKey(contentType, id))
    .filter(added => !content.includes(added));
  if (!added.length) return state;
  const comesFirst = request.systemDefinedType || stored.systemDefinedType;
  return store(state, key, {
    ...stored,
    content: comesFirst ? [...added, ...content] : [...content, ...added],
    confirmedContent,
  });
}

/**
 * Errors don't identify the watchlist, so roll back all of them; one that succeeds is refetched.
 */
function undoAdditions(data: WatchlistState['data']): WatchlistState['data'] {
  const undone = Object.entries(data).flatMap(([key, record]) => {
    if (!isNormalizedDetailedWatchlist(record) || !record.confirmedContent) return [];
    const { confirmedContent, ...watchlist } = record;
    return [[key, { ...watchlist, content: confirmedContent }] as const];
  });
  return undone.length ? { ...data, ...Object.fromEntries(undone) } : data;
}

function deleteList(state: WatchlistState, deletedId: ContentId): WatchlistState {
  const { [String(deletedId)]: _deleted, ...data } = state.data;
  return { ...state, data, ids: state.ids.filter(id => String(id) !== String(deletedId)) };
}

function change(state: WatchlistState, { type, payload }: WatchlistAction): WatchlistState {
  switch (type) {
    case Types.FETCH_SUCCESS:
      return storeFirstPage(state, payload);
    case Types.FETCH_NEXT_SUCCESS:
      return storeNextPage(state, payload);
    case Types.FETCH_BY_ID_SUCCESS: {
      const { watchlist } = normalizeDetailedWatchlist(payload);
      return store(state, keyOf(watchlist), watchlist);
    }
    case Types.FETCH_NEXT_CONTENT_SUCCESS:
      return storeContentPage(state, payload);
    case Types.ADD_CONTENT_REQUEST:
      return addContent(state, payload);
    case Types.ADD_CONTENT_SUCCESS:
    case Types.REMOVE_CONTENT_SUCCESS: {
      const { watchlist } = payload;
      // Without its content, the list was never loaded.
      if (!isNormalizedDetailedWatchlist(watchlist)) return state;
      return store(state, keyOf(watchlist), watchlist);
    }
    case Types.DELETE_SUCCESS:
      return deleteList(state, payload.watchlistExternalId);
    case Types.RENAME_SUCCESS: {
      const { name, watchlistExternalId } = payload;
      const renamed = { ...state.data[watchlistExternalId], name } as StoredWatchlist;
      return store(state, watchlistExternalId, renamed);
    }
    default:
      return state;
  }
}

/** The user's watchlists. Screens derive an operation's outcome from its flag and the error. */
export function watchlistReducer(
  state: WatchlistState = watchlistInitialState,
  action: AppAction,
): WatchlistState {
  const { type, payload } = action as WatchlistAction;
  if (type === Types.CLEAR_ERROR) return patch(state, { error: undefined });
  if (type === Types.HOLD_REMOVAL) {
    return { ...state, pendingRemovals: [...state.pendingRemovals, payload] };
  }
  if (type === Types.RELEASE_REMOVAL) {
    return { ...state, pendingRemovals: state.pendingRemovals.filter(held => held !== payload) };
  }
  if (type === Types.ERROR) {
    return { ...state, ...idle, data: undoAdditions(state.data), error: payload };
  }
  const [begun, ended] = [BEGINNINGS[type], ENDINGS[type]];
  if (!begun && !ended) return state;
  return patch(change(state, action as WatchlistAction), {
    ...(begun && { [begun]: true }),
    ...(ended && { [ended]: false }),
    error: undefined,
  });
}
