import { call, put, race, select, take } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import type { RootState } from '#/base/store';
import { restartOn, watchEvery } from '#/base/watchers';
import { ContentActions } from '#/content/actions';
import { contentKey } from '#/content/transformers/normalizeContent';
import type { ContentId } from '#/content/types';
import { ContentSection } from '#/content/vocabulary';
import type { RequestError } from '#/realm/http/types';
import { WatchlistActions } from './actions';
import { WatchlistActionTypes as Types } from './actionTypes';
import { WatchlistApi } from './api';
import { WatchlistSelectors } from './selectors';
import { confirmAddition, normalizeDetailedWatchlist, removeItem } from './transformers';
import type {
  AddContentRequest,
  ContentByIdRequest,
  ContentBySystemDefinedTypeRequest,
  CreateRequest,
  DeleteRequest,
  DetailedWatchlist,
  ErrorCallback,
  NextContentRequest,
  RemoveContentRequest,
  RenameRequest,
  StoredWatchlist,
  WatchlistError,
  WatchlistPage,
  WatchlistTarget,
} from './types';
import { DUPLICATED_ERROR_MESSAGE, MISSING_IDENTIFIER, SystemDefinedType } from './vocabulary';

function toError(failure: unknown): WatchlistError {
  const { response, messages, watchlistExternalId, duplicatedContent } = Object(
    failure,
  ) as Partial<RequestError> & WatchlistError & { duplicatedContent?: unknown };
  return {
    status: response?.status,
    messages: duplicatedContent ? [DUPLICATED_ERROR_MESSAGE] : messages,
    watchlistExternalId,
  };
}

/** Stores any thrown error in the slice; screens show their own message for it. */
const reporting = <Payload>(handle: (request: Payload) => Generator) =>
  function* ({ payload }: Required<Action<Payload>>): Generator {
    try {
      yield* handle(payload);
    } catch (failure) {
      const error = toError(failure);
      yield put(WatchlistActions.errorRequest(error));
      (payload as ErrorCallback | undefined)?.onError?.(error);
    }
  };

export const handleFetchWatchlistsRequest = reporting(function* () {
  const page: WatchlistPage = yield call(WatchlistApi.fetch);
  yield put(WatchlistActions.fetchSuccess(page));
});

export const handleFetchNextRequest = reporting(function* ({
  lastSeen,
}: Pick<NextContentRequest, 'lastSeen'>) {
  const page: WatchlistPage = yield call(WatchlistApi.fetchNext, lastSeen);
  yield put(WatchlistActions.fetchNextSuccess(page));
});

export const handleCreateWatchlistRequest = reporting(function* (request: CreateRequest) {
  const created: { watchlistExternalId: ContentId } = yield call(WatchlistApi.create, request.name);
  yield put(WatchlistActions.createSuccess(created));
  request.callback?.(created.watchlistExternalId);
});

export const handleDeleteWatchlistRequest = reporting(function* (request: DeleteRequest) {
  const { watchlistExternalId, ownerExid, ownership, callback } = request;
  yield call(WatchlistApi.remove, watchlistExternalId, ownerExid, ownership);
  yield put(WatchlistActions.deleteSuccess({ watchlistExternalId, ownership }));
  callback?.();
});

export const handleRenameWatchlistRequest = reporting(function* (request: RenameRequest) {
  const { name, watchlistExternalId, callback } = request;
  yield call(WatchlistApi.rename, name, watchlistExternalId);
  yield put(WatchlistActions.renameSuccess({ name, watchlistExternalId }));
  callback?.();
});

export const handleFetchWatchlistContentByIdRequest = reporting(function* (
  request: ContentByIdRequest,
) {
  const watchlist: DetailedWatchlist = yield call(WatchlistApi.fetchContentById, request);
  yield put(WatchlistActions.fetchByIdSuccess(watchlist));
});

export const handleFetchWatchlistBySystemDefinedTypeRequest = reporting(function* (
  request: ContentBySystemDefinedTypeRequest,
) {
  const watchlist: DetailedWatchlist = yield call(
    WatchlistApi.fetchContentBySystemDefinedType,
    request,
  );
  yield put(WatchlistActions.fetchBySystemDefinedTypeSuccess(watchlist));
});

export const handleFetchNextContentRequest = reporting(function* (request: NextContentRequest) {
  const page: DetailedWatchlist = yield call(WatchlistApi.fetchNextContent, request);
  yield put(WatchlistActions.fetchNextContentSuccess(page));
});

/** Sends a change to the API. Returns false if the request names no watchlist. */
function* changeContent(
  { systemDefinedType, watchlistExternalId = '' }: WatchlistTarget,
  change: (target: ContentId) => Promise<unknown>,
): Generator<unknown, boolean> {
  const target = systemDefinedType || watchlistExternalId;
  if (target) yield call(change, target);
  else yield put(WatchlistActions.errorRequest({ status: 400, messages: [MISSING_IDENTIFIER] }));
  return Boolean(target);
}

