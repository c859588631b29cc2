import type { AnimationItem } from 'lottie-web';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import type { VectorAnimationProps } from './types';

/** Plays a document once, scaled to cover its parent. With reduced motion it shows the last frame. */
export function VectorAnimation({ document, isPlaying }: VectorAnimationProps) {
  const container = useRef<ViewInstance>(null);
  const [animation, setAnimation] = useState<AnimationItem>();

  useEffect(() => {
    let player: AnimationItem | undefined;
    let isMounted = true;
    import('lottie-web/build/player/lottie_light')
      .then(({ default: lottie }) => {
        const element = container.current as unknown as Element | null;
        if (!isMounted || !element) return;
        player = lottie.loadAnimation({
          container: element,
          // The player completes the document in place.
          animationData: structuredClone(document),
          autoplay: false,
          loop: false,
          rendererSettings: { preserveAspectRatio: 'xMidYMid slice' },
        });
        setAnimation(player);
      })
      // Without its player, the splash stays a plain background for as long.
      .catch(() => {});
    return () => {
      isMounted = false;
      player?.destroy();
    };
  }, [document]);

  useEffect(() => {
    if (matchMedia('(prefers-reduced-motion: reduce)').matches) {
      animation?.goToAndStop(animation.totalFrames - 1, true);
    } else if (isPlaying) animation?.play();
  }, [animation, isPlaying]);

  return <View ref={container} style={StyleSheet.absoluteFill} />;
}
