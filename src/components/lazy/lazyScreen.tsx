import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoggerService } from '#/base/logging/LoggerService';
import { LABELS } from '#/labels/LABELS';
import type { Chunk } from '#/lib/Chunk';
import { navigation } from '#/platform/navigation';
import type { HostProps, ScreenComponent, StaticOptions } from '#/platform/navigation/types';
import { Style } from '#/theme/Style';
import { ErrorState } from '../ErrorState';
import { Loader } from '../Loader';
import { useChunk } from './useChunk';

interface PlaceholderProps {
  componentId: string;
  hasFailed: boolean;
  onRetry: () => void;
}

function Placeholder({ componentId, hasFailed, onRetry }: PlaceholderProps) {
  const isOverlay = navigation.isOverlay(componentId);
  // An overlay has no back button, so an error state in it would trap the user.
  useEffect(() => {
    if (!isOverlay || !hasFailed) return;
    navigation
      .dismissOverlay(componentId)
      .catch(error => LoggerService.logError({ message: 'lazyScreen', payload: error }));
  }, [componentId, hasFailed, isOverlay]);

  if (isOverlay) return null;
  return (
    <View style={styles.screen}>
      {hasFailed ? (
        <ErrorState
          onRetry={onRetry}
          description={LABELS.sorrySomethingWentWrong}
          showDownloads={false}
          showOffline={false}
          title={LABELS.connectionError}
        />
      ) : (
        <Loader />
      )}
    </View>
  );
}

/** A screen whose code is in a chunk. Once the chunk has loaded, it renders without a delay. */
export function lazyScreen<Module>(
  chunk: Chunk<Module>,
  select: (module: Module) => ScreenComponent | undefined,
  options?: StaticOptions,
): ScreenComponent {
  // biome-ignore lint/correctness/noComponentHookFactories: called once per screen, never in a render.
  function LazyScreen(props: HostProps) {
    const { componentId, componentName } = props;
    const { module, hasFailed } = useChunk(chunk);
    const [isLate] = useState(!module);
    // Runs after the screen's own effects, in which it subscribes.
    useEffect(() => {
      if (isLate && module) navigation.replayDidAppear(componentId);
    }, [componentId, isLate, module]);

    if (!module) {
      return <Placeholder componentId={componentId} hasFailed={hasFailed} onRetry={chunk.load} />;
    }
    const Screen = select(module);
    if (!Screen) throw new Error(`No screen is registered as "${componentName}"`);
    return <Screen {...props} />;
  }
  return Object.assign(LazyScreen, { options });
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Style.DARK_BACKGROUND_COLOR },
});
