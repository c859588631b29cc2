import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { isE2E } from '#/app/environment';
import { TestIDs } from '#/app/TestIDs';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { AnimatedImage } from './images/AnimatedImage';
import { Images } from './images/Images';
import { Style } from './Style';

interface LoaderProps {
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** Declared, not driven, so it turns on while the script is busy. */
const turning = {
  animationName: {
    from: { transform: [{ rotate: '0deg' }] },
    to: { transform: [{ rotate: '360deg' }] },
  },
  animationDuration: '1500ms',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as const;

/** Covers whatever it is placed in, and turns in the middle of it. */
export function Loader({ size = Style.DEFAULT_LOADER_SIZE, style }: LoaderProps) {
  // A realm may have brought a picture of its own since the last drawing.
  'use no memo';
  return (
    <Animated.View
      accessible
      accessibilityLabel={getLabel(LABELS.loading)}
      role="progressbar"
      testID={TestIDs.LOADER}
      style={[styles.cover, { minHeight: size }, style]}
    >
      <AnimatedImage
        source={Images.loaderRed}
        resizeMode="contain"
        style={[{ width: size, height: size }, !isE2E() && (turning as object)]}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
