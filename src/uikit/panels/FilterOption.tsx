import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { isWebOnly } from '../buttons/useWebAttributes';
import { DefaultNavigationWrapper, type NavigationWrapperProps } from '../DefaultNavigationWrapper';
import { CheckboxBlank } from '../icons/artwork/CheckboxBlank';
import { CheckboxFilled } from '../icons/artwork/CheckboxFilled';
import { useTheme } from '../theme/ThemeProvider';
import { handleEnterAndSpace } from '../utilities/handleEnterAndSpace';
import { OptionText } from './OptionText';

export interface FilterItem {
  filterKey: string;
  value: string;
  text?: string;
}

interface FilterOptionProps extends NavigationWrapperProps {
  item: FilterItem;
  isSelected: boolean;
  toggleFilter: (item: FilterItem, isSelected: boolean) => void;
  navigationWrapper?: ComponentType<NavigationWrapperProps>;
}

/** The checkbox artwork is drawn on a smaller grid than the icons' default. */
const BOX = '0 0 24 24';

/** One value of a facet. The whole row is the checkbox. */
export function FilterOption({
  item,
  isSelected,
  toggleFilter,
  navigationWrapper: Wrapper = DefaultNavigationWrapper,
  ...wrapperProps
}: FilterOptionProps) {
  const { colors } = useTheme();
  const toggle = () => toggleFilter(item, isSelected);
  // On the web, Space only presses elements with the button role.
  const keys: object = isWebOnly ? { onKeyDownCapture: handleEnterAndSpace(toggle) } : {};
  return (
    <Wrapper
      {...wrapperProps}
      {...keys}
      accessibilityLabel={item.text}
      aria-checked={isSelected}
      onPress={toggle}
      role="checkbox"
      testID={`filter-option-${item.value}${isSelected ? '-selected' : ''}`}
    >
      <View style={styles.row}>
        <View style={styles.box}>
          {isSelected ? (
            <CheckboxFilled fill={colors.primary} viewBox={BOX} />
          ) : (
            <CheckboxBlank viewBox={BOX} />
          )}
        </View>
        <OptionText text={item.text} />
      </View>
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  box: { width: 30, height: 30, alignItems: 'flex-start', justifyContent: 'center' },
});
