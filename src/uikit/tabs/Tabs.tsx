import type { ReactElement } from 'react';
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useLabels } from '#/labels/useLabels';
import { HoverWrapper } from '../hover/HoverWrapper';
import { ArrowLeft } from '../icons/artwork/ArrowLeft';
import { ArrowRight } from '../icons/artwork/ArrowRight';
import { useTheme } from '../theme/ThemeProvider';
import { Direction, Viewport } from '../theme/vocabulary';
import { type TabScrollOptions, useTabScroll } from './useTabScroll';

interface UnderlineColors {
  activeUnderlineColor?: string;
  hoverUnderlineColor?: string;
}

interface TabsProps extends TabScrollOptions, UnderlineColors {
  /** The content of each tab, with a key. */
  items: readonly ReactElement[];
  onSelect?: (index: number) => void;
  hideArrowOnStart?: boolean;
  hideArrowOnEnd?: boolean;
  /** The margin on each inner side of a tab. */
  tabSpacing?: number;
  style?: StyleProp<ViewStyle>;
}

interface TabProps extends UnderlineColors {
  isSelected: boolean;
  /** Set by the wrapper while hovered. */
  isActive?: boolean;
  onPress?: () => void;
  children: ReactElement;
}

const ARROW_WIDTH = 50;
const TAB_SPACING = 24;

function Tab({
  isSelected,
  isActive,
  activeUnderlineColor,
  hoverUnderlineColor,
  onPress,
  children,
}: TabProps) {
  const { colors, viewport } = useTheme();
  const isHovered = isActive && viewport !== Viewport.MOBILE;
  const underline = isSelected
    ? activeUnderlineColor || colors.primary
    : isHovered && hoverUnderlineColor;
  return (
    <Pressable
      accessible={Boolean(onPress)}
      aria-selected={isSelected}
      focusable={Boolean(onPress)}
      onPress={onPress}
      role="tab"
      style={[styles.tab, { borderBottomColor: underline || 'transparent' }]}
      tabIndex={onPress ? 0 : -1}
    >
      {children}
    </Pressable>
  );
}

function ArrowButton({ label, onPress }: { label: 'back' | 'next'; onPress: () => void }) {
  const isRTL = useTheme().direction === Direction.RTL;
  const labels = useLabels([label]);
  const Arrow = (label === 'next') === isRTL ? ArrowLeft : ArrowRight;
  return (
    <Pressable
      accessibilityLabel={labels[label].value}
      onPress={onPress}
      role="button"
      style={styles.arrow}
    >
      <Arrow fill="white" height={16} width={16} />
    </Pressable>
  );
}

/** A scrolling strip of tabs, with an arrow at each end that pages it. */
export function Tabs({
  items,
  onSelect,
  hideArrowOnStart = false,
  hideArrowOnEnd = false,
  tabSpacing,
  activeUnderlineColor,
  hoverUnderlineColor,
  style,
  ...options
}: TabsProps) {
  const { isAtStart, isAtEnd, scrollByPage, scrollViewProps } = useTabScroll(items.length, options);
  const showsStartArrow = !(hideArrowOnStart && isAtStart);
  const showsEndArrow = !(hideArrowOnEnd && isAtEnd);
  const spacing = tabSpacing || TAB_SPACING;
  return (
    <View style={[styles.row, showsStartArrow && styles.shifted, style]}>
      {showsStartArrow && <ArrowButton label="back" onPress={() => scrollByPage(-1)} />}
      <ScrollView
        {...scrollViewProps}
        accessibilityRole="tablist"
        contentContainerStyle={{ gap: spacing * 2 }}
        horizontal
        showsHorizontalScrollIndicator={false}
      >
        {items.map((item, index) => (
          <HoverWrapper key={item.key ?? index}>
            <Tab
              activeUnderlineColor={activeUnderlineColor}
              hoverUnderlineColor={hoverUnderlineColor}
              isSelected={index === options.selectedItemIndex}
              onPress={onSelect && (() => onSelect(index))}
            >
              {item}
            </Tab>
          </HoverWrapper>
        ))}
      </ScrollView>
      {showsEndArrow && <ArrowButton label="next" onPress={() => scrollByPage(1)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    userSelect: 'none',
  } as ViewStyle,
  /** Keeps the tabs in place when the start arrow appears. */
  shifted: { start: -ARROW_WIDTH },
  arrow: { alignSelf: 'stretch', justifyContent: 'center', width: ARROW_WIDTH, padding: 16 },
  tab: { alignItems: 'center', justifyContent: 'center', minHeight: 44, borderBottomWidth: 3 },
});
