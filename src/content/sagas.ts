import { call, put, race, select, take } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { watchEvery, watchLatest } from '#/base/watchers';
import { getTimezoneOffset } from '#/labels/dates/timeZones';
import {
  ContentActions,
  ContentActionTypes,
  type ContentFailure,
  type PremiereUpdates,
} from './actions';
import { ContentApi } from './api';
import { isBucketResponse } from './contentKinds';
import { sectionInitialState } from './initialState';
import { getVodReleaseStatus } from './releases';
import type {
  BucketProps,
  ContentByIdRequest,
  ContentByIdV5Request,
  ContentItemsResponse,
  ContentsByEventIdRequest,
  ContentsByTagRequest,
  EPGByChannelIdRequest,
  FavouriteChannelRequest,
  FavouriteRequest,
  NextProgrammesRequest,
  PastProgrammesRequest,
  ProgrammesResponse,
  SectionProps,
  SectionRequest,
  SectionResponse,
  ShortcutsRequest,
  ShortcutsResponse,
} from './requests';
import { ContentSelectors } from './selectors';
import { contentKey } from './transformers/normalizeContent';
import type {
  ContentBucket,
  ContentId,
  ContentItem,
  Paging,
  SectionState,
  ServiceBucket,
} from './types';
import { ContentSection, DisplayMode, Endpoints } from './vocabulary';

type Request<Payload> = Required<Action<Payload>>;

const BUCKETS_PER_PAGE = 5;
const SHORTCUTS_PER_PAGE = 20;
const RESULTS_PER_BUCKET = 5;

/** The error's fields, which a saga merges with details of its request. */
const fieldsOf = (failure: unknown): object => ({ ...(failure as object) });

const getZoneOffset = (section: string): { zoneOffset?: string } =>
  section === ContentSection.SCHEDULE ? { zoneOffset: getTimezoneOffset() } : {};

function getSectionProps(
  { section, sectionProps: props = {} }: SectionRequest,
  paging: Paging | undefined,
  isNextPage: boolean,
): SectionProps {
  return {
    bucketPerPage: props.bucketPerPage || BUCKETS_PER_PAGE,
    bucketShortcutsPerPage: props.bucketShortcutsPerPage || SHORTCUTS_PER_PAGE,
    resultPerPage: props.resultPerPage || RESULTS_PER_BUCKET,
    displayContentAvailableOnSignIn: props.displayContentAvailableOnSignIn,
    displayEmptyBucketShortcuts: props.displayEmptyBucketShortcuts || DisplayMode.SHOW,
    displayEpgBuckets: props.displayEpgBuckets || DisplayMode.HIDE,
    displayGeoblocked: props.displayGeoblocked,
    displaySectionLinkBuckets: props.displaySectionLinkBuckets || DisplayMode.SHOW,
    premiereEventContentDisplay: props.premiereEventContentDisplay || DisplayMode.SHOW,
    ...(isNextPage && { lastSeen: props.lastSeen || paging?.lastSeen }),
    ...getZoneOffset(section),
  };
}

/** The identifiers that the API uses for a stored row. */
const getRowNames = ({ name, exid }: ContentBucket) => ({
  bucket: name,
  ...(exid && { bucketExid: exid }),
});

function getBucketProps(
  { section, sectionProps: props = {} }: SectionRequest,
  row: ContentBucket,
  isNextPage: boolean,
): BucketProps {
  return {
    resultPerPage: props.resultPerPage || RESULTS_PER_BUCKET,
    displayContentAvailableOnSignIn: props.displayContentAvailableOnSignIn,
    displayGeoblocked: props.displayGeoblocked,
    premiereEventContentDisplay: props.premiereEventContentDisplay || DisplayMode.SHOW,
    ...(isNextPage && { lastSeen: row.paging?.lastSeen }),
    ...getZoneOffset(section),
  };
}

/** Lists with their own endpoint also return `type` and `paging`, but are not rows. */
function isSingleRow(
  response: SectionResponse,
  endpoint: string = Endpoints.CONTENT,
): response is ServiceBucket {
  return endpoint === Endpoints.CONTENT && isBucketResponse(response);
}

/** Returns the response, or undefined if a newer request supersedes this one first. */
function* callUnlessSuperseded<Data>(
  request: () => Promise<Data>,
  isSupersededBy: (action: Action) => boolean,
) {
  const effects = { response: call(request), superseded: take(isSupersededBy) };
  const { response }: { response?: Data } = yield race(effects);
  return response;
}

