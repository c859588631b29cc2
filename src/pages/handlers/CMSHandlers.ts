import { playVideoFromList } from '#/components/access/playVideoFromList';
import { addToWatchlist } from '#/components/sheets/addToWatchlist';
import { ViewType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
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

const getCollectionHandlers = (props: PageProps, contentType: string): Handlers => ({
  ...getDetailHandlers(props, contentType),
  [ActionType.PLAY]: (data: { videoId?: ContentId; type?: string } = {}) => {
    const { videoId, type = props.type } = data;
    if (videoId === undefined) return;
    playVideoFromList(props.componentId, props.contentContext)({ ...data, videoId, type });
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
