import { createContext, type ReactNode } from 'react';
import type { ImageType } from '../images/ImageType';

/** The chosen values of each facet, in the order in which they were chosen. */
export type FilterState = Record<string, string[]>;

/** What a page hands to all its elements. The page owns every value; the kit only proposes new ones. */
interface ComponentsContextValue {
  filterState?: FilterState;
  setFilterState?: (filterState: FilterState) => void;
  closePanels?: () => void;
  shouldShowFilterPanel?: boolean;
  shouldShowSortPanel?: boolean;
  /** Stands before an open panel. */
  extraSideComponent?: ReactNode;
  /** Of the page's view. */
  type?: string;
  initialAvailableFacets?: { facets?: Record<string, unknown[]>; preserve?: boolean };
  /** The format in which pictures are asked for. */
  imageType?: ImageType;
  showReviewForm?: boolean;
  setFormState?: (state: Record<string, unknown>) => void;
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
