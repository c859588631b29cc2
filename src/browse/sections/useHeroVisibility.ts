import { useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { Style } from '#/theme/Style';
import { AnimatedHero } from '../heroes/AnimatedHero';

const { SCROLL_DEBOUNCE, VISIBILITY_PERCENTAGE } = AnimatedHero;

/** Whether enough of the hero area is visible, debounced on scroll. */
export function useHeroVisibility() {
  const [isHeroVisible, setHeroVisible] = useState(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const trackScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      const height = Style.HERO_SIZE - Style.STATUS_BAR_HEIGHT;
      setHeroVisible(y < (height * VISIBILITY_PERCENTAGE) / 100);
    }, SCROLL_DEBOUNCE);
  };
  return { isHeroVisible, trackScroll };
}
