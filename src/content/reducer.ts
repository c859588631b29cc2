import type { AppAction } from '#/base/store';
import { LiveEventActionTypes } from '#/flows/liveEvent/actions';
import { PopularActionTypes } from '#/flows/popular/actions';
import { hasPopularEvents, type PopularPage, type PopularResponse } from '#/flows/popular/types';
import { UpcomingActionTypes } from '#/flows/upcoming/actions';
import { LegacySearchActionTypes } from '#/lists/search/actionTypes';
import { WatchlistActionTypes } from '#/lists/watchlist/actionTypes';
import { UpNextActionTypes } from '#/player/upNext/actionTypes';
import { VideoActionTypes } from '#/player/video/actionTypes';
import {
  type ContentFailure,
  type ContentList,
  ContentActionTypes as ContentTypes,
  type NowPlayingMessage,
  type PremiereUpdates,
  type ProgrammingUpdate,
  type ShortcutsPage,
} from './actions';
import { contentInitialState, eventsInitialState, tagInitialState } from './initialState';
import { patchBucket, patchEvent, patchTag, storeRecords } from './reducers/changes';
import {
  addGuideChannels,
  extendGuideRow,
  setFavouriteChannels,
  updateLiveProgramme,
  updateNowPlaying,
  updateProgrammes,
} from './reducers/guide';
import {
  mergeList,
  setFavourite,
  setLive,
  storeEventVideos,
  storeList,
  storeRecord,
  storeSessionVideo,
  storeTagVideos,
  updatePremieres,
} from './reducers/records';
import {
  appendShortcuts,
  emptySection,
  markFailure,
  startNextPage,
  startSection,
  startShortcuts,
  storeSectionPage,
} from './reducers/sections';
import {
  addToWatchlistRow,
  addWatchlistEntries,
  confirmWatchlistRow,
  mergeWatchlist,
  removeFromWatchlistRow,
  removeWatchlistEntries,
  storeWatchlistPage,
  undoWatchlistRow,
  type WatchlistResponse,
} from './reducers/watchlists';
import type {
  FavouriteChannelRequest,
  FavouriteRequest,
  ProgrammesResponse,
  SectionPage,
} from './requests';
import type {
  ContentId,
  ContentItem,
  ContentKey,
  ContentState,
  ProgrammingInfo,
  ServiceBucket,
} from './types';

type WithId = { id: ContentId };
type WithEventId = { eventId: ContentId };
type WithSection = { section: string };
type WithBucketId = { bucketId: string };

/**
 * The only writer of the content store. Answers of other domains that carry records end here, too,
 * so that every screen sees one record for each key.
 */
