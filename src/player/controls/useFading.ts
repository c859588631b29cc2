import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';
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
  const [hasScreenReader, setHasScreenReader] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const visibleTime = useRef(VISIBLE_TIME);
  const stays = isHeld || hasScreenReader;

  const hideLater = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsShown(false), visibleTime.current);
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
    visibleTime.current = VISIBLE_TIME;
    if (isShown) setIsShown(false);
    else show();
  };

  const reveal = () => {
    visibleTime.current = REVEALED_TIME;
    show();
  };

  const handleActivity = useEffectEvent(show);
  const handleKey = useEffectEvent(onKey);
  useEffect(
    () =>
      watchActivity(frame.current, {
        onActivity: () => handleActivity(),
        onKey: (key, isInView) => handleKey(key, isInView),
        onScreenReaderChange: setHasScreenReader,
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
