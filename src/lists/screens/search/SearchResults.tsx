import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { TestIDs } from '#/base/TestIDs';
import { saveRowScrollOffset } from '#/browse/rows/rowPlaces';
import { ErrorState } from '#/components/ErrorState';
import { NoResults } from '#/components/NoResults';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import type { ImageSource } from '#/platform/image/types';
import { ScreenReader } from '#/uikit/text/ScreenReader';
import { SearchSelectors } from '../../search/selectors';
import { getSearchBucketId } from '../../search/transformers';
import { prepareRows } from './prepareRows';
import { type SearchPlacement, SearchRows } from './SearchRows';
import { useSearchRequests } from './useSearchRequests';

interface SearchResultsProps extends SearchPlacement {
  /** Replaces the magnifier of the empty state. */
  icon?: ImageSource;
}

/** The outcome of a finished search. */
export function SearchResults({ icon, ...placement }: SearchResultsProps) {
  const { componentId } = placement;
  const { error, filters, query } = useSelector(SearchSelectors.getState);
  const rows = prepareRows(useSelector(SearchSelectors.getBuckets));
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const { search, fetchNextPage } = useSearchRequests();
  const hasFailed = error && rows.length === 0;

  useDidUpdateEffect(() => {
    if (hasFailed && !isOffline) search(query);
  }, [isOffline]);
  // Rows remember their scroll offset by id, and the next search reuses the ids.
  useEffect(
    () => () => {
      for (const { label } of filters) {
        saveRowScrollOffset(`${componentId}/${getSearchBucketId(label)}`, 0);
      }
    },
    [componentId, filters],
  );

  if (hasFailed) return <ErrorState isFullScreen={false} onRetry={() => search(query)} />;
  if (rows.length) {
    return (
      <View style={styles.results} testID={TestIDs.SEARCH_RESULTS}>
        <ScreenReader announcement={getLabel('resultsUpdatedAnnouncement', { query })} />
        <SearchRows {...placement} onRowEndReached={fetchNextPage} rows={rows} />
      </View>
    );
  }
  return (
    <>
      <ScreenReader announcement={getLabel(LABELS.noResults)} />
      <NoResults
        description={LABELS.noResultsSearchDescription}
        icon="Search"
        iconImageSource={icon}
        isFullScreen={false}
        showDownloads={false}
        showOffline={false}
        title={LABELS.noResults}
      />
    </>
  );
}

const styles = StyleSheet.create({ results: { flex: 1 } });
