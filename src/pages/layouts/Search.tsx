import { StyleSheet, View } from 'react-native';
import { ComposedHeader } from '../composed/ComposedHeader';
import { useContentView } from '../composed/ContentViewContext';
import { PageError } from '../composed/PageError';
import type { LayoutProps } from '../engine/types';
import { useFilterState } from './useFilterState';

/** The search box with its filter and sort buttons, above the results. */
export function Search({ getZoneElements, zone }: LayoutProps) {
  const { hasError, pageManager, type } = useContentView();
  const filters = useFilterState(getZoneElements('header')[0]);
  return (
    <View style={styles.page}>
      <ComposedHeader
        {...filters}
        pageManager={pageManager}
        sidebarItems={getZoneElements('sidebar')}
        type={type}
        zone={zone}
      />
      {hasError ? <PageError /> : zone('list')}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
