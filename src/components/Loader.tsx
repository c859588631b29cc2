import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { TestIDs } from '#/base/TestIDs';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Images } from '#/theme/images/Images';
import { Style } from '#/theme/Style';
import { getSpinStyle } from './animations/getSpinStyle';
import { useDelayedFadeIn } from './animations/useDelayedFadeIn';
import { AnimatedImage } from './images/AnimatedImage';

interface LoaderProps {
  size?: number;
  /** Appears without a delay, in place of a button that was pressed. */
  isImmediate?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A centred spinner that covers its parent. */
export function Loader({
  size = Style.DEFAULT_LOADER_SIZE,
  isImmediate = false,
  style,
}: LoaderProps) {
  // The realm may have replaced the loader image since the last render.
  'use no memo';
  const fadeIn = useDelayedFadeIn(isImmediate);
  return (
    <Animated.View
      accessible
      accessibilityLabel={getLabel(LABELS.loading)}
      role="progressbar"
      testID={TestIDs.LOADER}
      style={[styles.cover, { minHeight: size }, style, fadeIn]}
    >
      <AnimatedImage
        source={Images.loaderRed}
        resizeMode="contain"
        style={[{ width: size, height: size }, getSpinStyle()]}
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