/**
 * A page requested before a refresh would otherwise become the first page of the cleared section.
 */
const isRefreshOf =
  ({ section, id }: SectionRequest) =>
  ({ type, payload }: Action): boolean => {
    if (type !== ContentActionTypes.FETCH_CONTENT_REQUEST) return false;
    const newer = payload as SectionRequest;
    return newer.isRefresh === true && newer.section === section && newer.id === id;
  };

/**
 * Whether the whole list has been reloaded since the row's next page was requested. The pages
 * between the first one and that one are then missing.
 */
function* isOvertaken({ bucketId, paging }: ContentBucket) {
  const current: ContentBucket | undefined = yield select(ContentSelectors.getBucketById, bucketId);
  return current?.paging?.lastSeen !== paging?.lastSeen;
}

/** Fetches a page of a section, or of a stored row if the request specifies one. */
export function* handleFetchContentRequest({
  payload,
  isFetchNext = false,
}: Request<SectionRequest> & { isFetchNext?: boolean }) {
  const { section, bucketId, isUpdate } = payload;
  let row: ContentBucket | undefined;
  try {
    if (payload.isRefresh) yield put(ContentActions.emptySection({ section }));
    const { paging }: SectionState = yield select(ContentSelectors.getSection, section);
    if (bucketId) row = yield select(ContentSelectors.getBucketById, bucketId);

    const request = { ...payload };
    if (row) {
      Object.assign(request, getRowNames(row));
      request.bucketProps = getBucketProps(payload, row, isFetchNext);
    } else if (!bucketId) {
      request.sectionProps = getSectionProps(payload, paging, isFetchNext);
    }
    const response = yield* callUnlessSuperseded(
      () => ContentApi.getSection(request),
      isRefreshOf(payload),
    );
    if (!response || (row && isFetchNext && (yield* isOvertaken(row)))) return;

    const page =
      row && isSingleRow(response, payload.endpoint)
        ? { buckets: [response], paging }
        : { ...response, ...(section === ContentSection.PLAYLIST && { playlist: response }) };
    const paginatedBucketId = row && bucketId;
    yield put(
      ContentActions.fetchContentSuccess({ ...page, paginatedBucketId, section, isUpdate }),
    );
    payload.onSuccess?.();
  } catch (failure) {
    // The section shown is still good.
    if (isUpdate || (row && isFetchNext && (yield* isOvertaken(row)))) return;
    yield put(ContentActions.fetchContentFailure({ ...fieldsOf(failure), section, bucketId }));
  }
}

export function* handleFetchNextContentRequest(action: Request<SectionRequest>) {
  yield call(handleFetchContentRequest, { ...action, isFetchNext: true });
}

export function* handleFetchBucketShortcuts({ payload }: Request<ShortcutsRequest>) {
  const { section, sectionProps } = payload;
  try {
    const stored: SectionState = yield select(ContentSelectors.getSection, section);
    if (stored === sectionInitialState) return;
    const { paging } = stored;
    const bucketShortcuts: ShortcutsResponse = yield call(ContentApi.getBucketShortcuts, {
      sectionName: section,
      lastSeen: sectionProps.lastSeen,
      resultPerPage: sectionProps.resultPerPage,
    });
    yield put(
      ContentActions.fetchContentBucketShortcutsSuccess({ section, paging, bucketShortcuts }),
    );
  } catch {
    // The loaded shortcuts still work, and nothing is waiting for more.
  }
}

export function* handleFavouriteContentRequest({ payload }: Request<FavouriteRequest>) {
  const { id, type, favourite } = payload;
  try {
    const change = favourite ? ContentApi.createVodFavourite : ContentApi.deleteVodFavourite;
    const response: object = yield call(change, id);
    yield put(ContentActions.favouriteContentSuccess({ ...response, id, type, favourite }));
    payload.onSuccess?.();
  } catch (failure) {
    yield put(ContentActions.favouriteContentFailure({ ...fieldsOf(failure), id }));
    payload.onFailure?.();
  }
}

/** A finished event remains available as videos, so fetch those when the item request fails. */
export function* reportFailureById(id: ContentId, failure: unknown) {
  yield put(ContentActions.fetchContentsByEventId({ eventId: id }));
  yield put(ContentActions.fetchContentFailure(failure as ContentFailure));
}

