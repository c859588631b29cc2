import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { ButtonList } from '../buttons/ButtonList';
import { useTheme } from '../theme/ThemeProvider';
import { Viewport } from '../theme/vocabulary';
import { PANEL_SIZE } from './animatedPanels';
import { Panel } from './Panel';
import type { PanelProps } from './types';

interface FilterListProps extends PanelProps {
  filters?: ReactNode;
  shouldShowFilterPanel?: boolean;
  handleClose?: () => void;
  resetButton?: ReactNode;
}

/** The filter panel: facet groups above a clear button. */
export function FilterList({
  filters,
  shouldShowFilterPanel,
  handleClose,
  resetButton,
  ...panelProps
}: FilterListProps) {
  const { viewport, gap } = useTheme();
  const { width, height } = useWindowDimensions();
  const paddingBottom = Math.max(20, useSafeAreaInsets().bottom);
  const frame =
    viewport === Viewport.MOBILE
      ? { width, height: Math.min(PANEL_SIZE, height * 0.8), gap: 10 }
      : { width: Math.min(PANEL_SIZE, width), height, gap: 20, paddingTop: 50 };
  return (
    <Panel
      {...panelProps}
      isVisible={shouldShowFilterPanel}
      onClose={handleClose}
      style={[frame, { paddingBottom }]}
    >
      <ScrollView
        contentContainerStyle={[styles.options, { gap }]}
        scrollEnabled={Boolean(shouldShowFilterPanel)}
      >
        {filters}
      </ScrollView>
      {!!resetButton && <ButtonList testID="clear-filters-button">{resetButton}</ButtonList>}
    </Panel>
  );
}

const styles = StyleSheet.create({
  options: { paddingEnd: 10 },
});
