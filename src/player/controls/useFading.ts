import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { useRecommendedTime, useScreenReader } from '#/platform/assistance';
import { watchActivity } from '#/platform/player/activity';

interface Fading {
  isVisible: boolean;
  show(): void;
  /** Shows them until the next `show`, while a finger is on them. */
  hold(): void;
  toggle(): void;
  /** Shows them for as long as a switch needs to step to one of them. */
  reveal(): void;
}

const VISIBLE_TIME = 3500;
const REVEALED_TIME = 30_000;

/**
 * Auto-hides the controls when idle and shows them on any user activity. They stay visible while
 * `isHeld` or while a screen reader is on.
 */
export function useFading(
  frame: { readonly current: ViewInstance | null },
  isHeld: boolean,
  onKey: (key: string, isInView: boolean) => boolean,
): Fading {
  const [isShown, setIsShown] = useState(true);
  const hasScreenReader = useScreenReader();
  const usualTime = useRecommendedTime(VISIBLE_TIME);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isRevealed = useRef(false);
  const stays = isHeld || hasScreenReader;

  const hideLater = () => {
    clearTimeout(timer.current);
    const time = isRevealed.current ? Math.max(REVEALED_TIME, usualTime) : usualTime;
    timer.current = setTimeout(() => setIsShown(false), time);
  };
  const show = () => {
    setIsShown(true);
    hideLater();
  };
  const hold = () => {
    setIsShown(true);
    clearTimeout(timer.current);
  };
  const toggle = () => {
    isRevealed.current = false;
    if (isShown) setIsShown(false);
    else show();
  };

  const reveal = () => {
    isRevealed.current = true;
    show();
  };

  const handleActivity = useEffectEvent(show);
  const handleKey = useEffectEvent(onKey);
  useEffect(
    () =>
      watchActivity(frame.current, {
        onActivity: () => handleActivity(),
        onKey: (key, isInView) => handleKey(key, isInView),
      }),
    [frame],
  );

  const showOnceMore = useEffectEvent(show);
  useEffect(() => {
    if (!stays) showOnceMore();
    return () => clearTimeout(timer.current);
  }, [stays]);

  return { isVisible: isShown || stays, show, hold, toggle, reveal };
}
