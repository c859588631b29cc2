import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { NoResults, type NoResultsProps } from '#/components/NoResults';
import { useIncognito } from '#/components/web/useIncognito';
import { BridgeWebView } from '#/platform/webView/BridgeWebView';
import type { BridgeWebViewProps } from '#/platform/webView/bridgeTypes';
import { OVERLAY_TOP, useScreenSides } from '../overlayGeometry';

interface PageFrameProps extends Omit<BridgeWebViewProps, 'isInert' | 'style'> {
  /** The page's box over the player; without it the page fills its parent. */
  overlay?: { left: number; width: number; height: number };
  /** A hidden page keeps running, so that it can show itself again. */
  isHidden?: boolean;
  /** Shows through a hidden page that isn't an overlay. */
  noResults?: NoResultsProps;
  style?: StyleProp<ViewStyle>;
}

/** A plugin's, an add-on's or the betting service's page, in a panel or over the player. */
export function PageFrame({
  overlay,
  isHidden = false,
  noResults,
  style,
  ...page
}: PageFrameProps) {
  const { left } = useScreenSides();
  const isIncognito = useIncognito();
  const box = overlay && {
    position: 'absolute' as const,
    top: OVERLAY_TOP,
    [left]: isHidden ? '100%' : overlay.left,
    width: overlay.width,
    height: overlay.height,
  };
  return (
    <View pointerEvents="box-none" style={style ?? styles.container}>
      {isHidden && !overlay && (
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          <NoResults {...noResults} isFullScreen={false} showDownloads={false} />
        </View>
      )}
      {isIncognito !== undefined && (
        <BridgeWebView
          {...page}
          incognito={isIncognito}
          isInert={isHidden && !!overlay}
          style={[styles.webView, box]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  // Below 1, Android composites the web view in a layer of its own.
  webView: { opacity: 0.99 },
});
