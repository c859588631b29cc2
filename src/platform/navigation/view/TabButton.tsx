import { Pressable, StyleSheet, Text } from 'react-native';
import { useObservable } from '#/lib/useObservable';
import { skippedByTab } from '#/platform/focus';
import type { ScreenInstance } from '../core/ScreenInstance';
import { TabImage } from './TabImage';
import { usePrefetchedIcon } from './usePrefetchedIcon';

interface TabButtonProps {
  home: ScreenInstance;
  isSelected: boolean;
  onPress(): void;
}

const MAX_FONT_SCALE = 1.1;

export function TabButton({ home, isSelected, onPress }: TabButtonProps) {
  const tab = useObservable(home.options, ({ bottomTab }) => bottomTab) ?? {};
  const textColor = isSelected ? tab.selectedTextColor : tab.textColor;
  const iconColor = isSelected ? tab.selectedIconColor : tab.iconColor;
  const fontSize = (isSelected && tab.selectedFontSize) || tab.fontSize;
  const defaultIcon = usePrefetchedIcon(tab.icon);
  const selectedIcon = usePrefetchedIcon(tab.selectedIcon);
  const icon = (isSelected && selectedIcon) || defaultIcon;
  return (
    <Pressable
      {...(!isSelected && skippedByTab)}
      aria-label={tab.text}
      aria-selected={isSelected}
      onPress={onPress}
      role="tab"
      style={({ pressed }) => [styles.tab, pressed && styles.pressed]}
      testID={tab.testID}
    >
      {icon && <TabImage icon={icon} color={iconColor} />}
      <Text
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        numberOfLines={1}
        style={{ color: textColor, fontFamily: tab.fontFamily, fontSize }}
      >
        {tab.text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 3, paddingHorizontal: 2 },
});
