import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { LiveEventActions } from '#/flows/liveEvent/actions';
import { LiveEventActionTypes } from '#/flows/liveEvent/actions';
import type { PopularActions } from '#/flows/popular/actions';
import { PopularActionTypes } from '#/flows/popular/actions';
import { hasPopularEvents } from '#/flows/popular/types';
import type { UpcomingActions } from '#/flows/upcoming/actions';
import { UpcomingActionTypes } from '#/flows/upcoming/actions';
import type { LegacySearchActions } from '#/lists/search/actions';
import { LegacySearchActionTypes } from '#/lists/search/actions';
import type { WatchlistActions } from '#/lists/watchlist/actions';
import { WatchlistActionTypes } from '#/lists/watchlist/actionTypes';
import type { UpNextActions } from '#/player/upNext/actions';
import { UpNextActionTypes } from '#/player/upNext/actionTypes';
import type { VideoActions } from '#/player/video/actions';
import { VideoActionTypes } from '#/player/video/actionTypes';
import type { ContentActions } from './actions';
import { ContentActionTypes as ContentTypes } from './actions';
import { contentInitialState, eventsInitialState, tagInitialState } from './initialState';
import { mergeRecords, patchBucket, patchEvent, patchTag } from './reducers/changes';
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
  updateSection,
} from './reducers/sections';
import type { WatchlistResponse } from './reducers/watchlists';
import {
  addToWatchlistRow,
  addWatchlistEntries,
  confirmWatchlistRow,
  mergeWatchlist,
  removeFromWatchlistRow,
  removeWatchlistEntries,
  storeWatchlistPage,
  undoWatchlistRow,
} from './reducers/watchlists';
import type { ContentState } from './types';

type ContentStoreAction =
  | ActionOf<
      | typeof ContentActions
      | typeof LegacySearchActions
      | typeof LiveEventActions
      | typeof PopularActions
      | typeof UpcomingActions
      | typeof WatchlistActions
      | typeof UpNextActions
      | typeof VideoActions
    >
  | { type: typeof WatchlistActionTypes.FETCH_NEXT_VODS_SUCCESS; payload: WatchlistResponse };

/**
 * The only writer of the content store. It also handles other domains' responses that contain
 * content items, so that every screen sees the same item for a key.
 */
