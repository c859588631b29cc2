import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { showActionSheet } from '#/navigation/overlays';
import { Style } from '#/theme/Style';
import type { FilterState } from '#/uikit/context/ComponentsContext';
import type { CMSElement } from '#/uikit/elements/types';
import { CMSActionSheet } from '../composed/CMSActionSheet';
import { CMSFilters } from '../composed/CMSFilters';
import { LegacyHeaderIcons } from '../composed/ComposedHeader';
import { useContentView } from '../composed/ContentViewContext';
import { PageError } from '../composed/PageError';
import type { LayoutProps } from '../engine/types';

/** The date slider with the filter and sort buttons, above the days of the period. */
export function Schedule({ getZoneElements, zone }: LayoutProps) {
  const { hasError, pageManager } = useContentView();
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const [filterState, setFilterState] = useState<FilterState>({});

  const open = (item: CMSElement) =>
    showActionSheet(CMSActionSheet, {
      MappedComponent: CMSFilters,
      mappedProps: {
        filter: pageManager?.build(item, { key: `filter-${item.$type}` }),
        filterState: item.attributes?.['hasActiveFilters'] ? filterState : {},
        setFilterState,
      },
    });

  // Its keys outlast the month, so that an arrow keeps the focus and the new month is announced.
  const header = getZoneElements('header').map((item, index) =>
    pageManager?.build(item, { key: `header[${index}]` }),
  );

  return (
    <View style={styles.fill}>
      <View style={styles.header}>
        {header}
        <LegacyHeaderIcons items={getZoneElements('sidebar')} open={open} />
      </View>
      <View style={styles.fill}>{hasError || isOffline ? <PageError /> : zone('content')}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Style.GUTTER_SMALL,
    marginHorizontal: Style.CONTENT_PADDING,
    paddingBottom: Style.GUTTER_X_SMALL,
    borderBottomWidth: 1,
    borderBottomColor: hexToRGBA(Style.MEDIUM_DARK_GREY_COLOR, 0.8),
  },
});
