import { Children, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIsLowWindow } from '#/components/useIsLowWindow';
import { Style } from '#/theme/Style';

interface SheetActionsProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A sheet's main buttons, side by side where the window is too low for a column. */
export function SheetActions({ children, style }: SheetActionsProps) {
  const isRow = useIsLowWindow();
  return (
    <View style={[styles.actions, isRow && styles.row, style]}>
      {Children.map(
        children,
        button => button && <View style={isRow && styles.cell}>{button}</View>,
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { alignSelf: 'stretch', gap: Style.GUTTER_SMALL },
  row: { flexDirection: 'row' },
  cell: { flex: 1 },
});
