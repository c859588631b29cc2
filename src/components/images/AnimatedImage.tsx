import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { Image } from '#/platform/image';
import type { ImageProps } from '#/platform/image/types';
import { getImageSource } from './getImageSource';

interface AnimatedImageProps extends ImageProps {
  /** The image size to request; `style` sets the rendered size. */
  width?: number | string;
  height?: number | string;
}

/** A decorative image whose style can be animated. */
export function AnimatedImage({
  source,
  width,
  height,
  style,
  testID,
  children,
  ...imageProps
}: AnimatedImageProps) {
  return (
    <Animated.View
      accessible={false}
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      testID={testID}
      style={[styles.frame, style as object]}
    >
      <Image
        {...imageProps}
        source={getImageSource({ source, width, height })}
        style={StyleSheet.absoluteFill}
      />
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
