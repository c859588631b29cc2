import { createAction } from '#/base/createAction';
import type { MessageProgramme } from './programmes';
import type {
  ContentByIdRequest,
  ContentByIdV5Request,
  ContentsByEventIdRequest,
  ContentsByTagRequest,
  EPGByChannelIdRequest,
  FavouriteChannelRequest,
  FavouriteRequest,
  NextProgrammesRequest,
  PastProgrammesRequest,
  ProgrammesResponse,
  SectionPage,
  SectionRequest,
  ShortcutsRequest,
  ShortcutsResponse,
} from './requests';
import type {
  ContentId,
  ContentItem,
  Paging,
  ProgrammingInfo,
  ServiceBucket,
  ServiceProgramme,
} from './types';

export const ContentActionTypes = {
  EMPTY: '[Content] EMPTY',
  EMPTY_SECTION: '[Content] EMPTY_SECTION',
  FETCH_CONTENT_REQUEST: '[Content] FETCH_REQUEST',
  FETCH_CONTENT_SUCCESS: '[Content] FETCH_SUCCESS',
  FETCH_CONTENT_FAILURE: '[Content] FETCH_FAILURE',
  FETCH_CONTENT_NEXT_PAGE_REQUEST: '[Content] FETCH_NEXT_PAGE_REQUEST',
  FETCH_CONTENT_NEXT_FAILURE: '[Content] FETCH_NEXT_CONTENT_FAILURE',
  FETCH_CONTENT_BY_ID_REQUEST: '[Content] FETCH_CONTENT_BY_ID_REQUEST',
  FETCH_CONTENT_BY_ID_SUCCESS: '[Content] FETCH_CONTENT_BY_ID_SUCCESS',
  FETCH_CONTENT_BY_ID_V5_REQUEST: '[Content] FETCH_CONTENT_BY_ID_V5_REQUEST',
  FETCH_CONTENT_BY_ID_V5_SUCCESS: '[Content] FETCH_CONTENT_BY_ID_V5_SUCCESS',
  FETCH_CONTENTS_BY_EVENT_ID_REQUEST: '[Content] FETCH_CONTENTS_BY_EVENT_ID_REQUEST',
  FETCH_CONTENTS_BY_EVENT_ID_SUCCESS: '[Content] FETCH_CONTENTS_BY_EVENT_ID_SUCCESS',
  FETCH_CONTENTS_BY_TAG_REQUEST: '[Content] FETCH_CONTENTS_BY_REQUEST',
  FETCH_CONTENTS_BY_TAG_SUCCESS: '[Content] FETCH_CONTENTS_BY_SUCCESS',
  FETCH_NEXT_CONTENTS_BY_TAG_REQUEST: '[Content] FETCH_NEXT_CONTENTS_BY_TAG_REQUEST',
  FETCH_NEXT_CONTENTS_BY_TAG_SUCCESS: '[Content] FETCH_NEXT_CONTENTS_BY_TAG_SUCCESS',
  FETCH_EPG_NEXT_PROGRAMME_REQUEST: '[Content] FETCH_EPG_NEXT_PROGRAMME_REQUEST',
  FETCH_EPG_NEXT_PROGRAMME_SUCCESS: '[Content] FETCH_EPG_NEXT_PROGRAMME_SUCCESS',
  FETCH_EPG_BY_CHANNEL_ID_REQUEST: '[Content] FETCH_EPG_BY_CHANNEL_ID_REQUEST',
  FETCH_EPG_BY_CHANNEL_ID_SUCCESS: '[Content] FETCH_EPG_BY_CHANNEL_ID_SUCCESS',
  FETCH_EPG_CATEGORY_CHANNEL_REQUEST: '[Content] FETCH_EPG_CATEGORY_CHANNEL_REQUEST',
  FETCH_EPG_CATEGORY_CHANNEL_SUCCESS: '[Content] FETCH_EPG_CATEGORY_CHANNEL_SUCCESS',
  FAVOURITE_CONTENT_SUCCESS: '[Content] FAVOURITE_SUCCESS',
  FAVOURITE_CONTENT_FAILURE: '[Content] FAVOURITE_FAILURE',
  FAVOURITE_CONTENT_REQUEST: '[Content] FAVOURITE_REQUEST',
  FAVOURITE_EPG_CHANNEL_SUCCESS: '[Content] FAVOURITE_EPG_CHANNEL_SUCCESS',
  FAVOURITE_EPG_CHANNEL_FAILURE: '[Content] FAVOURITE_EPG_CHANNEL_FAILURE',
  FAVOURITE_EPG_CHANNEL_REQUEST: '[Content] FAVOURITE_EPG_CHANNEL_REQUEST',
  UPDATE_LOCALIZED_LIVE_PROGRAMME: '[Content] UPDATE_LOCALIZED_LIVE_PROGRAMME',
  UPDATE_LIVE_PROGRAMME: '[Content] UPDATE_LIVE_PROGRAMME',
  FETCH_SHORTCUTS_REQUEST: '[Content] FETCH_BUCKET_SHORTCUTS_REQUEST',
  FETCH_SHORTCUTS_SUCCESS: '[Content] FETCH_BUCKET_SHORTCUTS_SUCCESS',
  FETCH_PAST_PROGRAMMES: '[Content] FETCH_PAST_PROGRAMMES',
  UPDATE_PROGRAMMING_INFO: '[Content] UPDATE_PROGRAMMING_INFO',
  UPDATE_PREMIERE_VODS: '[Content] UPDATE_PREMIERE_VODS',
  UPDATE_PREMIERE_VODS_SUCCESS: '[Content] UPDATE_PREMIERE_VODS_SUCCESS',
} as const;

