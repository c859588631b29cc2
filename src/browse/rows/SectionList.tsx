import { useState } from 'react';
import { useSelector } from 'react-redux';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import type { RootState } from '#/base/store';
import { dispatch } from '#/base/store';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import { ContentActions } from '#/content/actions';
import { ContentSelectors } from '#/content/selectors';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { getEmptyState } from '../getEmptyState';
import { SectionListPure, type SectionListPureProps } from './SectionListPure';

export interface SectionListProps
  extends Omit<
    SectionListPureProps,
    'buckets' | 'fetch' | 'fetchNext' | 'isFetching' | 'isFetchingNext'
  > {
  section: string;
  /** Defaults to the section's own content endpoint. */
  endpoint?: string;
  resultPerPage: number;
}

/** A content section shown as a single list, such as favourites, history or news. */
export function SectionList({ section, endpoint, resultPerPage, ...listProps }: SectionListProps) {
  const [getBuckets] = useState(ContentSelectors.makeGetSectionBucketsDenormalized);
  const buckets = useSelector((state: RootState) =>
    getBuckets(state, section, true, true, SupportedFeatures.dynamic.enableContinueWatching),
  );
  const { error, isFetching, isFetchingNext } = useSelector((state: RootState) =>
    ContentSelectors.getSection(state, section),
  );

  const getRequest = () => ({
    section,
    endpoint,
    sectionProps: {
      displayGeoblocked: DependencyManager.getRealmData()?.geoBlockedContentDisplayMode,
      resultPerPage,
    },
  });
  const fetch = () => dispatch(ContentActions.fetchContentRequest(getRequest()));

  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  useDidUpdateEffect(() => {
    if (!isOffline && !buckets.length) fetch();
  }, [isOffline]);

  return (
    <SectionListPure
      {...listProps}
      buckets={buckets}
      fetch={fetch}
      fetchNext={bucketId =>
        dispatch(ContentActions.fetchContentNextPageRequest({ ...getRequest(), bucketId }))
      }
      isFetching={isFetching}
      isFetchingNext={isFetchingNext}
      noResults={getEmptyState(error, listProps.noResults)}
    />
  );
}
