import { type ReactNode, useContext, useState } from 'react';
import { ComponentsContext } from '../context/ComponentsContext';
import { isBoolean, isString } from '../elements/guards';
import { pickProps, pickValid } from '../elements/pickProps';
import { toRecords } from '../elements/toRecords';
import type { ElementProps } from '../elements/types';
import { ELEMENT_TEXT_GUARDS, useOptionTexts } from '../elements/useElementText';
import { Filter } from './Filter';
import type { FilterItem } from './FilterOption';

type Option = FilterItem & { label?: string };

type FilterAttributes = ElementProps<{
  title?: ReactNode;
  filterKey?: string;
  options?: Option[];
  isExpanded?: boolean;
}>;

const GUARDS = { filterKey: isString, isExpanded: isBoolean };
const OPTION_GUARDS = { ...ELEMENT_TEXT_GUARDS, filterKey: isString, value: isString };

/** Renders one facet of a page's filter panel. */
export function MappedFilter(props: FilterAttributes) {
  const {
    title,
    filterKey = '',
    options,
    isExpanded: startsExpanded = true,
  } = pickProps(props, GUARDS);
  const { filterState, setFilterState, shouldShowFilterPanel } = useContext(ComponentsContext);
  const [isExpanded, setExpanded] = useState(startsExpanded);
  const items = useOptionTexts(
    toRecords(options)
      .map(option => ({ filterKey, ...pickValid<Option>(option, OPTION_GUARDS) }))
      .filter((option): option is Option => option.value !== undefined),
  );
  return (
    <Filter
      accessible={shouldShowFilterPanel}
      filterState={filterState}
      focusable={shouldShowFilterPanel}
      isExpanded={isExpanded}
      onPress={() => setExpanded(!isExpanded)}
      options={items}
      setFilterState={setFilterState}
      testID={`filter-type-list-${filterKey}`}
      title={title}
    />
  );
}
