/*
 * Carries out the requests for views: loading a page, updating it, fetching the next page of one
 * of its lists, and submitting a form. Loads, updates and next pages go through
 * `requestUnlessReplaced`, which races the call against actions that replace the same view. A
 * whole page is cleaned by `sanitizePage` before it is stored, while a next page is merged into
 * the current state by the normalizer that `getPager` pairs with the request. Next-page requests
 * also share a module-level set of keys, so that two identical ones never run side by side. Errors
 * thrown on the way become failure actions.
 */
import { call, put, race, select, take } from 'redux-saga/effects';
import type { Action, ActionOf } from '#/base/createAction';
import { watchEvery } from '#/base/watchers';
import { ContentApi } from '#/content/api';
import { ViewType } from '#/content/pageVocabulary';
import { ContentSection, Endpoints } from '#/content/vocabulary';
import { SeasonApi } from '#/flows/season/api';
import { SeriesApi } from '#/flows/series/api';
import { ViewActionTypes as Types, ViewActions } from './actions';
import { ReviewApi, ViewApi } from './api';
import { getViewId } from './getViewId';
import { sanitizePage } from './sanitizePage';
import { ViewSelectors } from './selectors';
import { type NextPageNormalizer, ViewTransformers } from './transformers';
import type {
  FetchViewRequest,
  FormRequest,
  NextPageRequest,
  UpdateViewRequest,
  ViewState,
  ViewTarget,
} from './types';

type Request<Payload> = Required<Action<Payload>>;

const DEFAULT_PAGE_SIZE = 20;
const PLAYLIST_PAGE_SIZE = 25;

/** Whether the action replaces the view's content, or starts a request that will. */
function replacesView(action: Action, key: string): boolean {
  const { type, payload } = action as ActionOf<typeof ViewActions>;
  switch (type) {
    // Carries no view key, because it replaces every view at once.
    case Types.EMPTY:
      return true;
    case Types.RESET_VIEW_BY_ID:
    case Types.FETCH_REQUEST:
    case Types.UPDATE_REQUEST:
      return getViewId(payload.type, payload.id) === key;
    case Types.FETCH_SUCCESS:
    case Types.UPDATE_SUCCESS:
      // An update's success carries the finished key as its id. `getViewId` leaves such an id
      // alone, so `VOD` with `VOD_12` still gives `VOD_12` and matches.
      return getViewId(payload.viewTemplate, payload.id) === key;
    default:
      return false;
  }
}

/** Returns undefined if the view is replaced before the response arrives, which is then stale. */
function* requestUnlessReplaced({ type, id }: ViewTarget, send: () => Promise<unknown>) {
  const key = getViewId(type, id);
  // The `take` sees only actions dispatched after the race starts, so a request isn't cancelled by
  // its own action, but a second update of the same view does cancel the first. If `replaced`
  // wins, `response` is undefined, and a later rejection is ignored as well. A rejection that
  // comes first is thrown into the calling handler.
  const { response }: { response?: unknown } = yield race({
    response: call(send),
    replaced: take((action: Action) => replacesView(action, key)),
  });
  return response;
}

export function* handleViewFetchRequest({ payload }: Request<FetchViewRequest>) {
  const { type, id, timezone, urlOverride, extraParams } = payload;
  try {
    const response = yield* requestUnlessReplaced(payload, () =>
      ViewApi.getView(type, id, timezone, urlOverride, extraParams),
    );
    if (!response) return;
    // `sanitizePage` throws if the response has no element list, which leads to the failure action
    // below. The id and type come from the request and are spread last, so they decide where the
    // page is stored.
    yield put(ViewActions.fetchSuccess({ ...sanitizePage(response), id, viewTemplate: type }));
  } catch {
    yield put(ViewActions.fetchFailure(payload));
  }
}

export function* handleUpdateFetchRequest({ payload }: Request<UpdateViewRequest>) {
  const { type, id, timezone, newUrl, extraParams } = payload;
  try {
    const response = yield* requestUnlessReplaced(payload, () =>
      ViewApi.getView(type, id, timezone, newUrl, extraParams),
    );
    if (!response) return;
    const page = sanitizePage(response);
    // The id is already the full key here: type `VOD` and id `12` are sent on as `VOD_12`.
    yield put(ViewActions.updateSuccess({ ...page, id: getViewId(type, id), viewTemplate: type }));
  } catch {
    yield put(ViewActions.fetchFailure(payload));
  }
}

/**
 * Rejects only undefined. `getPager` calls it inside the functions that send, so the error
 * surfaces in the saga's `try` and ends as a failure action.
 */
function required<Value>(value: Value | undefined): Value {
  if (value === undefined) throw new Error('The list does not describe its next page');
  return value;
}

