import { type ReactNode, useContext } from 'react';
import { ComponentsContext } from '#/uikit/context/ComponentsContext';
import { FilterSection } from './FilterSection';
import { FilterCheckboxOption } from './optionRows';
import type { FilterOption } from './types';

export interface ComposedFilterProps {
  filterKey?: string;
  isExpanded?: boolean;
  options?: FilterOption[];
  title?: ReactNode;
}

/** The checkboxes of one facet. */
export function ComposedFilter({
  filterKey = '',
  isExpanded,
  options = [],
  title,
}: ComposedFilterProps) {
  const { filterState = {}, setFilterState } = useContext(ComponentsContext);
  const getSelected = (key = filterKey) =>
    (Object.hasOwn(filterState, key) && filterState[key]) || [];
  const toggle = ({ filterKey: key = filterKey, value = '' }: FilterOption) => {
    const selected = getSelected(key);
    const values = selected.includes(value)
      ? selected.filter(other => other !== value)
      : [...selected, value];
    setFilterState?.({ ...filterState, [key]: values });
  };
  return (
    <FilterSection collapsable isExpanded={isExpanded !== false} title={title}>
      {options.map(option => (
        <FilterCheckboxOption
          isActive={getSelected(option.filterKey).includes(option.value ?? '')}
          item={option}
          key={`${option.filterKey}:${option.value}`}
          onPress={toggle}
        />
      ))}
    </FilterSection>
  );
}
