import {
  SectionWithBucketsPure,
  type SectionWithBucketsPureProps,
} from '#/browse/sections/SectionWithBucketsPure';
import type { ContentRow } from '#/content/types';
import { ContentSection } from '#/content/vocabulary';
import { Screens } from '#/navigation/Screens';

export interface SearchPlacement {
  componentId: string;
  tabIndex?: number;
}

interface SearchRowsProps
  extends SearchPlacement,
    Partial<
      Pick<SectionWithBucketsPureProps, 'fetch' | 'isOffline' | 'noResults' | 'enableRefresh'>
    > {
  rows: ContentRow[];
  onRowEndReached: (row: ContentRow) => void;
}

const noop = () => {};

/** The rows below the search box. Each row is paginated; the list of rows isn't. */
export function SearchRows({
  rows,
  onRowEndReached,
  fetch = noop,
  enableRefresh = false,
  ...sectionProps
}: SearchRowsProps) {
  const findPageable = (id?: string) =>
    rows.find(({ bucketId, paging }) => bucketId === id && paging?.moreDataAvailable);
  return (
    <SectionWithBucketsPure
      {...sectionProps}
      buckets={rows}
      canBucketFetchMore={bucketId => !!findPageable(bucketId)}
      canSectionFetchMore={false}
      componentName={Screens.SEARCH}
      enableRefresh={enableRefresh}
      fetch={fetch}
      // The search box takes the place of the top bar.
      isBehindTopBar={false}
      fetchNext={({ bucketId }) => {
        const row = findPageable(bucketId);
        if (row) onRowEndReached(row);
      }}
      isFetching={false}
      section={ContentSection.SEARCH}
      showHero={false}
    />
  );
}
