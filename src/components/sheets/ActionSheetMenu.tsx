import { StyleSheet, View } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { Touchable } from '#/components/Touchable';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { toReadable } from '#/lib/colors/toReadable';
import { PullScrollView } from '#/platform/pullDown/PullScrollView';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import type { SheetProps } from './types';

export interface ActionSheetMenuOptions {
  options: string[];
  onSelect(index: number): void;
  /** Index of the destructive option. */
  destructiveButtonIndex?: number;
}

/** A simple menu with one row per action. */
export function ActionSheetMenu({
  options,
  onSelect,
  destructiveButtonIndex,
  dismiss,
  onScrollY,
}: ActionSheetMenuOptions & Pick<SheetProps, 'dismiss' | 'onScrollY'>) {
  const theme = useRealm()?.theme;
  const surface = useSurfaceColor();
  const { bottom } = useSafeAreaInsets();
  const select = (index: number) => {
    onSelect(index);
    dismiss();
  };
  return (
    <PullScrollView
      contentContainerStyle={{ paddingBottom: Math.max(bottom, Style.GUTTER_SMALL) }}
      onScroll={({ nativeEvent }) => onScrollY(nativeEvent.contentOffset.y)}
      role="list"
      scrollEventThrottle={16}
      style={[styles.menu, { backgroundColor: surface }]}
    >
      {options.map((option, index) => (
        <View key={option} role="listitem">
          {index > 0 && <View style={styles.separator} />}
          <Touchable
            onPress={() => select(index)}
            style={styles.row}
            testID={`${TestIDs.ACTION_SHEET_MENU_ITEM}_${index}`}
          >
            <QORText
              style={[
                styles.text,
                { fontFamily: theme?.fonts.primaryName },
                index === destructiveButtonIndex && {
                  color: toReadable(Style.ERROR_COLOR, surface),
                },
              ]}
            >
              {option}
            </QORText>
          </Touchable>
        </View>
      ))}
    </PullScrollView>
  );
}

const styles = StyleSheet.create({
  menu: { flexGrow: 0, flexShrink: 1 },
  row: {
    minHeight: 56,
    justifyContent: 'center',
    paddingHorizontal: Style.ACTION_SHEET_PADDING,
    paddingVertical: Style.GUTTER_SMALL,
  },
  text: { color: hexToRGBA(Style.WHITE_COLOR, 0.7), fontSize: Style.FONT_SIZE },
  separator: {
    height: StyleSheet.hairlineWidth,
    marginStart: Style.ACTION_SHEET_PADDING,
    backgroundColor: hexToRGBA(Style.WHITE_COLOR, 0.2),
  },
});
