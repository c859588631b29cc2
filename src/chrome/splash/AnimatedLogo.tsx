import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Defs, RadialGradient, Stop } from 'react-native-svg';
import { Style } from '#/theme/Style';

const SIZE = 2 * Style.SPLASH_LOGO_WIDTH;
const CENTRE = SIZE / 2;

const PUNCH = { duration: 420, easing: Easing.out(Easing.back(1.6)) };
const WAVE = { duration: 2400, easing: Easing.out(Easing.cubic) };
const SECOND_WAVE_DELAY = 220;

/** An expanding ring that is transparent at the start and end of its animation. */
function Wave({ progress }: { progress: SharedValue<number> }) {
  const motion = useAnimatedStyle(() => {
    const way = progress.get();
    return { opacity: 1.6 * way * (1 - way), transform: [{ scale: 0.4 + 0.6 * way }] };
  });
  return (
    <Animated.View style={[styles.layer, motion]}>
      <Svg height={SIZE} width={SIZE}>
        <Circle
          cx={CENTRE}
          cy={CENTRE}
          fill="none"
          r={CENTRE - 2}
          stroke={Style.WHITE_COLOR}
          strokeWidth={2}
        />
      </Svg>
    </Animated.View>
  );
}

function Glow() {
  return (
    <Svg height={SIZE} width={SIZE}>
      <Defs>
        <RadialGradient cx="50%" cy="50%" id="splashGlow" r="50%">
          <Stop offset="0" stopColor={Style.WHITE_COLOR} stopOpacity={0.28} />
          <Stop offset="1" stopColor={Style.WHITE_COLOR} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Circle cx={CENTRE} cy={CENTRE} fill="url(#splashGlow)" r={CENTRE} />
    </Svg>
  );
}

/**
 * The logo scales in and emits ripples until the app is ready. With reduced motion it is static,
 * with only its glow.
 */
export function AnimatedLogo({ children }: { children: ReactNode }) {
  const landing = useSharedValue(0);
  const firstWave = useSharedValue(0);
  const secondWave = useSharedValue(0);

  useEffect(() => {
    landing.set(withTiming(1, PUNCH));
    firstWave.set(withRepeat(withTiming(1, WAVE), -1));
    secondWave.set(withDelay(SECOND_WAVE_DELAY, withRepeat(withTiming(1, WAVE), -1)));
  }, [landing, firstWave, secondWave]);

  const glow = useAnimatedStyle(() => ({ opacity: landing.get() }));
  const logo = useAnimatedStyle(() => ({
    opacity: Math.min(2 * landing.get(), 1),
    transform: [{ scale: 1.3 - 0.3 * landing.get() }],
  }));
  return (
    <View style={styles.stage}>
      <Animated.View style={[styles.layer, glow]}>
        <Glow />
      </Animated.View>
      <Wave progress={firstWave} />
      <Wave progress={secondWave} />
      <Animated.View style={logo}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  layer: { position: 'absolute', top: 0, start: 0, width: SIZE, height: SIZE },
});