export function contentReducer(
  state: ContentState = contentInitialState,
  action: AppAction,
): ContentState {
  const { type, payload } = action as ContentStoreAction;
  switch (type) {
    case ContentTypes.EMPTY:
      return contentInitialState;

    // Sections and rows
    case ContentTypes.EMPTY_SECTION:
      return emptySection(state, payload.section);
    case ContentTypes.FETCH_CONTENT_REQUEST:
      return payload.isUpdate ? state : startSection(state, payload.section);
    case ContentTypes.FETCH_CONTENT_NEXT_PAGE_REQUEST:
    case ContentTypes.FETCH_EPG_BY_CHANNEL_ID_REQUEST:
      return startNextPage(state, payload);
    case ContentTypes.FETCH_CONTENT_SUCCESS:
      return payload.isUpdate ? updateSection(state, payload) : storeSectionPage(state, payload);
    case ContentTypes.FETCH_CONTENT_FAILURE:
      return markFailure(state, payload);
    case ContentTypes.FETCH_SHORTCUTS_REQUEST:
      return startShortcuts(state, payload.section);
    case ContentTypes.FETCH_SHORTCUTS_SUCCESS:
      return appendShortcuts(state, payload);

    // Items and item lists
    case ContentTypes.FETCH_CONTENT_BY_ID_SUCCESS:
    case ContentTypes.FETCH_CONTENT_BY_ID_V5_SUCCESS:
      return storeRecord(state, payload);
    case ContentTypes.FETCH_CONTENTS_BY_EVENT_ID_REQUEST: {
      const { eventId } = payload;
      return patchEvent(state, eventId, { ...eventsInitialState, isFetching: true });
    }
    case ContentTypes.FETCH_CONTENTS_BY_EVENT_ID_SUCCESS:
      return storeEventVideos(state, payload);
    case ContentTypes.FETCH_CONTENTS_BY_TAG_REQUEST:
      return patchTag(state, payload.id, tagInitialState);
    case ContentTypes.FETCH_NEXT_CONTENTS_BY_TAG_REQUEST: {
      const loading = { error: false, isFetching: false, isFetchingNext: true };
      return patchTag(state, payload.id, loading);
    }
    case ContentTypes.FETCH_CONTENTS_BY_TAG_SUCCESS:
      return storeTagVideos(state, payload, false);
    case ContentTypes.FETCH_NEXT_CONTENTS_BY_TAG_SUCCESS:
      return storeTagVideos(state, payload, true);
    case ContentTypes.FAVOURITE_CONTENT_SUCCESS:
      return setFavourite(state, payload);
    case ContentTypes.UPDATE_PREMIERE_VODS_SUCCESS:
      return updatePremieres(state, payload);

    // Guide
    case ContentTypes.FETCH_EPG_NEXT_PROGRAMME_REQUEST: {
      const loading = { isFetchingNext: true, isFetchingNextProgrammes: true };
      return patchBucket(state, payload.bucketId, loading);
    }
    case ContentTypes.FETCH_EPG_NEXT_PROGRAMME_SUCCESS:
      return extendGuideRow(state, payload);
    case ContentTypes.FETCH_EPG_BY_CHANNEL_ID_SUCCESS:
      return addGuideChannels(state, payload);
    case ContentTypes.FAVOURITE_EPG_CHANNEL_SUCCESS:
      return setFavouriteChannels(state, payload);
    case ContentTypes.UPDATE_PROGRAMMING_INFO:
      return updateProgrammes(state, payload);
    case ContentTypes.UPDATE_LIVE_PROGRAMME:
      return updateLiveProgramme(state, payload);
    case ContentTypes.UPDATE_LOCALIZED_LIVE_PROGRAMME:
      return updateNowPlaying(state, payload);

    // Live, popular and upcoming events
    case LiveEventActionTypes.FETCH_SUCCESS:
    case LiveEventActionTypes.FETCH_NEXT_PAGE_SUCCESS:
    case UpcomingActionTypes.FETCH_SUCCESS:
    case UpcomingActionTypes.FETCH_NEXT_PAGE_SUCCESS:
      return storeList(state, payload.events);
    case LiveEventActionTypes.ADDED_EVENT:
      return payload.id === undefined ? state : setLive(state, payload.id, true);
    case LiveEventActionTypes.REMOVED_EVENT:
      return setLive(state, payload, false);
    case PopularActionTypes.FETCH_SUCCESS: {
      const { popularEvents, popularVods } = payload;
      return storeList(storeList(state, popularEvents?.events), popularVods?.vods);
    }
    case PopularActionTypes.FETCH_NEXT_PAGE_SUCCESS: {
      const page = payload;
      return storeList(state, hasPopularEvents(page) ? page.events : page.vods);
    }

    // Player
    case VideoActionTypes.CREATE_VIDEO_SESSION_SUCCESS:
      return storeSessionVideo(state, payload.video);
    case UpNextActionTypes.FETCH_SUCCESS: {
      const response = payload;
      return mergeList(mergeList(state, response.precedingVods), response.followingVods);
    }

    // Search and watchlists
    case LegacySearchActionTypes.FETCH_SEARCH_SUCCESS:
    case LegacySearchActionTypes.FETCH_SEARCH_NEXT_PAGE_SUCCESS:
      // Hits lack fields that the stored items have, such as the access level.
      return mergeRecords(state, payload.data);
    case WatchlistActionTypes.ADD_CONTENT_REQUEST: {
      const { content } = payload;
      return addToWatchlistRow(state, content);
    }
    case WatchlistActionTypes.REMOVE_CONTENT_REQUEST: {
      const removed = payload;
      return removeFromWatchlistRow(state, removed);
    }
    case WatchlistActionTypes.ADD_CONTENT_SUCCESS: {
      const { watchlist, contentEntities = {}, addedKeys } = payload;
      const stored = mergeRecords(confirmWatchlistRow(state), contentEntities);
      return addWatchlistEntries(stored, watchlist, addedKeys);
    }
    case WatchlistActionTypes.REMOVE_CONTENT_SUCCESS: {
      // An item from the second page has moved up, and may not be stored yet.
      const { watchlist, contentEntities = {}, removedKey } = payload;
      const stored = mergeRecords(confirmWatchlistRow(state), contentEntities);
      return removeWatchlistEntries(stored, watchlist, removedKey);
    }
    case WatchlistActionTypes.ERROR:
      return undoWatchlistRow(state);
    case WatchlistActionTypes.FETCH_BY_ID_SUCCESS:
      return mergeWatchlist(state, payload);
    case WatchlistActionTypes.FETCH_NEXT_CONTENT_SUCCESS:
    case WatchlistActionTypes.FETCH_NEXT_VODS_SUCCESS:
      return storeWatchlistPage(state, payload);

    default:
      return state;
  }
}
