import type { ReactElement } from 'react';
import { unbuilt } from '#/app/unbuilt';
import type { SectionListPureProps } from './SectionListPure';

export interface SectionListProps
  extends Omit<
    SectionListPureProps,
    'buckets' | 'fetch' | 'fetchNext' | 'isFetching' | 'isFetchingNext'
  > {
  section: string;
  /** That of the section's own content when absent. */
  endpoint?: string;
  resultPerPage: number;
}

/** A content section that is one list: the favourites, the history, the news. */
export function SectionList(_props: SectionListProps): ReactElement {
  return unbuilt('SectionList');
}
