import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProgressiveImage } from '#/components/images/ProgressiveImage';
import { gradientFrom } from '#/lib/colors/gradientFrom';
import { LinearGradient } from '#/platform/gradient';
import { Images } from '#/theme/images/Images';
import { useBackgroundColor } from '#/theme/useBackgroundColor';

interface Size {
  width: number;
  height: number;
}

interface QuadImageProps extends Size {
  /** Only the first four are shown. */
  images?: readonly string[];
  /** Rendered over the images. */
  children?: ReactNode;
}

/** Pixel ratio to request, for high-density screens. */
const DENSITY = 2;

function Cell({ uri, width, height }: Size & { uri?: string }) {
  return (
    <ProgressiveImage
      height={Math.round(DENSITY * height)}
      resizeMode={uri ? 'contain' : 'cover'}
      source={uri ? { uri } : Images.playlistPlaceholder}
      style={{ width, height }}
      width={Math.round(DENSITY * width)}
    />
  );
}

function Column({ top, bottom, width, height }: Size & { top?: string; bottom?: string }) {
  return (
    <View>
      <Cell height={bottom ? height / 2 : height} uri={top} width={width} />
      {!!bottom && <Cell height={height / 2} uri={bottom} width={width} />}
    </View>
  );
}

/** A cover made of up to four images, which fades into the background. */
export function QuadImage({ images = [], width, height, children }: QuadImageProps) {
  const background = useBackgroundColor();
  const [first, second, third, fourth] = images;
  return (
    <View style={[styles.cover, { width, height }]}>
      <Column bottom={third} height={height} top={first} width={second ? width / 2 : width} />
      {!!second && <Column bottom={fourth} height={height} top={second} width={width / 2} />}
      {children}
      <LinearGradient
        colors={gradientFrom(background)}
        style={[styles.fade, { top: 0.75 * height }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { flexDirection: 'row', alignSelf: 'center', overflow: 'hidden' },
  // Overshoots, so that rounding leaves no line of the images at the bottom.
  fade: { position: 'absolute', start: 0, end: 0, bottom: -1 },
});
