import { LoggerService } from '#/base/logging/LoggerService';
import { dispatch, store } from '#/base/store';
import {
  handleAccessGrantedOnSignIn,
  navigateToVideoIfHasAccess,
} from '#/components/access/navigateToVideoIfHasAccess';
import { ContentActions } from '#/content/actions';
import { getResumePositionFromWatchState } from '#/content/getResumePositionFromWatchState';
import { ViewType } from '#/content/pageVocabulary';
import type { ContentId, WatchContext } from '#/content/types';
import { EContentType, WatchContextType } from '#/content/vocabulary';
import { DownloadManager } from '#/downloads/DownloadManager';
import { addToWatchlist } from '#/lists/sheets/addToWatchlist';
import { WatchlistSelectors } from '#/lists/watchlist/selectors';
import {
  navigateToGrid,
  navigateToPlaylist,
  navigateToSeason,
  navigateToSeries,
} from '#/navigation/collections';
import { navigateToVideo } from '#/navigation/navigateToVideo';
import { type ShareRequest, shareContent as share } from '#/navigation/share/shareContent';
import { navigation } from '#/platform/navigation';
import { ViewActions } from '../view/actions';
import type { ViewTarget } from '../view/types';
import { toSecureUrl } from './pageUrls';
import type { PageProps } from './types';

interface ContentData {
  id?: ContentId;
  type?: string;
  title?: string;
  progress?: number;
  watchStatus?: string;
}

/** The screen name that the access check expects from a video page. */
const VIDEO_PAGE = 'video';

export const handleRoute =
  (componentId: string | undefined, contentContext?: WatchContext[]) =>
  ({ id: routeId, title, type = '' }: ContentData = {}): void => {
    // A search result's id is "type#id#language".
    const [whole, id = whole] = String(routeId ?? '').split('#');
    if (!id) return;
    // The navigation functions show their own errors.
    switch (type.toLowerCase()) {
      case ViewType.PLAYLIST:
        navigateToPlaylist(componentId, { playlistInfo: { id, type, title }, contentContext });
        break;
      case ViewType.SERIES:
        void navigateToSeries(componentId, { contentContext, seriesId: id });
        break;
      case ViewType.SEASON:
        void navigateToSeason(componentId, { contentContext, seasonId: id });
        break;
      case ViewType.VOD:
        void navigateToVideoIfHasAccess(
          componentId,
          { id, type, contentContext },
          { trackingPayload: {} },
        );
        break;
      case ViewType.LIVE_EVENT:
        void navigateToVideoIfHasAccess(
          componentId,
          { id, type: EContentType.LIVE },
          { trackingPayload: {} },
        );
        break;
      case ViewType.GRID:
        navigateToGrid(componentId, { gridViewConfigId: id });
        break;
    }
  };

export const selectTab =
  (componentId: string | undefined) =>
  ({ tab }: { tab?: string } = {}): void => {
    if (!componentId) return;
    navigation
      .updateProps(componentId, { selectedTab: tab })
      .catch(payload => LoggerService.logError({ message: 'CMSHandlers: selectTab', payload }));
  };

/** The list that the video page was opened from, which the player continues with. */
function getListContext({ seasonId, playlistId, watchlistId, contentContext = [] }: PageProps) {
  if (seasonId || playlistId || watchlistId) return {};
  const { SEASON, PLAYLIST, WATCHLIST } = WatchContextType;
  const list =
    contentContext.find(({ type }) => type === SEASON || type === PLAYLIST) ??
    contentContext.find(({ type }) => type === WATCHLIST);
  return list ? { [`${list.type.toLowerCase()}Id`]: list.id } : {};
}

/** Skips the access check, which ran before the video page opened. */
export const playVideo =
  (props: PageProps) =>
  ({ id = props.id, progress, watchStatus }: ContentData = {}): void => {
    if (id === undefined) return;
    navigateToVideo(props.componentId, {
      ...props,
      ...getListContext(props),
      id,
      isWatchFromStartMarkerEnabled: false,
      resumePosition: getResumePositionFromWatchState(progress, watchStatus),
    });
  };

export function playTrailer({ trailers }: { trailers?: ContentData[] } = {}): void {
  const { id, type } = trailers?.[0] ?? {};
  if (id === undefined) return;
  navigateToVideo(VIDEO_PAGE, { id, type, isTrailer: true, isWatchFromStartMarkerEnabled: false });
}

export const signIn =
  ({ id, page: _page, ...props }: PageProps) =>
  (): void => {
    if (id !== undefined) handleAccessGrantedOnSignIn(VIDEO_PAGE, { ...props, id });
  };

export function download({ id }: ContentData = {}): void {
  // The download manager has already alerted the user to a failure.
  if (id !== undefined) DownloadManager.download({ id }).catch(() => undefined);
}

export function shareContent(data: ShareRequest & { trackingParameters?: unknown } = {}): void {
  const { id, type, title, universalLink, trackingParameters, isDownloaded } = data;
  const trackingConfiguration = trackingParameters;
  void share({ id, type, title, universalLink, trackingConfiguration, isDownloaded });
}

/** The handler resolves to whether the change was saved. */
export const setFavourite =
  ({ id }: PageProps) =>
  ({ favourite = false }: { favourite?: boolean } = {}): Promise<boolean> =>
    new Promise(resolve => {
      if (id === undefined) return resolve(false);
      const type = EContentType.VOD;
      dispatch(
        ContentActions.favouriteContentRequest({
          id,
          type,
          favourite,
          onSuccess: () => resolve(true),
          onFailure: () => resolve(false),
        }),
      );
    });

/** Resolves, once no watchlist change is in flight, to whether the last one succeeded. */
function waitForWatchlist(): Promise<boolean> {
  return new Promise(resolve => {
    const check = () => {
      const { isAdding, isRemovingVod, error } = WatchlistSelectors.getNormalizedState(
        store.getState(),
      );
      if (isAdding || isRemovingVod) return;
      unsubscribe();
      resolve(!error);
    };
    const unsubscribe = store.subscribe(check);
    check();
  });
}

/** The handler resolves to whether the change was saved. */
export const toggleWatchlist =
  (id: ContentId | undefined, type: string) =>
  async ({
    toAdd = false,
    watchlists = [],
  }: Partial<Parameters<typeof addToWatchlist>[0]> = {}): Promise<boolean> => {
    if (id === undefined) return false;
    addToWatchlist({ id, type, toAdd, watchlists });
    return waitForWatchlist();
  };

export const submitReview =
  ({ id, type }: ViewTarget) =>
  ({ url, formData = {} }: { url?: string; formData?: Record<string, unknown> } = {}): void => {
    const request = { url: toSecureUrl(url ?? ''), formData, viewId: id, viewType: type };
    dispatch(url ? ViewActions.submitForm(request) : ViewActions.submitFormFailure(request));
  };
