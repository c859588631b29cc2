import { StyleSheet } from 'react-native';
import { ErrorState } from '#/components/ErrorState';

/** Replaces a list's footer loader after the next page failed to load. */
export function NextPageError({ onRetry }: { onRetry: () => void }) {
  return (
    <ErrorState
      isFullScreen={false}
      isSmallIcon
      onRetry={onRetry}
      showDownloads={false}
      style={styles.box}
    />
  );
}

const styles = StyleSheet.create({ box: { marginBottom: 0, paddingVertical: 0 } });
