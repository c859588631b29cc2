import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoggerService } from '#/base/logging/LoggerService';
import { navigation } from '#/platform/navigation';
import { useBackgroundColor } from '#/theme/useBackgroundColor';
import { ErrorState } from '../ErrorState';
import { Loader } from '../Loader';

export interface PlaceholderProps {
  componentId: string;
  hasFailed: boolean;
  /** Loads the chunk, or retries. */
  load: () => void;
}

/** Loads a screen's chunk and stands in for the screen meanwhile. */
export function ScreenPlaceholder({ componentId, hasFailed, load }: PlaceholderProps) {
  const backgroundColor = useBackgroundColor();
  const isOverlay = navigation.isOverlay(componentId);
  // An earlier failure doesn't count: the placeholder has yet to try.
  const [hasTried, setHasTried] = useState(false);
  useEffect(() => {
    load();
    setHasTried(true);
  }, [load]);
  const isError = hasFailed && hasTried;

  // An overlay has no back button, so an error state in it would trap the user.
  useEffect(() => {
    if (!isOverlay || !isError) return;
    navigation
      .dismissOverlay(componentId)
      .catch(payload => LoggerService.logError({ message: 'ScreenPlaceholder', payload }));
  }, [componentId, isError, isOverlay]);

  if (isOverlay) return null;
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      {isError ? <ErrorState onRetry={load} showDownloads={false} /> : <Loader />}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
