import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import type { ContentId } from '#/content/types';
import { AccountSelectors } from '#/profiles/account/selectors';
import { AnimatedBackground, type AnimatedBackgroundProps } from './AnimatedBackground';
import { useDisplayAnimatedBackground } from './useDisplayAnimatedBackground';

interface HeroBackgroundProps
  extends Omit<AnimatedBackgroundProps, 'entityId' | 'entityType' | 'isMuted'> {
  animatedBackground?: { entityId?: ContentId; entityType?: string };
  /** Whether this hero is currently on screen. */
  isVisible: boolean;
}

/** A hero's image, with a video preview over it if the user's preferences allow. */
export function HeroBackground({
  isVisible,
  animatedBackground = {},
  ...props
}: HeroBackgroundProps) {
  const userPreferences = useSelector(AccountSelectors.getUserOrProfilePreferences);
  const reducesMotion = useReducedMotion();
  const { entityId, entityType } = animatedBackground;
  const { hasAudio, showAnimatedBackground } = useDisplayAnimatedBackground({
    userPreferences,
    isVisible: isVisible && !reducesMotion,
  });
  return (
    <>
      {props.children}
      {props.renderGradients()}
      {showAnimatedBackground && entityId && entityType && (
        <View
          aria-hidden
          importantForAccessibility="no-hide-descendants"
          pointerEvents="none"
          style={StyleSheet.absoluteFill}
        >
          <AnimatedBackground
            {...props}
            entityId={entityId}
            entityType={entityType}
            isMuted={!hasAudio}
          />
        </View>
      )}
    </>
  );
}
