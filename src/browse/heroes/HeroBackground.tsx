import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import { AccountSelectors } from '#/profiles/account/selectors';
import { AnimatedBackground, type AnimatedBackgroundProps } from './AnimatedBackground';
import { useDisplayAnimatedBackground } from './useDisplayAnimatedBackground';

interface HeroBackgroundProps extends Omit<AnimatedBackgroundProps, 'isMuted'> {
  /** Somebody looks at this very hero. */
  isVisible: boolean;
}

/** A hero's picture, and the preview that plays over it where the viewer wants one. */
export function HeroBackground({ isVisible, ...props }: HeroBackgroundProps) {
  const userPreferences = useSelector(AccountSelectors.getUserOrProfilePreferences);
  const isStill = useReducedMotion();
  const { hasAudio, showAnimatedBackground } = useDisplayAnimatedBackground({
    userPreferences,
    isVisible: isVisible && !isStill,
  });
  return (
    <>
      {props.children}
      {props.renderGradients()}
      {showAnimatedBackground && (
        <View
          aria-hidden
          importantForAccessibility="no-hide-descendants"
          pointerEvents="none"
          style={StyleSheet.absoluteFill}
        >
          <AnimatedBackground {...props} isMuted={!hasAudio} />
        </View>
      )}
    </>
  );
}
