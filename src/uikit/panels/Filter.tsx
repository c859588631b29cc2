import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import type { FilterState } from '../context/ComponentsContext';
import { DefaultNavigationWrapper, type NavigationWrapperProps } from '../DefaultNavigationWrapper';
import { getStringAttribute } from '../elements/builtElements';
import { useElementText } from '../elements/useElementText';
import { AnimatedArrow } from '../hover/AnimatedArrow';
import { TitleText } from '../text/TitleText';
import { type FilterItem, FilterOption } from './FilterOption';

interface FilterProps extends NavigationWrapperProps {
  title?: ReactNode;
  options?: readonly FilterItem[];
  filterState?: FilterState;
  setFilterState?: (filterState: FilterState) => void;
  isExpanded?: boolean;
  navigationWrapper?: ComponentType<NavigationWrapperProps>;
}

/** Facet keys come from the page, so "constructor" must count as missing. */
const getValues = (filterState: FilterState, filterKey: string): string[] =>
  (Object.hasOwn(filterState, filterKey) && filterState[filterKey]) || [];

/** One facet: a heading that expands to its options. `onPress` is the heading's. */
export function Filter({
  title,
  options = [],
  filterState = {},
  setFilterState,
  isExpanded = false,
  navigationWrapper: Wrapper = DefaultNavigationWrapper,
  testID,
  ...wrapperProps
}: FilterProps) {
  const spokenTitle = useElementText({
    text: getStringAttribute(title, 'text'),
    label: getStringAttribute(title, 'label'),
  });
  if (options.length === 0) return null;

  const toggleFilter = ({ filterKey, value }: FilterItem, isSelected: boolean) => {
    const current = getValues(filterState, filterKey);
    const values = isSelected ? current.filter(other => other !== value) : [...current, value];
    const next = { ...filterState, [filterKey]: values };
    if (values.length === 0) delete next[filterKey];
    setFilterState?.(next);
  };

  return (
    <View style={styles.group} testID={testID}>
      <Wrapper
        {...wrapperProps}
        accessibilityLabel={spokenTitle || undefined}
        aria-expanded={isExpanded}
        role="button"
      >
        <View style={styles.heading}>
          <View style={styles.title}>
            <TitleText>{title}</TitleText>
          </View>
          <AnimatedArrow isSelected={isExpanded} />
        </View>
      </Wrapper>
      {isExpanded &&
        options.map(item => (
          <FilterOption
            {...wrapperProps}
            isSelected={getValues(filterState, item.filterKey).includes(item.value)}
            item={item}
            key={`${item.filterKey}:${item.value}`}
            navigationWrapper={Wrapper}
            toggleFilter={toggleFilter}
          />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { borderTopWidth: 1, borderTopColor: Colors.GREY_DARKER },
  heading: { flexDirection: 'row', alignItems: 'center', paddingTop: 30, paddingBottom: 15 },
  title: { flex: 1 },
});
