import { createAction } from '#/base/createAction';
import type { ContentId, ContentKey } from '#/content/types';
import { WatchlistActionTypes as Types } from './actionTypes';
import type {
  AddContentRequest,
  ChangedWatchlist,
  ContentByIdRequest,
  ContentBySystemDefinedTypeRequest,
  CreateRequest,
  DeleteRequest,
  DetailedWatchlist,
  NextContentRequest,
  PendingRemoval,
  RemoveContentRequest,
  RenameRequest,
  WatchlistError,
  WatchlistPage,
} from './types';

export const WatchlistActions = {
  fetchRequest: () => createAction(Types.FETCH_REQUEST),
  fetchSuccess: (page: WatchlistPage) => createAction(Types.FETCH_SUCCESS, page),
  fetchNextRequest: (request: Pick<NextContentRequest, 'lastSeen'>) =>
    createAction(Types.FETCH_NEXT_REQUEST, request),
  fetchNextSuccess: (page: WatchlistPage) => createAction(Types.FETCH_NEXT_SUCCESS, page),

  createRequest: (request: CreateRequest) => createAction(Types.CREATE_REQUEST, request),
  createSuccess: (created: { watchlistExternalId: ContentId }) =>
    createAction(Types.CREATE_SUCCESS, created),
  deleteRequest: (request: DeleteRequest) => createAction(Types.DELETE_REQUEST, request),
  deleteSuccess: (deleted: { watchlistExternalId: ContentId; ownership?: string }) =>
    createAction(Types.DELETE_SUCCESS, deleted),
  renameRequest: (request: RenameRequest) => createAction(Types.RENAME_REQUEST, request),
  renameSuccess: (renamed: { watchlistExternalId: ContentId; name: string }) =>
    createAction(Types.RENAME_SUCCESS, renamed),

  fetchContentByIdRequest: (request: ContentByIdRequest) =>
    createAction(Types.FETCH_CONTENT_BY_ID_REQUEST, request),
  fetchByIdSuccess: (watchlist: DetailedWatchlist) =>
    createAction(Types.FETCH_BY_ID_SUCCESS, watchlist),
  fetchContentBySystemDefinedTypeRequest: (request: ContentBySystemDefinedTypeRequest) =>
    createAction(Types.FETCH_CONTENT_BY_SYSTEM_DEFINED_TYPE_REQUEST, request),
  fetchBySystemDefinedTypeSuccess: (watchlist: DetailedWatchlist) =>
    createAction(Types.FETCH_BY_ID_SUCCESS, watchlist),
  fetchNextContentRequest: (request: NextContentRequest) =>
    createAction(Types.FETCH_NEXT_CONTENT_REQUEST, request),
  fetchNextContentSuccess: (page: DetailedWatchlist) =>
    createAction(Types.FETCH_NEXT_CONTENT_SUCCESS, page),

  addContentRequest: (request: AddContentRequest) =>
    createAction(Types.ADD_CONTENT_REQUEST, request),
  addContentSuccess: (changed: ChangedWatchlist & { addedKeys?: ContentKey[] }) =>
    createAction(Types.ADD_CONTENT_SUCCESS, changed),
  removeContentRequest: (request: RemoveContentRequest) =>
    createAction(Types.REMOVE_CONTENT_REQUEST, request),
  removeContentSuccess: (changed: ChangedWatchlist & { removedKey?: ContentKey }) =>
    createAction(Types.REMOVE_CONTENT_SUCCESS, changed),
  holdRemoval: (removal: PendingRemoval) => createAction(Types.HOLD_REMOVAL, removal),
  releaseRemoval: (removal: PendingRemoval) => createAction(Types.RELEASE_REMOVAL, removal),

  errorRequest: (error: WatchlistError) => createAction(Types.ERROR, error),
  clearError: () => createAction(Types.CLEAR_ERROR),
};
