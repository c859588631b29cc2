import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, Platform, StyleSheet, View } from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { Image as PlatformImage } from '#/platform/image';
import type { ImageSize, ResizeMode } from '#/platform/image/types';
import { parseToNumber } from '../elements/parseToNumber';
import { ArtStyle } from '../elements/vocabulary';
import { useTheme } from '../theme/ThemeProvider';
import { Direction } from '../theme/vocabulary';
import { IMAGE_FADE } from './imageFade';
import { useSizedSource } from './useSizedSource';

export interface KitImageProps {
  url?: string;
  /** An image shown until the main one has loaded. */
  placeholderUrl?: string;
  /** The rendered size, unless the image fills its parent. */
  width?: number | string;
  height?: number | string;
  autoFit?: boolean;
  /** Derives the width from the image's aspect ratio. */
  autoWidth?: boolean;
  /** Scales the requested resolution relative to the rendered size. */
  dimensionsMultiplier?: number;
  resizeMode?: ResizeMode;
  artStyle?: ArtStyle;
  /** The image format to request. */
  type?: string;
  blurRadius?: number;
  borderRadius?: number;
  /** In percent. */
  opacity?: number;
  /** Web only. */
  maxWidth?: number;
  testID?: string;
  /** Rendered over the image. */
  overlay?: ReactNode;
  /** Rendered at the bottom edge. */
  progressBar?: ReactNode;
}

const isBrowser = Platform.OS === 'web';

/** A one-point layout means that the frame has no real size yet. */
const hasSize = ({ width, height }: ImageSize) => width > 1 && height > 1;

/** On the web, a fixed-ratio background is shown uncropped, on the side away from its text. */
function getBrowserFit(resizeMode: ResizeMode, isRTL: boolean) {
  const side = isRTL ? 'right' : 'left';
  return {
    resizeMode: 'contain',
    contentPosition: resizeMode === 'contain' ? side : 'center',
  } as const;
}

/** A remote image, requested at its rendered size. */
export function Image({
  url,
  placeholderUrl,
  width,
  height,
  autoFit = false,
  autoWidth = false,
  dimensionsMultiplier = 1,
  resizeMode = 'cover',
  artStyle = ArtStyle.THUMBNAIL,
  type,
  blurRadius,
  borderRadius = 0,
  opacity,
  maxWidth,
  testID,
  overlay,
  progressBar,
}: KitImageProps) {
  const { viewport, direction } = useTheme();
  const [layout, setLayout] = useState<ImageSize & { viewport: string }>();
  const measured = layout?.viewport === viewport ? layout : undefined;
  const fixed = {
    width: (!autoFit && parseToNumber(width)) || undefined,
    height: (!autoFit && parseToNumber(height)) || undefined,
  };
  const availableSize = {
    width: fixed.width ?? measured?.width ?? 0,
    height: fixed.height ?? measured?.height ?? 0,
  };
  const { source, fallBack } = useSizedSource({
    url,
    type,
    resizeMode,
    artStyle,
    autoWidth,
    dimensionsMultiplier,
    availableSize: hasSize(availableSize) ? availableSize : undefined,
  });

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    setLayout({ viewport, ...nativeEvent.layout });
  const ownWidth = !autoFit && source?.ratio ? availableSize.height * source.ratio : undefined;
  const isThumbnail = resizeMode === 'cover' && artStyle === ArtStyle.THUMBNAIL;
  const hasOwnRatio = isBrowser && artStyle === ArtStyle.BACKGROUND_RATIO;

  return (
    <View
      onLayout={fixed.width && fixed.height ? undefined : onLayout}
      style={[
        styles.frame,
        autoFit && styles.filling,
        isThumbnail && styles.unfilled,
        {
          width: ownWidth ?? fixed.width ?? '100%',
          height: fixed.height ?? '100%',
          borderRadius,
          opacity: typeof opacity === 'number' ? opacity / 100 : undefined,
        },
      ]}
    >
      <PlatformImage
        blurRadius={blurRadius}
        fadeDuration={IMAGE_FADE}
        onError={fallBack}
        placeholder={placeholderUrl ? { uri: placeholderUrl } : undefined}
        resizeMode={resizeMode}
        source={source?.uri ? { uri: source.uri } : undefined}
        style={[StyleSheet.absoluteFill, isBrowser && { maxWidth }]}
        testID={testID}
        {...(hasOwnRatio && getBrowserFit(resizeMode, direction === Direction.RTL))}
      />
      {overlay && <View style={[StyleSheet.absoluteFill, styles.overlay]}>{overlay}</View>}
      {progressBar && <View style={styles.lowerEdge}>{progressBar}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 0, minWidth: 1, minHeight: 1, overflow: 'hidden' },
  filling: { flexGrow: 1 },
  /** Shown until the image has loaded. */
  unfilled: { backgroundColor: hexToRGBA(Colors.WHITE, 0.06) },
  overlay: { pointerEvents: 'box-none' },
  lowerEdge: { position: 'absolute', start: 0, end: 0, bottom: 0 },
});