function* isMissing({ id, type, force }: ContentByIdRequest) {
  const record: ContentItem | undefined = yield select(
    ContentSelectors.getContent,
    contentKey(type, id),
  );
  return force || record?.id === undefined;
}

export function* handleFetchContentById({ payload }: Action<ContentByIdRequest>) {
  if (!payload) return;
  try {
    const shouldFetch: boolean = yield call(isMissing, payload);
    if (!shouldFetch) return;
    const record: ContentItem = yield call(ContentApi.getById, payload);
    yield put(ContentActions.fetchContentByIdSuccess(record));
  } catch (failure) {
    yield call(reportFailureById, payload.id, failure);
    payload.onFailure?.();
  }
}

export function* handleFetchContentByIdV5({ payload }: Action<ContentByIdV5Request>) {
  if (!payload?.mediaCapabilities) return;
  try {
    const shouldFetch: boolean = yield call(isMissing, payload);
    if (!shouldFetch) return;
    const record: ContentItem = yield call(ContentApi.getByIdV5, payload);
    yield put(ContentActions.fetchContentByIdV5Success(record));
  } catch (failure) {
    yield call(reportFailureById, payload.id, failure);
  }
}

export function* handleFetchContentsByEventId({ payload }: Action<ContentsByEventIdRequest>) {
  if (!payload) return;
  const { eventId } = payload;
  try {
    const response: ContentItemsResponse = yield call(ContentApi.getContentsByEventId, payload);
    const { contentItems: contentList, paging } = response;
    yield put(ContentActions.fetchContentsByEventIdSuccess({ contentList, eventId, paging }));
  } catch (failure) {
    yield put(ContentActions.fetchContentFailure({ ...fieldsOf(failure), eventId }));
  }
}

export function* handleFetchContentsByTag({ payload }: Action<ContentsByTagRequest>) {
  if (!payload) return;
  const { id, lastSeen } = payload;
  try {
    const response: ContentItemsResponse = yield call(ContentApi.getContentsByTag, payload);
    const page = { contentList: response.contentItems, id, paging: response.paging };
    yield put(
      lastSeen
        ? ContentActions.fetchNextContentsByTagSuccess(page)
        : ContentActions.fetchContentsByTagSuccess(page),
    );
  } catch (failure) {
    yield put(ContentActions.fetchContentFailure({ ...fieldsOf(failure), id }));
  }
}

/** Only a repeat supersedes a request: other rows and other windows need their own responses. */
const isRepeatOf =
  ({ bucketId, from, to }: NextProgrammesRequest) =>
  ({ type, payload }: Action): boolean => {
    if (type !== ContentActionTypes.FETCH_EPG_NEXT_PROGRAMME_REQUEST) return false;
    const newer = payload as NextProgrammesRequest;
    return newer.bucketId === bucketId && newer.from === from && newer.to === to;
  };

export function* handleFetchEPGProgrammeRequest({ payload }: Request<NextProgrammesRequest>) {
  const { bucketId } = payload;
  try {
    const channels: ContentId[] = yield select(
      ContentSelectors.getEPGChannelIdsByBucketId,
      bucketId,
    );
    const response = yield* callUnlessSuperseded(
      () => ContentApi.getEPGNextProgrammes({ ...payload, channels }),
      isRepeatOf(payload),
    );
    if (response)
      yield put(ContentActions.fetchEPGNextProgrammesSuccess({ ...response, bucketId }));
  } catch (failure) {
    yield put(ContentActions.fetchContentFailure({ ...fieldsOf(failure), bucketId }));
  }
}

export function* handleFetchEPGCategoryChannelRequest({
  payload,
}: Request<{ categoryId: ContentId; bucketId: string }>) {
  const { bucketId } = payload;
  try {
    const response: ProgrammesResponse = yield call(ContentApi.getEPGChannelsByCategoryId, payload);
    yield put(ContentActions.fetchEPGNextProgrammesSuccess({ ...response, bucketId }));
  } catch (failure) {
    yield put(ContentActions.fetchContentFailure({ ...fieldsOf(failure), bucketId }));
  }
}

export function* handleFavouriteEPGChannelRequest({ payload }: Request<FavouriteChannelRequest>) {
  const { channelIds, shouldFavourite } = payload;
  try {
    const change = shouldFavourite
      ? ContentApi.favouriteEPGChannels
      : ContentApi.unfavouriteEPGChannels;
    yield call(change, channelIds);
    yield put(ContentActions.favouriteEPGChannelSuccess(payload));
  } catch (failure) {
    yield put(ContentActions.favouriteEPGChannelFailure(failure));
    payload.onFailure?.();
  }
}