export function contentReducer(
  state: ContentState = contentInitialState,
  { type, payload }: AppAction,
): ContentState {
  switch (type) {
    case ContentTypes.EMPTY:
      return contentInitialState;

    // Sections and rows
    case ContentTypes.EMPTY_SECTION:
      return emptySection(state, (payload as WithSection).section);
    case ContentTypes.FETCH_CONTENT_REQUEST:
      return startSection(state, (payload as WithSection).section);
    case ContentTypes.FETCH_CONTENT_NEXT_PAGE_REQUEST:
    case ContentTypes.FETCH_EPG_BY_CHANNEL_ID_REQUEST:
      return startNextPage(state, payload as WithSection & Partial<WithBucketId>);
    case ContentTypes.FETCH_CONTENT_SUCCESS:
      return storeSectionPage(state, payload as SectionPage);
    case ContentTypes.FETCH_CONTENT_FAILURE:
      return markFailure(state, payload as ContentFailure);
    case ContentTypes.FETCH_SHORTCUTS_REQUEST:
      return startShortcuts(state, (payload as WithSection).section);
    case ContentTypes.FETCH_SHORTCUTS_SUCCESS:
      return appendShortcuts(state, payload as ShortcutsPage);

    // Records, and lists of them
    case ContentTypes.FETCH_CONTENT_BY_ID_SUCCESS:
    case ContentTypes.FETCH_CONTENT_BY_ID_V5_SUCCESS:
      return storeRecord(state, payload as ContentItem);
    case ContentTypes.FETCH_CONTENTS_BY_EVENT_ID_REQUEST: {
      const { eventId } = payload as WithEventId;
      return patchEvent(state, eventId, { ...eventsInitialState, isFetching: true });
    }
    case ContentTypes.FETCH_CONTENTS_BY_EVENT_ID_SUCCESS:
      return storeEventVideos(state, payload as ContentList & WithEventId);
    case ContentTypes.FETCH_CONTENTS_BY_TAG_REQUEST:
      return patchTag(state, (payload as WithId).id, tagInitialState);
    case ContentTypes.FETCH_NEXT_CONTENTS_BY_TAG_REQUEST: {
      const loading = { error: false, isFetching: false, isFetchingNext: true };
      return patchTag(state, (payload as WithId).id, loading);
    }
    case ContentTypes.FETCH_CONTENTS_BY_TAG_SUCCESS:
      return storeTagVideos(state, payload as ContentList & WithId, false);
    case ContentTypes.FETCH_NEXT_CONTENTS_BY_TAG_SUCCESS:
      return storeTagVideos(state, payload as ContentList & WithId, true);
    case ContentTypes.FAVOURITE_CONTENT_SUCCESS:
      return setFavourite(state, payload as FavouriteRequest);
    case ContentTypes.UPDATE_PREMIERE_VODS_SUCCESS:
      return updatePremieres(state, payload as PremiereUpdates);

    // The guide
    case ContentTypes.FETCH_EPG_NEXT_PROGRAMME_REQUEST: {
      const loading = { isFetchingNext: true, isFetchingNextProgrammes: true };
      return patchBucket(state, (payload as WithBucketId).bucketId, loading);
    }
    case ContentTypes.FETCH_EPG_NEXT_PROGRAMME_SUCCESS:
      return extendGuideRow(state, payload as ProgrammesResponse & WithBucketId);
    case ContentTypes.FETCH_EPG_BY_CHANNEL_ID_SUCCESS:
      return addGuideChannels(state, payload as ServiceBucket);
    case ContentTypes.FAVOURITE_EPG_CHANNEL_SUCCESS:
      return setFavouriteChannels(state, payload as FavouriteChannelRequest);
    case ContentTypes.UPDATE_PROGRAMMING_INFO:
      return updateProgrammes(state, payload as ProgrammingUpdate);
    case ContentTypes.UPDATE_LIVE_PROGRAMME:
      return updateLiveProgramme(state, payload as WithId & { programme: ProgrammingInfo });
    case ContentTypes.UPDATE_LOCALIZED_LIVE_PROGRAMME:
      return updateNowPlaying(state, payload as NowPlayingMessage);

    // Live, popular and upcoming events
    case LiveEventActionTypes.FETCH_SUCCESS:
    case LiveEventActionTypes.FETCH_NEXT_PAGE_SUCCESS:
    case UpcomingActionTypes.FETCH_SUCCESS:
    case UpcomingActionTypes.FETCH_NEXT_PAGE_SUCCESS:
      return storeList(state, (payload as { events?: ContentItem[] }).events);
    case LiveEventActionTypes.ADDED_EVENT:
      return setLive(state, (payload as WithId).id, true);
    case LiveEventActionTypes.REMOVED_EVENT:
      return setLive(state, payload as ContentId, false);
    case PopularActionTypes.FETCH_SUCCESS: {
      const { popularEvents, popularVods } = payload as Partial<PopularResponse>;
      return storeList(storeList(state, popularEvents?.events), popularVods?.vods);
    }
    case PopularActionTypes.FETCH_NEXT_PAGE_SUCCESS: {
      const page = payload as PopularPage;
      return storeList(state, hasPopularEvents(page) ? page.events : page.vods);
    }

    // The player
    case VideoActionTypes.CREATE_VIDEO_SESSION_SUCCESS:
      return storeSessionVideo(state, (payload as { video: ContentItem }).video);
    case UpNextActionTypes.FETCH_SUCCESS: {
      const answer = payload as { precedingVods?: ContentItem[]; followingVods?: ContentItem[] };
      return mergeList(mergeList(state, answer.precedingVods), answer.followingVods);
    }

    // Search and watchlists
    case LegacySearchActionTypes.FETCH_SEARCH_SUCCESS:
    case LegacySearchActionTypes.FETCH_SEARCH_NEXT_PAGE_SUCCESS:
      return storeRecords(state, (payload as { data: Record<ContentKey, ContentItem> }).data);
    case WatchlistActionTypes.ADD_CONTENT_REQUEST: {
      const { content } = payload as { content: (WithId & { contentType: string })[] };
      return addToWatchlistRow(state, content);
    }
    case WatchlistActionTypes.REMOVE_CONTENT_REQUEST: {
      const removed = payload as { contentId: ContentId; contentType: string };
      return removeFromWatchlistRow(state, removed);
    }
    case WatchlistActionTypes.ADD_CONTENT_SUCCESS: {
      const { watchlist } = payload as { watchlist: WatchlistResponse };
      return addWatchlistEntries(confirmWatchlistRow(state), watchlist);
    }
    case WatchlistActionTypes.REMOVE_CONTENT_SUCCESS: {
      const { watchlist } = payload as { watchlist: WatchlistResponse };
      return removeWatchlistEntries(confirmWatchlistRow(state), watchlist);
    }
    case WatchlistActionTypes.ERROR:
      return undoWatchlistRow(state);
    case WatchlistActionTypes.FETCH_BY_ID_SUCCESS:
      return mergeWatchlist(state, payload as WatchlistResponse);
    case WatchlistActionTypes.FETCH_NEXT_CONTENT_SUCCESS:
    case WatchlistActionTypes.FETCH_NEXT_VODS_SUCCESS:
      return storeWatchlistPage(state, payload as WatchlistResponse);

    default:
      return state;
  }
}
