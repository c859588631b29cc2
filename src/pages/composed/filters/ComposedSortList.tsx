import type { ReactNode } from 'react';
import type { CMSAction, ElementProps } from '#/uikit/elements/types';
import { withActionData } from '../../engine/elements';
import { SortType } from '../../handlers/pageUrls';
import { RadioList } from './RadioList';
import type { SortOption } from './types';

type ComposedSortListProps = ElementProps<{
  options?: SortOption[];
  title?: ReactNode;
  action?: CMSAction;
}>;

const isRelevance = ({ field }: SortOption) => field === SortType.RELEVANCE;

export function ComposedSortList({ options = [], title, action, onAction }: ComposedSortListProps) {
  // The API offers relevance in both directions, but it has only one.
  const relevance = options.find(isRelevance);
  return (
    <RadioList
      onSelect={({ field, direction }) =>
        onAction?.(withActionData(action, { sort: field, sortDirection: direction }))
      }
      options={options.filter(option => option === relevance || !isRelevance(option))}
      title={title}
    />
  );
}
