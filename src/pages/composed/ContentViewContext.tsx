import { createContext, type ReactNode, useContext } from 'react';
import type { NoResultsProps } from '#/components/NoResults';
import type { ContentId, WatchContext } from '#/content/types';
import type { PageManager } from '../engine/PageManager';

/** What the first load of a page offered to filter by. */
export interface AvailableFacets {
  facets?: Record<string, string[]>;
  preserve?: boolean;
}

/** The page on which a component stands, as it is now. */
export interface ContentView {
  /** The page's screen. */
  componentId?: string;
  contentContext?: WatchContext[];
  hasError?: boolean;
  id?: ContentId;
  isFetching?: boolean;
  isFetchingNext?: boolean;
  /** The page is fetched again in place, as after a filter, a sort or a search. */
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
  /** How many items each page brought, the first page first. */
  fetchedPageSizes?: number[];
  metadata?: { pageTitle?: string; [field: string]: unknown };
}

const ContentViewContext = createContext<ContentView>({});

/**
 * Names each field, so that the compiler keeps the record for as long as none of them changes: taken
 * together, they would draw every reader anew with each drawing of the page.
 */
export function ContentViewProvider({
  componentId,
  contentContext,
  hasError,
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
  children,
}: ContentView & { children?: ReactNode }) {
  const view: ContentView = {
    componentId,
    contentContext,
    hasError,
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
  };
  return <ContentViewContext.Provider value={view}>{children}</ContentViewContext.Provider>;
}

/** The page around a component; an empty record where there is none. */
export function useContentView(): ContentView {
  return useContext(ContentViewContext);
}
