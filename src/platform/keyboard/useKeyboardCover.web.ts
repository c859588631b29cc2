import { type RefObject, useEffect } from 'react';
import type { ViewInstance } from 'react-native';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';

const DURATION = 200;

/** In mobile browsers the keyboard shrinks the visual viewport, not the page. */
export function useKeyboardCover(_view: RefObject<ViewInstance | null>): SharedValue<number> {
  const cover = useSharedValue(0);
  useEffect(() => {
    const { visualViewport } = window;
    if (!visualViewport) return undefined;
    const update = () => {
      const { height, offsetTop, scale } = visualViewport;
      const hidden = scale === 1 ? window.innerHeight - height - offsetTop : 0;
      cover.set(withTiming(Math.max(hidden, 0), { duration: DURATION }));
    };
    update();
    visualViewport.addEventListener('resize', update);
    visualViewport.addEventListener('scroll', update);
    return () => {
      visualViewport.removeEventListener('resize', update);
      visualViewport.removeEventListener('scroll', update);
    };
  }, [cover]);
  return cover;
}