/** Each context that is present is marked as failed. */
export interface ContentFailure {
  section?: string;
  bucketId?: string;
  eventId?: ContentId;
  /** A tag id. */
  id?: ContentId;
  [errorField: string]: unknown;
}

export interface ContentList {
  contentList: ContentItem[];
  paging: Paging;
}

export interface ShortcutsPage {
  section: string;
  /** The section's paging. */
  paging?: Paging;
  bucketShortcuts: ShortcutsResponse;
}

/** A live message about the programmes on air. */
export interface NowPlayingMessage {
  programmingInfo: {
    liveEventId: ContentId;
    currentProgramme?: MessageProgramme;
    nextProgramme?: MessageProgramme;
    defaultLocale?: { language: string; region: string };
  }[];
  preferredLocale?: string | null;
}

/** One live event with its programmes, or several events with one list each. */
export type ProgrammingUpdate =
  | { contentId: ContentId; programmes?: ServiceProgramme[] }
  | { contentId: ContentId[]; programmes: (ServiceProgramme[] | undefined)[] };

/** Keyed by video id. */
export type PremiereUpdates = Record<
  string,
  { isPremiereVodCurrentlyLive: boolean; shouldRemoveRelease: boolean }
>;

const Types = ContentActionTypes;

export const ContentActions = {
  empty: () => createAction(Types.EMPTY),
  emptySection: (payload: { section: string }) => createAction(Types.EMPTY_SECTION, payload),

  fetchContentRequest: (payload: SectionRequest) =>
    createAction(Types.FETCH_CONTENT_REQUEST, payload),
  fetchContentSuccess: (payload: SectionPage) => createAction(Types.FETCH_CONTENT_SUCCESS, payload),
  fetchContentFailure: (payload: ContentFailure) =>
    createAction(Types.FETCH_CONTENT_FAILURE, payload),
  fetchContentNextPageRequest: (payload: SectionRequest) =>
    createAction(Types.FETCH_CONTENT_NEXT_PAGE_REQUEST, payload),
  fetchContentNextFailure: (payload?: unknown) =>
    createAction(Types.FETCH_CONTENT_NEXT_FAILURE, payload),

  fetchContentByIdRequest: (payload: ContentByIdRequest) =>
    createAction(Types.FETCH_CONTENT_BY_ID_REQUEST, payload),
  fetchContentByIdSuccess: (payload: ContentItem) =>
    createAction(Types.FETCH_CONTENT_BY_ID_SUCCESS, payload),
  fetchContentByIdV5Request: (payload: ContentByIdV5Request) =>
    createAction(Types.FETCH_CONTENT_BY_ID_V5_REQUEST, payload),
  fetchContentByIdV5Success: (payload: ContentItem) =>
    createAction(Types.FETCH_CONTENT_BY_ID_V5_SUCCESS, payload),

  fetchContentsByEventId: (payload: ContentsByEventIdRequest) =>
    createAction(Types.FETCH_CONTENTS_BY_EVENT_ID_REQUEST, payload),
  fetchContentsByEventIdSuccess: (payload: ContentList & { eventId: ContentId }) =>
    createAction(Types.FETCH_CONTENTS_BY_EVENT_ID_SUCCESS, payload),
  fetchContentsByTag: (payload: ContentsByTagRequest) =>
    createAction(Types.FETCH_CONTENTS_BY_TAG_REQUEST, payload),
  fetchContentsByTagSuccess: (payload: ContentList & { id: ContentId }) =>
    createAction(Types.FETCH_CONTENTS_BY_TAG_SUCCESS, payload),
  fetchNextContentsByTag: (payload: ContentsByTagRequest) =>
    createAction(Types.FETCH_NEXT_CONTENTS_BY_TAG_REQUEST, payload),
  fetchNextContentsByTagSuccess: (payload: ContentList & { id: ContentId }) =>
    createAction(Types.FETCH_NEXT_CONTENTS_BY_TAG_SUCCESS, payload),

  fetchEPGNextProgrammesRequest: (payload: NextProgrammesRequest) =>
    createAction(Types.FETCH_EPG_NEXT_PROGRAMME_REQUEST, payload),
  fetchEPGNextProgrammesSuccess: (payload: ProgrammesResponse & { bucketId: string }) =>
    createAction(Types.FETCH_EPG_NEXT_PROGRAMME_SUCCESS, payload),
  fetchEPGByChannelIdRequest: (payload: EPGByChannelIdRequest) =>
    createAction(Types.FETCH_EPG_BY_CHANNEL_ID_REQUEST, payload),
  fetchEPGByChannelIdSuccess: (payload: ServiceBucket) =>
    createAction(Types.FETCH_EPG_BY_CHANNEL_ID_SUCCESS, payload),
  fetchEPGCategoryChannelRequest: (payload: { categoryId: ContentId; bucketId: string }) =>
    createAction(Types.FETCH_EPG_CATEGORY_CHANNEL_REQUEST, payload),
  fetchEPGCategoryChannelSuccess: (payload?: unknown) =>
    createAction(Types.FETCH_EPG_CATEGORY_CHANNEL_SUCCESS, payload),

  favouriteContentSuccess: (payload: FavouriteRequest) =>
    createAction(Types.FAVOURITE_CONTENT_SUCCESS, payload),
  favouriteContentFailure: (payload: ContentFailure) =>
    createAction(Types.FAVOURITE_CONTENT_FAILURE, payload),
  favouriteContentRequest: (payload: FavouriteRequest) =>
    createAction(Types.FAVOURITE_CONTENT_REQUEST, payload),
  favouriteEPGChannelSuccess: (payload: FavouriteChannelRequest) =>
    createAction(Types.FAVOURITE_EPG_CHANNEL_SUCCESS, payload),
  favouriteEPGChannelFailure: (payload: unknown) =>
    createAction(Types.FAVOURITE_EPG_CHANNEL_FAILURE, payload),
  favouriteEPGChannelRequest: (payload: FavouriteChannelRequest) =>
    createAction(Types.FAVOURITE_EPG_CHANNEL_REQUEST, payload),

  updateLocalisedLiveProgramme: (payload: NowPlayingMessage) =>
    createAction(Types.UPDATE_LOCALIZED_LIVE_PROGRAMME, payload),
  updateLiveProgramme: (payload: { id: ContentId; programme: Partial<ProgrammingInfo> }) =>
    createAction(Types.UPDATE_LIVE_PROGRAMME, payload),
  updateProgrammingInfo: (payload: ProgrammingUpdate) =>
    createAction(Types.UPDATE_PROGRAMMING_INFO, payload),
  fetchPastProgrammes: (payload: PastProgrammesRequest) =>
    createAction(Types.FETCH_PAST_PROGRAMMES, payload),

  fetchContentBucketShortcutsRequest: (payload: ShortcutsRequest) =>
    createAction(Types.FETCH_SHORTCUTS_REQUEST, payload),
  fetchContentBucketShortcutsSuccess: (payload: ShortcutsPage) =>
    createAction(Types.FETCH_SHORTCUTS_SUCCESS, payload),

  fetchUpdateUpcomingPremiereVods: () => createAction(Types.UPDATE_PREMIERE_VODS),
  fetchUpdateUpcomingPremiereVodsSuccess: (payload: PremiereUpdates) =>
    createAction(Types.UPDATE_PREMIERE_VODS_SUCCESS, payload),
};