/**
 * The watchlist after an accepted change. If it can't be refetched, the change still stands, so the
 * result is undefined instead of an error.
 */
function* refetch({
  systemDefinedType,
  watchlistExternalId = '',
}: WatchlistTarget): Generator<
  unknown,
  DetailedWatchlist | undefined,
  { refetched?: DetailedWatchlist }
> {
  const request = systemDefinedType
    ? call(WatchlistApi.fetchContentBySystemDefinedType, { systemDefinedType })
    : call(WatchlistApi.fetchContentById, { watchlistExternalId });
  try {
    // A response that another removal has overtaken would bring that item back, so request again.
    while (true) {
      const { refetched } = yield race({
        refetched: request,
        stale: take(Types.REMOVE_CONTENT_SUCCESS),
      });
      if (refetched) return refetched;
    }
  } catch {
    return undefined;
  }
}

function* getStored(target: WatchlistTarget): Generator<unknown, StoredWatchlist, RootState> {
  const { data } = WatchlistSelectors.getNormalizedState(yield select());
  const { systemDefinedType, watchlistExternalId = '' } = target;
  const unknown = { systemDefinedType, watchlistExternalId } as StoredWatchlist;
  return data[systemDefinedType || watchlistExternalId] ?? unknown;
}

export const handleAddContentToWatchlistRequest = reporting(function* (request: AddContentRequest) {
  const { content, callback } = request;
  const isAccepted = yield* changeContent(request, target =>
    WatchlistApi.addContent(target, { content }),
  );
  if (isAccepted) {
    const refetched = yield* refetch(request);
    if (refetched && request.systemDefinedType === SystemDefinedType.FAVOURITES) {
      const paging = {
        lastSeen: refetched.content.length,
        moreDataAvailable: refetched.pagingInfo?.moreDataAvailable ?? false,
      };
      const section = ContentSection.FAVOURITE;
      yield put(
        ContentActions.fetchContentSuccess({ section, content: refetched.content, paging }),
      );
    }
    const changed = refetched
      ? normalizeDetailedWatchlist(refetched)
      : { watchlist: confirmAddition(yield* getStored(request)) };
    const addedKeys = content.map(({ contentType, id }) => contentKey(contentType, id));
    yield put(WatchlistActions.addContentSuccess({ ...changed, addedKeys }));
  }
  callback?.();
});

export const handleRemoveContentFromWatchlistRequest = reporting(function* (
  request: RemoveContentRequest,
) {
  const { contentId, contentType, callback } = request;
  const isAccepted = yield* changeContent(request, target =>
    WatchlistApi.removeContent(target, contentType, contentId),
  );
  if (isAccepted) {
    const refetched = yield* refetch(request);
    const removedKey = contentKey(contentType, contentId);
    const changed = refetched && normalizeDetailedWatchlist(refetched);
    const watchlist = removeItem(yield* getStored(request), removedKey, changed?.watchlist);
    yield put(WatchlistActions.removeContentSuccess({ ...changed, watchlist, removedKey }));
  }
  callback?.();
});

export const watchlistSagas = [
  watchEvery(Types.FETCH_REQUEST, handleFetchWatchlistsRequest),
  // After a refresh, the pages between the first one and this one would be missing.
  restartOn([Types.FETCH_REQUEST], watchEvery(Types.FETCH_NEXT_REQUEST, handleFetchNextRequest)),
  watchEvery(Types.CREATE_REQUEST, handleCreateWatchlistRequest),
  watchEvery(Types.DELETE_REQUEST, handleDeleteWatchlistRequest),
  watchEvery(Types.RENAME_REQUEST, handleRenameWatchlistRequest),
  watchEvery(
    Types.FETCH_CONTENT_BY_SYSTEM_DEFINED_TYPE_REQUEST,
    handleFetchWatchlistBySystemDefinedTypeRequest,
  ),
  watchEvery(Types.FETCH_CONTENT_BY_ID_REQUEST, handleFetchWatchlistContentByIdRequest),
  restartOn(
    [Types.FETCH_CONTENT_BY_ID_REQUEST, Types.FETCH_CONTENT_BY_SYSTEM_DEFINED_TYPE_REQUEST],
    watchEvery(Types.FETCH_NEXT_CONTENT_REQUEST, handleFetchNextContentRequest),
  ),
  watchEvery(Types.ADD_CONTENT_REQUEST, handleAddContentToWatchlistRequest),
  watchEvery(Types.REMOVE_CONTENT_REQUEST, handleRemoveContentFromWatchlistRequest),
];
