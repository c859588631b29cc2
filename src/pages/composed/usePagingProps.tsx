import { StyleSheet } from 'react-native';
import { ErrorState } from '#/components/ErrorState';
import { useContentView } from './ContentViewContext';

/** The props with which an `EnhancedFlatList` loads its next page, or offers to retry it. */
export function usePagingProps(hasNextPage: boolean, fetchNextPage: () => void) {
  const { hasNextPageError, isUpdating } = useContentView();
  const canPage = hasNextPage && !isUpdating;
  return {
    canFetchMore: canPage && !hasNextPageError,
    onEndReached: fetchNextPage,
    onEndReachedThreshold: 0.5,
    ListFooterComponent: canPage && hasNextPageError && (
      <ErrorState isFullScreen={false} onRetry={fetchNextPage} style={styles.error} />
    ),
  };
}

const styles = StyleSheet.create({ error: { marginBottom: 0, paddingTop: 0 } });
