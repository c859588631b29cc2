import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SheetProps } from '#/components/sheets/types';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { ComponentsContextProvider, type FilterState } from '#/uikit/context/ComponentsContext';
import type { AvailableFacets } from '../view/types';

interface CMSFiltersProps extends Pick<SheetProps, 'dismiss'> {
  /** The built filter or sort element. */
  filter: ReactNode;
  /** The selection at the time the sheet opened. */
  filterState?: FilterState;
  setFilterState: (filterState: FilterState) => void;
  /** The page's view type. */
  type?: string;
  initialAvailableFacets?: AvailableFacets;
}

/**
 * A page's filter sheet. Every selection updates the page immediately, whether or not it is
 * applied.
 */
export function CMSFilters({
  dismiss,
  filter,
  filterState = {},
  setFilterState,
  type,
  initialAvailableFacets,
}: CMSFiltersProps) {
  const backgroundColor = useSurfaceColor();
  const paddingBottom = Style.ACTION_SHEET_PADDING + useSafeAreaInsets().bottom;
  // The page doesn't re-render the sheet, so the sheet keeps its own copy of the selection.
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
      <View style={[styles.panel, { backgroundColor, paddingBottom }]}>{filter}</View>
    </ComponentsContextProvider>
  );
}

const styles = StyleSheet.create({
  panel: { flexShrink: 1, padding: Style.ACTION_SHEET_PADDING },
});
