import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { ADEvents, SearchEvents } from '#/analytics/events';
import { DeviceInfo } from '#/base/DeviceInfo';
import { dispatch, store } from '#/base/store';
import { ViewType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';
import { AccessibilityTags } from '#/content/vocabulary';
import { Style } from '#/theme/Style';
import type { FilterState } from '#/uikit/context/ComponentsContext';
import { ViewActions } from '../view/actions';
import { ViewSelectors } from '../view/selectors';
import {
  type CurrentSearch,
  getNewSearchUrl,
  getQueryValues,
  setFacetsParams,
  toSecureUrl,
  withQuery,
} from './pageUrls';

/** The grid or search that an action comes from. */
export interface ListSource {
  type: string;
  id?: ContentId;
  /** See `CMSView`. */
  sourceUrl?: string;
}

interface ListData {
  url?: string;
  currentSearch?: CurrentSearch;
  query?: string;
  facets?: FilterState;
  sort?: string;
  sortDirection?: string;
}

const ACCESSIBILITY_FACET = 'Accessibility Tags';

/** The query parameters behind each of the user's choices. */
const CHOICES = { query: ['query'], filter: ['facet'], sort: ['sort', 'sortDirection'] } as const;
type Choice = keyof typeof CHOICES;

/**
 * An action's URL only reflects the choices made before its page was fetched. This adds the later
 * ones, so that sorting right after typing doesn't bring back the previous query.
 */
function keepLaterChoices(url: string, { type, id, sourceUrl }: ListSource, changed: Choice) {
  const latestUrl = ViewSelectors.getViewByTypeAndId(store.getState(), id, type)?.requestedUrl;
  if (!latestUrl || latestUrl === sourceUrl) return url;
  const names = Object.entries(CHOICES).flatMap(([choice, own]) => (choice === changed ? [] : own));
  return withQuery(
    url,
    Object.fromEntries(names.map(name => [name, getQueryValues(latestUrl, name)])),
  );
}

function updateList(source: ListSource, changed: Choice, url: string): void {
  const { type, id } = source;
  const pageSize = type === ViewType.GRID ? { rpp: Style.GRID_RESULTS_PER_PAGE } : {};
  const newUrl = toSecureUrl(withQuery(keepLaterChoices(url, source, changed), pageSize));
  dispatch(ViewActions.update({ id, type, newUrl, timezone: DeviceInfo.timezone }));
}

function fetchNextPage({ type, id }: ListSource, listType: string, url: string): void {
  const attributes = { type: listType, newUrl: toSecureUrl(url) };
  dispatch(ViewActions.fetchNext({ attributes, id, type, timezone: DeviceInfo.timezone }));
}

export const handleSearch =
  (source: ListSource) =>
  ({ url, query = '' }: ListData = {}): void => {
    if (!url) return;
    if (query) AnalyticsManager.track(SearchEvents.QUERY, { keyword: query });
    updateList(source, 'query', withQuery(url, { query }));
  };

export const handleSort =
  (source: ListSource) =>
  ({ url, currentSearch, sort, sortDirection }: ListData = {}): void => {
    if (!url) return;
    const order = { sort, sortDirection };
    const sorted = currentSearch
      ? getNewSearchUrl(url, currentSearch, order)
      : withQuery(url, order);
    updateList(source, 'sort', sorted);
  };

export const handleApplyFilters =
  (source: ListSource, pageContext?: string) =>
  ({ url, facets }: ListData = {}): void => {
    if (!url) return;
    if (facets?.[ACCESSIBILITY_FACET]?.includes(AccessibilityTags.DESCRIPTIVE_AUDIO)) {
      AnalyticsManager.track(ADEvents.BROWSE_FILTER_APPLIED, { page_context: pageContext });
    }
    updateList(source, 'filter', withQuery(url, { facet: setFacetsParams(facets) }));
  };

export const handleClearFilters =
  (source: ListSource) =>
  ({ url }: ListData = {}): void => {
    if (url) updateList(source, 'filter', withQuery(url, { facet: undefined }));
  };

export const handleCardListPagination =
  (source: ListSource) =>
  ({ url, currentSearch }: ListData = {}): void => {
    if (!url) return;
    fetchNextPage(source, source.type, currentSearch ? getNewSearchUrl(url, currentSearch) : url);
  };

export const handleReviewCardsPageNext =
  (source: ListSource) =>
  ({ url }: ListData = {}): void => {
    if (url) fetchNextPage(source, ViewType.REVIEW, url);
  };
