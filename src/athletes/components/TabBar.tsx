import { ScrollView, StyleSheet } from 'react-native';
import { isIos } from '#/base/deviceType';
import { Touchable } from '#/components/Touchable';
import { haptics } from '#/platform/haptics';
import { Style } from '#/theme/Style';
import { FightText } from './FightText';
import { MUTED_COLOR, RULE_COLOR, usePrimaryColor } from './metrics';

interface TabBarProps<Value> {
  tabs: readonly { value: Value; text: string }[];
  selected?: Value;
  onSelect: (value: Value) => void;
}

/** A controlled row of tabs that share the width, and scroll if they don't fit. */
export function TabBar<Value extends string>({ tabs, selected, onSelect }: TabBarProps<Value>) {
  const primary = usePrimaryColor();
  return (
    <ScrollView
      contentContainerStyle={styles.tabs}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
    >
      {tabs.map(({ value, text }) => (
        <Touchable
          accessibilityHint={isIos ? 'tab' : undefined}
          accessibilityLabel={text}
          aria-selected={value === selected}
          key={value}
          onPress={() => {
            if (value === selected) return;
            haptics.selection();
            onSelect(value);
          }}
          role="tab"
          style={[styles.tab, value === selected && { borderBottomColor: primary }]}
          testID={`TAB_${value}`}
        >
          <FightText
            color={value === selected ? undefined : MUTED_COLOR}
            size={Style.FONT_SIZE_SMALL}
            variant="title"
          >
            {text}
          </FightText>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0, borderBottomWidth: 1, borderBottomColor: RULE_COLOR },
  tabs: { flexGrow: 1 },
  tab: {
    flexGrow: 1,
    minWidth: 110,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Style.GUTTER_SMALL,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
});
