import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TopBarPosition } from '#/navigation/navigationBar';
import { Style } from '#/theme/Style';

interface NavbarIconContainerProps extends TopBarPosition {
  /** How far the touch target extends beyond the visible button; counts towards the gap. */
  inset?: number;
  children?: ReactNode;
}

/** Spaces a top bar button from the screen edge or its neighbour. */
export function NavbarIconContainer({
  isFirst = false,
  isLeftSide = false,
  inset = 0,
  children,
}: NavbarIconContainerProps) {
  const padding = isFirst ? Style.NAVI_EDGE_PADDING : Style.NAVI_ITEM_PADDING;
  const gap = Math.max(padding - inset, 0);
  return (
    <View
      collapsable={false}
      style={[styles.row, isLeftSide ? { paddingStart: gap } : { paddingEnd: gap }]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
