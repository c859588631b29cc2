import LottieView, { type AnimationObject } from 'lottie-react-native';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import type { VectorAnimationProps } from './types';

/** Plays a document once, scaled to cover its parent. With reduced motion it shows the last frame. */
export function VectorAnimation({ document, isPlaying }: VectorAnimationProps) {
  const player = useRef<LottieView>(null);
  const isStill = useReducedMotion();
  useEffect(() => {
    if (isPlaying && !isStill) player.current?.play();
  }, [isPlaying, isStill]);
  return (
    <LottieView
      loop={false}
      progress={isStill ? 1 : 0}
      ref={player}
      resizeMode="cover"
      source={document as AnimationObject}
      style={StyleSheet.absoluteFill}
    />
  );
}
