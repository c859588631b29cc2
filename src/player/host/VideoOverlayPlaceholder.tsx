import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { dispatch } from '#/base/store';
import { Button } from '#/components/Button';
import { ErrorState } from '#/components/ErrorState';
import { Loader } from '#/components/Loader';
import type { PlaceholderProps } from '#/components/lazy/ScreenPlaceholder';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { backPress } from '#/platform/backPress';
import { ButtonType } from '#/theme/ButtonType';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';
import { VideoActions } from '../video/actions';
import { VideoSelectors } from '../video/selectors';

function close(): boolean {
  dispatch(VideoActions.resetCurrentVideo());
  return true;
}

function PendingVideo({ componentId, hasFailed, load }: PlaceholderProps) {
  const backgroundColor = useBackgroundColor();
  useEffect(() => {
    load();
    const subscription = backPress.addListener(close);
    // Like the player, it blocks the page below for keyboards and screen readers.
    const blockPage = (interceptTouchOutside: boolean) =>
      NavigationWrapper.mergeOptions(componentId, { overlay: { interceptTouchOutside } });
    blockPage(true);
    return () => {
      subscription.remove();
      blockPage(false);
    };
  }, [componentId, load]);

  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor }]}>
      <View style={styles.content}>
        {hasFailed ? (
          <ErrorState isFullScreen={false} onRetry={load} showDownloads={false} />
        ) : (
          <Loader />
        )}
      </View>
      <Button
        onPress={close}
        style={styles.close}
        text={getLabel(LABELS.close)}
        type={ButtonType.SECONDARY}
      />
    </View>
  );
}

/** Stands in for the player host in the browser if a video is opened before its chunk arrives. */
export function VideoOverlayPlaceholder(props: PlaceholderProps) {
  const { currentVideo } = useSelector(VideoSelectors.getVideoState);
  return currentVideo ? <PendingVideo {...props} /> : null;
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  close: { alignSelf: 'center', marginBottom: 2 * Style.GUTTER_BIG },
});