export function* handleFetchEpgContentByChannelId({ payload }: Request<EPGByChannelIdRequest>) {
  const { section, bucketId, bucketProps, isRefresh } = payload;
  if (isRefresh) yield put(ContentActions.emptySection({ section }));
  if (!bucketId) return;
  try {
    const row: ContentBucket | undefined = yield select(ContentSelectors.getBucketById, bucketId);
    if (!row) throw new Error(`There is no row ${bucketId} to add channels to`);
    const response: ServiceBucket = yield call(ContentApi.getEPGChannelsByChannelId, {
      section,
      ...getRowNames(row),
      bucketProps,
    });
    yield put(ContentActions.fetchEPGByChannelIdSuccess(response));
  } catch (failure) {
    yield put(ContentActions.fetchContentFailure({ ...fieldsOf(failure), bucketId }));
  }
}

export function* handleFetchPastProgrammes({ payload }: Request<PastProgrammesRequest>) {
  const { channelId, contentId } = payload;
  try {
    const { channels }: ProgrammesResponse = yield call(ContentApi.getEPGProgrammes, payload);
    const programmes = channels?.[channelId];
    // An empty list would wipe the channel's existing programmes.
    if (programmes?.length) {
      yield put(ContentActions.updateProgrammingInfo({ contentId, programmes }));
    }
  } catch (failure) {
    yield put(ContentActions.fetchContentFailure(failure as ContentFailure));
  }
}

/** Runs when a premiere begins or ends. */
export function* handleUpdateUpcomingPremiereVods() {
  const videos: ContentItem[] = yield select(ContentSelectors.getUpcomingPremiereVods);
  const now = Date.now();
  const updates: PremiereUpdates = {};
  for (const video of videos) {
    const { scheduleAt, finishAt, isLive } = getVodReleaseStatus(video);
    if (!scheduleAt || !finishAt) continue;
    const hasEnded = finishAt < now;
    const hasChanged = video.isPremiereVodCurrentlyLive ? hasEnded : scheduleAt < now;
    if (!hasChanged) continue;
    updates[video.id] = { isPremiereVodCurrentlyLive: isLive, shouldRemoveRelease: hasEnded };
  }
  yield put(ContentActions.fetchUpdateUpcomingPremiereVodsSuccess(updates));
}

const Types = ContentActionTypes;

export const contentSagas = [
  watchEvery(Types.FETCH_CONTENT_REQUEST, handleFetchContentRequest),
  watchEvery(Types.FETCH_CONTENT_NEXT_PAGE_REQUEST, handleFetchNextContentRequest),
  watchEvery(Types.FETCH_SHORTCUTS_REQUEST, handleFetchBucketShortcuts),
  watchEvery(Types.FAVOURITE_CONTENT_REQUEST, handleFavouriteContentRequest),
  watchLatest(Types.FETCH_CONTENT_BY_ID_REQUEST, handleFetchContentById),
  watchLatest(Types.FETCH_CONTENT_BY_ID_V5_REQUEST, handleFetchContentByIdV5),
  watchLatest(Types.FETCH_CONTENTS_BY_EVENT_ID_REQUEST, handleFetchContentsByEventId),
  watchLatest(Types.FETCH_CONTENTS_BY_TAG_REQUEST, handleFetchContentsByTag),
  watchLatest(Types.FETCH_NEXT_CONTENTS_BY_TAG_REQUEST, handleFetchContentsByTag),
  watchEvery(Types.FETCH_EPG_NEXT_PROGRAMME_REQUEST, handleFetchEPGProgrammeRequest),
  watchLatest(Types.FETCH_EPG_CATEGORY_CHANNEL_REQUEST, handleFetchEPGCategoryChannelRequest),
  watchEvery(Types.FAVOURITE_EPG_CHANNEL_REQUEST, handleFavouriteEPGChannelRequest),
  watchLatest(Types.FETCH_EPG_BY_CHANNEL_ID_REQUEST, handleFetchEpgContentByChannelId),
  watchLatest(Types.FETCH_PAST_PROGRAMMES, handleFetchPastProgrammes),
  watchLatest(Types.UPDATE_PREMIERE_VODS, handleUpdateUpcomingPremiereVods),
];
