import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from '#/base/store';
import { useMissingSeries } from '#/browse/useMissingSeries';
import { Loader } from '#/components/Loader';
import { NoResults, type NoResultsProps } from '#/components/NoResults';
import { HeartbeatSelectors } from '#/content/heartbeats/selectors';
import { ViewType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';
import { LABELS } from '#/labels/LABELS';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { Style } from '#/theme/Style';
import { GridVersion } from '#/uikit/elements/vocabulary';
import { ContentViewProvider } from '../composed/ContentViewContext';
import { useContentStrategy } from '../composed/useContentStrategy';
import type { PageManager } from '../engine/PageManager';
import { isCMSGridScreen, isCMSScheduleScreen } from '../engine/pageScreens';
import { ComposedLayout } from '../engine/vocabulary';
import type { PageProps } from '../handlers/types';
import { getFirstTab } from '../layouts/tabLists';
import { transformWatchContext } from '../transformers/transformWatchContext';
import { ViewActions } from '../view/actions';
import type { CMSView } from '../view/types';
import { CMSPageManager } from './CMSPageManager';
import { useInterstitialAnalytics } from './useInterstitialAnalytics';
import { useSeasonNumberSelector } from './useSeasonNumberSelector';
import { useViewFetching } from './useViewFetching';

export interface ContentManagementScreenProps extends PageProps {
  pageManager?: PageManager;
  /** Replaces the request by type and id. */
  fetchView?: () => void;
  /** The look of the error state after a failed first load. */
  noResults?: NoResultsProps;
  selectedTab?: string;
  seriesId?: ContentId;
}

export const layoutMap = new Map<string, ComposedLayout>([
  [ViewType.GRID, ComposedLayout.GRID],
  [ViewType.PLAYLIST, ComposedLayout.LIST_WITH_HEADER],
  [ViewType.SCHEDULE, ComposedLayout.SCHEDULE],
  [ViewType.SEARCH, ComposedLayout.SEARCH],
  [ViewType.SEASON, ComposedLayout.LIST_WITH_HEADER],
  [ViewType.SERIES, ComposedLayout.LIST_WITH_HEADER],
]);

export const noResultsMap = new Map<string, NoResultsProps>([
  [
    ViewType.SEARCH,
    { description: LABELS.noResultsSearchDescription, icon: 'Search', title: LABELS.noResults },
  ],
]);

const isLoading = (page?: CMSView): boolean => !page || page.isFetching === true;

/** The loader is centred on the whole screen, as is the one that waits for the screen's code. */
const startsBehindTopBar = (page?: CMSView): boolean =>
  isLoading(page) ||
  page?.elements?.find(({ $zone }) => $zone === 'list')?.attributes?.['gridVersion'] ===
    GridVersion.V2;

/** A new page manager rebuilds every element, so it depends only on what its handlers read. */
function usePageManager(
  props: ContentManagementScreenProps,
  page: CMSView | undefined,
): PageManager {
  const heartbeats = useSelector(HeartbeatSelectors.getHeartbeatState);
  const { actions, adConfig, componentId, contentContext, id, pageManager, type } = props;
  const { playlistId, relatedVideoPayload, seasonId, watchlistId, watchlistOwnerId } = props;
  const { fallbackCards, metadata, sourceUrl } = page ?? {};
  return useMemo(
    () =>
      pageManager ??
      CMSPageManager.init(
        {
          ...{ actions, adConfig, componentId, contentContext, id, type },
          ...{ playlistId, relatedVideoPayload, seasonId, watchlistId, watchlistOwnerId },
          page: { fallbackCards, metadata, sourceUrl },
        },
        heartbeats,
      ),
    [
      actions,
      adConfig,
      componentId,
      contentContext,
      fallbackCards,
      heartbeats,
      id,
      metadata,
      pageManager,
      playlistId,
      relatedVideoPayload,
      seasonId,
      sourceUrl,
      type,
      watchlistId,
      watchlistOwnerId,
    ],
  );
}

/** The body of every server-driven screen: fetches the page and renders it in its layout. */
export function ContentManagementScreen(props: ContentManagementScreenProps) {
  const { componentId, fetchView, id, noResults, seasonId, selectedTab, seriesId, type } = props;
  const dispatch = useDispatch<AppDispatch>();
  const marginTop = useSafeAreaInsets().top + Style.SCREEN_PADDING_TOP;
  // Requested along with the page, or the season picker would appear later and push the episodes
  // down. Before the page, whose rendering would hold up the response.
  const ownSeriesId = type === ViewType.SERIES ? id : seriesId;
  const seasons = useContentStrategy({ id: ownSeriesId, type: ViewType.SERIES });
  useMissingSeries(ownSeriesId, () => seasons?.fetch());
  const [ownView, refetch] = useViewFetching({ componentId, fetchView, id, seasonId, type });
  const page = isCMSGridScreen(props) || isCMSScheduleScreen(props) ? props.page : ownView;
  const { elements, error, failedRequest } = page ?? {};
  const contentContext = transformWatchContext(props.contentContext, elements);
  const pageManager = usePageManager({ ...props, contentContext }, page);
  const selectedSeasonNumber = useSeasonNumberSelector(seriesId, seasonId);
  useInterstitialAnalytics({ type, id, view: page });

  const hasNextPageError = Boolean(failedRequest && 'attributes' in failedRequest);
  // An update is repeated as it was, to keep the user's query and filters.
  const retry = () =>
    failedRequest && id ? dispatch(ViewActions.update(failedRequest)) : refetch();

  const renderPage = () => {
    if (isLoading(page)) return <Loader />;
    const hasFailed = elements ? !elements.some(element => pageManager.isKnown(element)) : error;
    if (hasFailed) {
      return <NoResults title={LABELS.sorrySomethingWentWrong} {...noResults} action={refetch} />;
    }
    return pageManager.render(layoutMap.get(type) ?? ComposedLayout.SINGLE_COLUMN, { elements });
  };

  return (
    <ContentViewProvider
      componentId={componentId}
      contentContext={contentContext}
      fetchedPageSizes={page?.fetchedPageSizes}
      hasError={error && !hasNextPageError}
      hasNextPageError={hasNextPageError}
      id={id}
      initialAvailableFacets={page?.initialAvailableFacets}
      isFetching={page?.isFetching}
      isFetchingNext={page?.isFetchingNext}
      isFormError={page?.isFormError}
      isFormSuccess={page?.isFormSuccess}
      isUpdating={page?.isUpdating}
      metadata={page?.metadata}
      noResults={noResultsMap.get(type)}
      pageManager={pageManager}
      retry={retry}
      selectedSeasonId={seasonId}
      selectedSeasonNumber={selectedSeasonNumber}
      // The layout selects its first tab too, but only after its first render.
      selectedTab={selectedTab ?? getFirstTab(elements)}
      type={type}
    >
      <View style={[styles.page, !startsBehindTopBar(page) && { marginTop }]}>{renderPage()}</View>
    </ContentViewProvider>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
});
