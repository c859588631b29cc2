import { StyleSheet } from 'react-native';
import { ErrorState } from './ErrorState';

/** The error state of a part of a screen, such as a row or the next page of a list. */
export function InlineError({ onRetry }: { onRetry: () => void }) {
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
