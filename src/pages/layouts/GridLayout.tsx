import { cloneElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { Style } from '#/theme/Style';
import { GridVersion } from '#/uikit/elements/vocabulary';
import { ComposedHeader } from '../composed/ComposedHeader';
import { useContentView } from '../composed/ContentViewContext';
import { INLINE_VARIANT } from '../composed/filters/MappedFilterList';
import { PageError } from '../composed/PageError';
import type { LayoutProps } from '../engine/types';
import { useFilterState } from './useFilterState';

/** A hero, the filter and sort buttons, and a grid of cards. */
export function GridLayout({ getZoneElements, zone }: LayoutProps) {
  const { hasError, isUpdating, pageManager, type } = useContentView();
  const { top } = useSafeAreaInsets();
  const filters = useFilterState(getZoneElements('header')[0]);
  const sidebarItems = getZoneElements('sidebar');
  const isInline = sidebarItems.some(({ $variant }) => $variant === INLINE_VARIANT);
  const heroes = zone('hero');
  const [list] = zone('list');

  const header = (
    <ComposedHeader
      {...filters}
      isInlineVariant={isInline}
      isUpdating={isUpdating}
      key="header"
      pageManager={pageManager}
      sidebarItems={sidebarItems}
      type={type}
      zone={zone}
    />
  );
  // This grid starts behind the top bar, and shows its own header even when an update has failed.
  const isV2 = list?.props['gridVersion'] === GridVersion.V2;
  const isBelowHeader = !isInline || heroes.some(({ props }) => props['isFlatListHeader']);
  const paddingTop = isV2 && isBelowHeader ? top + Style.SCREEN_PADDING_TOP : 0;
  return (
    <View style={[styles.page, { paddingTop }]}>
      {heroes}
      {!isInline && header}
      {hasError && !isV2 ? (
        <PageError />
      ) : (
        list && cloneElement(list, { isBelowHeader, ...(!heroes.length && { header }) })
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
