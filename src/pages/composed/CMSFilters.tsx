import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import type { SheetProps } from '#/components/sheets/types';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { ComponentsContextProvider, type FilterState } from '#/uikit/context/ComponentsContext';
import type { AvailableFacets } from './ContentViewContext';

interface CMSFiltersProps extends Pick<SheetProps, 'dismiss'> {
  /** The built element that filters or sorts. */
  filter: ReactNode;
  /** What was chosen when the sheet was opened. */
  filterState?: FilterState;
  setFilterState: (filterState: FilterState) => void;
  /** Of the page's view. */
  type?: string;
  initialAvailableFacets?: AvailableFacets;
}

/** The filters of a page in their sheet. Every choice reaches the page at once, applied or not. */
export function CMSFilters({
  dismiss,
  filter,
  filterState = {},
  setFilterState,
  type,
  initialAvailableFacets,
}: CMSFiltersProps) {
  const backgroundColor = useSurfaceColor();
  // The page doesn't draw the sheet anew, so the sheet keeps the choice for itself as well.
  const [choice, setChoice] = useState(filterState);
  const choose = (next: FilterState) => {
    setChoice(next);
    setFilterState(next);
  };
  return (
    <ComponentsContextProvider
      value={{
        closePanels: () => dismiss(),
        filterState: choice,
        initialAvailableFacets,
        setFilterState: choose,
        type,
      }}
    >
      <View style={{ padding: 2 * Style.ACTION_SHEET_PADDING, backgroundColor }}>{filter}</View>
    </ComponentsContextProvider>
  );
}
