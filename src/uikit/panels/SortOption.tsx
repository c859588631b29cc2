import { useEffect, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import { focus } from '#/platform/focus';
import { DefaultNavigationWrapper } from '../DefaultNavigationWrapper';
import { useTheme } from '../theme/ThemeProvider';
import { OptionText } from './OptionText';

export interface SortItem {
  field?: string;
  direction?: string;
  text?: string;
  /** Whether the page is sorted this way now. */
  isActive?: boolean;
}

interface SortOptionProps {
  sortItem: SortItem;
  handleSort?: (sortItem: SortItem) => void;
  shouldShowSortPanel?: boolean;
}

/** One sort order; the active one takes the focus when the panel opens. */
export function SortOption({ sortItem, handleSort, shouldShowSortPanel }: SortOptionProps) {
  const { colors } = useTheme();
  const { text, isActive = false } = sortItem;
  const elementRef = useRef<ViewInstance>(null);
  useEffect(() => {
    if (isActive && shouldShowSortPanel) focus.moveTo(elementRef.current);
  }, [isActive, shouldShowSortPanel]);
  return (
    <DefaultNavigationWrapper
      aria-checked={isActive}
      elementRef={elementRef}
      onPress={() => handleSort?.(sortItem)}
      role="radio"
      style={styles.row}
      testID={`sort-option-${text}${isActive ? '-selected' : ''}`}
    >
      <View style={[styles.mark, { backgroundColor: isActive ? colors.primary : Colors.WHITE }]}>
        {isActive && <View style={styles.dot} />}
      </View>
      <OptionText text={text} />
    </DefaultNavigationWrapper>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 34 },
  mark: {
    width: 15,
    height: 15,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7.5,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.WHITE },
});