/** How a kind of list requests its next page, and how it merges the response. */
function getPager(request: NextPageRequest): [() => Promise<unknown>, NextPageNormalizer] {
  const { attributes: list, id, type, timezone, rpp = DEFAULT_PAGE_SIZE } = request;
  // Must stay a function: a list paged by URL has no `paging`, and reading the cursor up front
  // would make it fail.
  const getCursor = () => ({ lastSeen: required(list.paging).lastSeen, rpp });
  switch (list.type) {
    case ViewType.REVIEW:
      return [() => ReviewApi.update(required(list.newUrl)), ViewTransformers.normalizeReview];
    case ViewType.GRID:
    case ViewType.SEARCH:
      return [
        () => ViewApi.update(required(list.newUrl), timezone),
        ViewTransformers.normalizeSearch,
      ];
    case ViewType.RELATED:
      return [
        () => ViewApi.getRelated(type, required(id), getCursor()),
        ViewTransformers.normalizeRelatedContent,
      ];
    case ViewType.SEASON:
      return [
        () => SeasonApi.get(required(list.id), getCursor()),
        ViewTransformers.normalizeSeason,
      ];
    case ViewType.SERIES:
      return [
        () => SeriesApi.getById(required(list.id), getCursor()),
        ViewTransformers.normalizeSeries,
      ];
    // Takes only the cursor from `getCursor`; the page size is fixed, whatever `rpp` the request
    // has.
    case ViewType.PLAYLIST:
      return [
        () =>
          ContentApi.getSection({
            section: ContentSection.PLAYLIST,
            bucketId: `PLAYLIST.${id}`,
            endpoint: Endpoints.PLAYLIST,
            sectionProps: { lastSeen: getCursor().lastSeen, resultPerPage: PLAYLIST_PAGE_SIZE },
            id: Number(id),
          }),
        ViewTransformers.normalizePlaylist,
      ];
    default:
      throw new Error(`A list of type "${list.type}" can't be paged`);
  }
}

/** The next pages on their way: a list may report its end twice before the first one arrives. */
const nextPages = new Set<string>();

/**
 * Includes the cursor and URL, so the page after a merged one gets a new key. Two lists that share
 * id 7 and cursor `c1` still differ by type and tab, as in
 * `["series_5","season",7,"season",null,"c1"]`.
 */
function getNextPageKey({ attributes, id, type }: NextPageRequest): string {
  const { id: listId, newUrl, paging, tab, type: listType } = attributes;
  return JSON.stringify([getViewId(type, id), listType, listId, tab, newUrl, paging?.lastSeen]);
}

export function* handleViewFetchNextRequest({ payload }: Request<NextPageRequest>) {
  const { attributes, id, type, seriesId } = payload;
  const key = getNextPageKey(payload);
  // Returns before the `try`; otherwise `finally` would release the key that the first request
  // still holds.
  if (nextPages.has(key)) return;
  nextPages.add(key);
  try {
    const [send, merge] = getPager(payload);
    const response = yield* requestUnlessReplaced(payload, send);
    if (!response) return;
    // Reads the view after the response: another of its lists may have grown meanwhile.
    const state = (yield select(ViewSelectors.getState)) as ViewState;
    const context = { attributes, id, viewTemplate: type, seriesId };
    const newElements = merge(response, context, state);
    yield put(ViewActions.fetchNextSuccess({ ...context, newElements }));
  } catch {
    yield put(ViewActions.fetchFailure(payload));
  } finally {
    // Runs after success, failure and a dropped response alike, so the same page can be requested
    // again.
    nextPages.delete(key);
  }
}

export function* handleViewFormSubmitRequest({ payload }: Request<FormRequest>) {
  const { url, formData, viewId, viewType } = payload;
  try {
    const response: unknown = yield call(ViewApi.submitForm, url, formData);
    // The target is spread last, so a response field of the same name can't redirect the result to
    // another view.
    yield put(ViewActions.submitFormSuccess({ ...Object(response), viewId, viewType }));
  } catch {
    yield put(ViewActions.submitFormFailure(payload));
  }
}

/**
 * `EMPTY` and `RESET_VIEW_BY_ID` have no handler here; in these sagas they only end running
 * requests, through `replacesView`.
 */
export const viewSagas = [
  watchEvery(Types.FETCH_REQUEST, handleViewFetchRequest),
  watchEvery(Types.FETCH_NEXT_REQUEST, handleViewFetchNextRequest),
  watchEvery(Types.UPDATE_REQUEST, handleUpdateFetchRequest),
  watchEvery(Types.FORM_SUBMIT_REQUEST, handleViewFormSubmitRequest),
];
