import { createContext, type ReactNode } from 'react';
import type { ImageType } from '../images/ImageType';
import type { ReviewFormState } from '../reviews/reviewFormState';

/** The selected values of each facet, in selection order. */
export type FilterState = Record<string, string[]>;

/**
 * What a page provides to all its elements. The page owns the state; the kit only requests changes.
 */
interface ComponentsContextValue {
  filterState?: FilterState;
  setFilterState?: (filterState: FilterState) => void;
  closePanels?: () => void;
  shouldShowFilterPanel?: boolean;
  shouldShowSortPanel?: boolean;
  /** Rendered before an open panel. */
  extraSideComponent?: ReactNode;
  /** The page's view type. */
  type?: string;
  initialAvailableFacets?: { facets?: Record<string, unknown[]>; preserve?: boolean };
  /** The image format to request. */
  imageType?: ImageType;
  showReviewForm?: boolean;
  setFormState?: (state: ReviewFormState) => void;
}

export const ComponentsContext = createContext<ComponentsContextValue>({});

export function ComponentsContextProvider({
  value,
  children,
}: {
  value: ComponentsContextValue;
  children?: ReactNode;
}) {
  return <ComponentsContext.Provider value={value}>{children}</ComponentsContext.Provider>;
}
