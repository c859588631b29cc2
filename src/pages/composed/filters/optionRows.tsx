import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import type { ElementText } from '#/uikit/elements/useElementText';
import { useTheme } from '#/uikit/theme/ThemeProvider';
import { getPageText } from '../getPageText';

interface OptionProps<Item> {
  item: Item;
  isActive: boolean;
  onPress: (item: Item) => void;
}

interface RowProps<Item> extends OptionProps<Item> {
  role: 'checkbox' | 'radio';
  markStyle: ViewStyle;
  /** Shown inside the mark while the option is selected. */
  children: ReactNode;
}

function Row<Item extends ElementText>({
  item,
  isActive,
  onPress,
  role,
  markStyle,
  children,
}: RowProps<Item>) {
  const { colors, fonts } = useTheme();
  const text = getPageText(item);
  const activeMark = { borderColor: colors.primary, backgroundColor: colors.primary };
  return (
    <Touchable
      accessibilityLabel={text}
      aria-checked={isActive}
      onPress={() => onPress(item)}
      role={role}
      style={styles.row}
    >
      <View style={[styles.mark, markStyle, isActive && activeMark]}>{isActive && children}</View>
      <QORText style={[styles.text, { fontFamily: fonts.secondaryName }]}>{text}</QORText>
    </Touchable>
  );
}

export function FilterCheckboxOption<Item extends ElementText>(props: OptionProps<Item>) {
  return (
    <Row {...props} markStyle={styles.square} role="checkbox">
      <Icon height={12} icon="Tick" style={styles.tick} width={12} />
    </Row>
  );
}

export function FilterRadioOption<Item extends ElementText>(props: OptionProps<Item>) {
  return (
    <Row {...props} markStyle={styles.round} role="radio">
      <View style={styles.dot} />
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 15 },
  mark: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Style.MEDIUM_GREY_COLOR,
  },
  square: { borderRadius: 2 },
  round: { borderRadius: 12 },
  tick: { padding: 0 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: Style.WHITE_COLOR },
  text: { flexShrink: 1, color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE },
});
