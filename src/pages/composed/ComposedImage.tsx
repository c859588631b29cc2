import { StyleSheet, View } from 'react-native';
import { CardBorder } from '#/browse/cards/pieces/CardBorder';
import { FixedRatioImage } from '#/components/images/FixedRatioImage';
import { getImageSource } from '#/components/images/getImageSource';
import { Image } from '#/platform/image';
import type { ResizeMode } from '#/platform/image/types';
import { parseToNumber } from '#/uikit/elements/parseToNumber';
import type { ElementProps } from '#/uikit/elements/types';
import { ArtStyle } from '#/uikit/elements/vocabulary';
import { IMAGE_FADE } from '#/uikit/images/imageFade';

export interface ImageAttributes {
  source?: string;
  altText?: string;
  /** The size to request. The image fills its parent unless its style has a size. */
  width?: number;
  height?: number;
  borderRadius?: number;
  resizeMode?: string;
  blur?: number;
  artStyle?: string;
  enableMobileCardBorder?: boolean;
}

const RESIZE_MODES: readonly ResizeMode[] = ['cover', 'contain', 'stretch', 'center'];
const PIXEL_RATIO = 2;

const toPixels = (points: unknown) => PIXEL_RATIO * (parseToNumber(points) ?? 0) || undefined;

export function ComposedImage(props: ElementProps<ImageAttributes>) {
  const { source: uri, altText, borderRadius = 0, blur, resizeMode, style = {} } = props;
  if (props.artStyle === ArtStyle.BACKGROUND_RATIO) {
    return (
      <FixedRatioImage
        accessibilityLabel={altText}
        maxHeight={parseToNumber(props.height)}
        source={{ uri }}
        style={[styles.fixedRatio, { borderRadius }]}
      />
    );
  }

  const [width, height, opacity = 100] = ['width', 'height', 'opacity'].map(name =>
    parseToNumber(style[name]),
  );
  const source = getImageSource({
    source: uri ? { uri } : undefined,
    width: toPixels(width || props.width),
    height: toPixels(height || props.height),
  });
  return (
    <CardBorder
      aria-hidden
      disable={!props.enableMobileCardBorder}
      style={[
        styles.frame,
        { width: width || '100%', height: height || '100%', opacity: opacity / 100 },
        borderRadius > 0 && { borderRadius },
      ]}
    >
      <Image
        blurRadius={blur}
        fadeDuration={IMAGE_FADE}
        importantForAccessibility="no-hide-descendants"
        resizeMode={RESIZE_MODES.find(mode => mode === resizeMode)}
        source={source}
        style={StyleSheet.absoluteFill}
      />
      {!!blur && <View style={styles.shade} />}
    </CardBorder>
  );
}

const styles = StyleSheet.create({
  fixedRatio: { alignSelf: 'flex-start', maxWidth: '100%', overflow: 'hidden' },
  frame: { overflow: 'hidden' },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.65)' },
});
