import { type ReactNode, useContext } from 'react';
import { ComponentsContext } from '#/uikit/context/ComponentsContext';
import type { CMSAction, ElementProps } from '#/uikit/elements/types';
import { withActionData } from '../../engine/elements';
import { RadioList } from './RadioList';
import type { FilterOption } from './types';

type ComposedFilterRadioListProps = ElementProps<{
  options?: FilterOption[];
  title?: ReactNode;
  action?: CMSAction;
}>;

/** Filters by one value, as soon as it is chosen. */
export function ComposedFilterRadioList({
  options = [],
  title,
  action,
  onAction,
}: ComposedFilterRadioListProps) {
  const { facets = {}, preserve } = useContext(ComponentsContext).initialAvailableFacets ?? {};
  const offered = Object.values(facets).flat();
  const isShown = ({ isVisible, value }: FilterOption) =>
    isVisible && !(preserve && value && !offered.includes(value));
  return (
    <RadioList
      onSelect={({ filterKey, value }) =>
        onAction?.(
          withActionData(action, { facets: filterKey && value ? { [filterKey]: [value] } : {} }),
        )
      }
      options={options.filter(isShown)}
      title={title}
    />
  );
}
