import { useEffect, useEffectEvent, useState } from 'react';
import { OrientationManager } from '#/navigation/OrientationManager';
import { VectorAnimation } from '#/platform/vectorAnimation';
import { getSplashAnimation } from '#/realm/getSplashAnimation';
import { SPLASH_FADE_IN_DURATION } from './timing';

/** Plays the client's splash animation once. */
export function LottieAnimation({ onComplete }: { onComplete: () => void }) {
  const [document] = useState(() => getSplashAnimation(OrientationManager.isLandscape()));
  const [isPlaying, setPlaying] = useState(false);
  const complete = useEffectEvent(onComplete);

  useEffect(() => {
    const { fr, op = 0 } = document;
    const start = setTimeout(() => setPlaying(true), SPLASH_FADE_IN_DURATION);
    // Timed here rather than by the player, so that start-up continues even if that fails.
    const end = setTimeout(() => complete(), SPLASH_FADE_IN_DURATION + (fr ? (op / fr) * 1000 : 0));
    return () => {
      clearTimeout(start);
      clearTimeout(end);
    };
  }, [document]);

  return <VectorAnimation document={document} isPlaying={isPlaying} />;
}
