import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BarPlace } from '#/navigation/navigationBar';
import { Style } from '#/theme/Style';

interface NavbarIconContainerProps extends BarPlace {
  /** How far the touch area reaches beyond what is seen of the button; it counts as part of the gap. */
  inset?: number;
  children?: ReactNode;
}

/** Keeps a button of the top bar away from the screen's edge or from its neighbour. */
export function NavbarIconContainer({
  isFirst = false,
  isLeftSide = false,
  inset = 0,
  children,
}: NavbarIconContainerProps) {
  const room = isFirst ? Style.NAVI_EDGE_PADDING : Style.NAVI_ITEM_PADDING;
  const gap = Math.max(room - inset, 0);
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
