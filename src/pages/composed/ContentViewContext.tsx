import { createContext, type ReactNode, useContext } from 'react';
import type { NoResultsProps } from '#/components/NoResults';
import type { ContentId, WatchContext } from '#/content/types';
import type { PageManager } from '../engine/PageManager';
import type { AvailableFacets, ViewMetadata } from '../view/types';

/** The current state of the page that contains a component. */
export interface ContentView {
  /** The id of the page's screen. */
  componentId?: string;
  contentContext?: WatchContext[];
  /** The page failed to load or update. */
  hasError?: boolean;
  /** A list's next page failed to load; what was loaded before is still valid. */
  hasNextPageError?: boolean;
  id?: ContentId;
  isFetching?: boolean;
  isFetchingNext?: boolean;
  /** The page is being refetched in place, e.g. after a filter, sort or search. */
  isUpdating?: boolean;
  isFormError?: boolean;
  isFormSuccess?: boolean;
  noResults?: NoResultsProps;
  pageManager?: PageManager;
  selectedSeasonId?: ContentId;
  selectedSeasonNumber?: number;
  selectedTab?: string;
  /** A `ViewType` value. */
  type?: string;
  initialAvailableFacets?: AvailableFacets;
  /** The item count of each fetched page, in order. */
  fetchedPageSizes?: number[];
  metadata?: ViewMetadata;
  /** Repeats the request that failed. */
  retry?: () => void;
}

const ContentViewContext = createContext<ContentView>({});

/**
 * Destructures every field so that the compiler memoises the context value until one of them
 * changes. With a rest object, every consumer would re-render on each page render.
 */
export function ContentViewProvider({
  componentId,
  contentContext,
  hasError,
  hasNextPageError,
  id,
  isFetching,
  isFetchingNext,
  isUpdating,
  isFormError,
  isFormSuccess,
  noResults,
  pageManager,
  selectedSeasonId,
  selectedSeasonNumber,
  selectedTab,
  type,
  initialAvailableFacets,
  fetchedPageSizes,
  metadata,
  retry,
  children,
}: ContentView & { children?: ReactNode }) {
  const view: ContentView = {
    componentId,
    contentContext,
    hasError,
    hasNextPageError,
    id,
    isFetching,
    isFetchingNext,
    isUpdating,
    isFormError,
    isFormSuccess,
    noResults,
    pageManager,
    selectedSeasonId,
    selectedSeasonNumber,
    selectedTab,
    type,
    initialAvailableFacets,
    fetchedPageSizes,
    metadata,
    retry,
  };
  return <ContentViewContext.Provider value={view}>{children}</ContentViewContext.Provider>;
}

/** The enclosing page's state; an empty object outside a page. */
export function useContentView(): ContentView {
  return useContext(ContentViewContext);
}
