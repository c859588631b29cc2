import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getImageSource } from '#/components/images/getImageSource';
import { Image } from '#/platform/image';
import type { ImageSource } from '#/platform/image/types';
import { IMAGE_FADE } from '#/uikit/images/imageFade';
import { CardBorder } from './CardBorder';

interface CardImageProps {
  width: number;
  height: number;
  thumbnailUrl?: string;
  placeholder?: ImageSource;
  /** Darkens the bottom of the image for an overlaid title. */
  hasGradient?: boolean;
  /** The requested image size as a multiple of the rendered size. */
  scale?: number;
  style?: StyleProp<ViewStyle>;
  'aria-hidden'?: boolean;
  /** Rendered over the image. */
  children?: ReactNode;
}

/** A card's bordered image, with a placeholder of the same size while it loads. */
export function CardImage({
  width,
  height,
  thumbnailUrl,
  placeholder,
  hasGradient = false,
  scale = 2,
  style,
  children,
  ...frameProps
}: CardImageProps) {
  const source = thumbnailUrl
    ? getImageSource({
        source: { uri: thumbnailUrl },
        width: width * scale,
        height: height * scale,
      })
    : null;
  return (
    <CardBorder {...frameProps} style={[styles.frame, { width, height }, style]}>
      <Image
        aria-hidden
        fadeDuration={IMAGE_FADE}
        importantForAccessibility="no-hide-descendants"
        // Lists mount a card shortly before it is needed, so its image shouldn't wait any longer.
        loading="eager"
        placeholder={placeholder}
        recyclingKey={thumbnailUrl}
        source={source}
        style={StyleSheet.absoluteFill}
      />
      {hasGradient && <View pointerEvents="none" style={styles.shade} />}
      {children}
    </CardBorder>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  shade: {
    ...StyleSheet.absoluteFill,
    // Compared with a linear fade, darker behind the title and lighter above it.
    backgroundImage:
      'linear-gradient(to bottom, rgba(0, 0, 0, 0), rgba(0, 0, 0, 0.14) 35%, rgba(0, 0, 0, 0.52) 68%, rgba(0, 0, 0, 0.75))',
  },
});
