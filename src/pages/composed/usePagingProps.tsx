import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ErrorState } from '#/components/ErrorState';
import { useContentView } from './ContentViewContext';

/** The props with which an `EnhancedFlatList` loads its next page, or offers to retry it. */
export function usePagingProps(hasNextPage: boolean, fetchNextPage: () => void) {
  const { hasNextPageError, isUpdating } = useContentView();
  // A page may have several lists, and the error belongs to one that made a request.
  const [hasRequested, setHasRequested] = useState(false);
  const hasFailed = hasRequested && Boolean(hasNextPageError);
  const canPage = hasNextPage && !isUpdating;
  return {
    canFetchMore: canPage && !hasFailed,
    onEndReached: () => {
      setHasRequested(true);
      fetchNextPage();
    },
    onEndReachedThreshold: 0.5,
    ListFooterComponent: canPage && hasFailed && (
      <ErrorState isFullScreen={false} onRetry={fetchNextPage} style={styles.error} />
    ),
  };
}

const styles = StyleSheet.create({ error: { marginBottom: 0, paddingTop: 0 } });
