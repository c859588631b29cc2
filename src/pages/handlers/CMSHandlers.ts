import { store } from '#/base/store';
import { playVideoFromList } from '#/components/access/playVideoFromList';
import { changeSeason } from '#/content/changeSeason';
import { HeartbeatSelectors } from '#/content/heartbeats/selectors';
import { ViewType } from '#/content/pageVocabulary';
import type { ContentId, WatchContext } from '#/content/types';
import { EContentType, WatchContextType } from '#/content/vocabulary';
import { addToWatchlist } from '#/lists/sheets/addToWatchlist';
import { ActionType } from '#/uikit/elements/vocabulary';
import type { PageManager } from '../engine/PageManager';
import { isCMSScheduleScreen } from '../engine/pageScreens';
import type { ActionHandler } from '../engine/types';
import {
  download,
  handleRoute,
  playTrailer,
  playVideo,
  selectTab,
  setFavourite,
  shareContent,
  signIn,
  submitReview,
  toggleWatchlist,
} from './contentHandlers';
import {
  handleApplyFilters,
  handleCardListPagination,
  handleClearFilters,
  handleReviewCardsPageNext,
  handleSearch,
  handleSort,
  type ListSource,
} from './listHandlers';
import type { PageProps } from './types';

type Handlers = Record<string, ActionHandler>;

const getListHandlers = (props: PageProps, source: ListSource, pageContext?: string): Handlers => ({
  [ActionType.APPLY_FILTER]: handleApplyFilters(source, pageContext),
  [ActionType.CARDLIST_PAGE_NEXT]: handleCardListPagination(source),
  [ActionType.CLEAR_FILTERS]: handleClearFilters(source),
  [ActionType.ROUTE]: handleRoute(props.componentId),
  [ActionType.SORT]: handleSort(source),
});

const getDetailHandlers = ({ componentId, id }: PageProps, contentType: string): Handlers => ({
  [ActionType.SELECT_TAB]: selectTab(componentId),
  [ActionType.SHARE]: shareContent,
  [ActionType.TRAILER]: playTrailer,
  [ActionType.WATCHLIST]: toggleWatchlist(id, contentType),
});

/** "Continue" may offer an episode of another season than the page's, where it was watched. */
function getOtherSeasonId({ contentContext }: PageProps, videoId: ContentId) {
  const find = (contexts?: WatchContext[]) =>
    contexts?.findLast(({ type }) => type === WatchContextType.SEASON)?.id;
  const shown = find(contentContext);
  const heartbeats = HeartbeatSelectors.getHeartbeatState(store.getState());
  const watched = find(heartbeats[videoId]?.contentContext);
  const isOther = shown !== undefined && watched !== undefined && String(shown) !== String(watched);
  return isOther ? watched : undefined;
}

const getCollectionHandlers = (props: PageProps, contentType: string): Handlers => ({
  ...getDetailHandlers(props, contentType),
  [ActionType.PLAY]: (data: { id?: ContentId; videoId?: ContentId; type?: string } = {}) => {
    const { videoId, type = props.type } = data;
    if (videoId === undefined) return;
    const video = { ...data, videoId, type };
    const seasonId = getOtherSeasonId(props, videoId);
    if (seasonId === undefined) {
      playVideoFromList(props.componentId, props.contentContext)(video);
    } else {
      const contentContext = changeSeason(props.contentContext, String(seasonId));
      playVideoFromList(props.componentId, contentContext)({ ...video, id: seasonId });
    }
  },
});

function getHandlers(props: PageProps): Handlers {
  const { componentId, id, page, type } = props;
  const source = { id, type, sourceUrl: page?.sourceUrl };
  switch (type.toLowerCase()) {
    case ViewType.GRID:
      return {
        ...getListHandlers(props, source, page?.metadata?.pageTitle),
        [ActionType.SELECT_TAB]: selectTab(componentId),
      };
    case ViewType.SEARCH:
      return { ...getListHandlers(props, source), [ActionType.SEARCH]: handleSearch(source) };
    case ViewType.VOD:
      return {
        ...getDetailHandlers(props, EContentType.VOD),
        [ActionType.DOWNLOAD]: download,
        [ActionType.FAVOURITES]: setFavourite(props),
        [ActionType.PLAY]: playVideo(props),
        [ActionType.RESTART]: playVideo(props),
        [ActionType.REVIEWCARD_PAGE_NEXT]: handleReviewCardsPageNext(source),
        [ActionType.REVIEW_FORM_SUBMIT]: submitReview(source),
        [ActionType.SIGN_IN]: signIn(props),
      };
    case ViewType.PLAYLIST:
      return getCollectionHandlers(props, EContentType.PLAYLIST);
    case ViewType.SEASON:
      return getCollectionHandlers(props, EContentType.VOD_SEASON);
    case ViewType.SERIES:
      return getCollectionHandlers(props, EContentType.VOD_SERIES);
    default:
      return isCMSScheduleScreen(props)
        ? { ...props.actions, [ActionType.ROUTE]: handleRoute(componentId, props.contentContext) }
        : {};
  }
}

/** What happens when a page's element emits an action. */
export const CMSHandlers = {
  addToWatchlist,
  download,
  handleApplyFilters,
  handleSort,
  playTrailer,
  playVideo,
  playVideoFromList,
  selectTab,
  setFavourite,
  shareContent,
  signIn,
  submitReview,

  /** Installs the handlers of the page's view type. */
  setHandlers(pageManager: PageManager, props: PageProps): void {
    pageManager.setHandlers(getHandlers(props));
  },
};
