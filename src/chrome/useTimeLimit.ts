import { useEffect, useEffectEvent, useState } from 'react';
import type { ViewProps } from 'react-native';
import {
  useRecommendedTime,
  useScreenReader,
  useSwitchControl,
  wasPressedByKey,
} from '#/platform/assistance';

interface TimeLimit {
  /** The message stays until it is closed, so it needs a button for that. */
  isOff: boolean;
  /** For the view around the controls: the time stands still while one of them has the focus. */
  focusProps: Pick<ViewProps, 'onBlur' | 'onFocus'>;
}

/**
 * Closes a message after a while. One with something to press waits for people who can't reach it
 * at once.
 */
export function useTimeLimit(
  milliseconds: number,
  hasAction: boolean,
  onTimeout: () => void,
): TimeLimit {
  const time = useRecommendedTime(milliseconds);
  const hasScreenReader = useScreenReader();
  const hasSwitchControl = useSwitchControl();
  const [isByKey] = useState(wasPressedByKey);
  const [isFocused, setFocused] = useState(false);
  const isOff = hasAction && (hasScreenReader || hasSwitchControl || isByKey);
  const isRunning = !isOff && !isFocused;

  const runOut = useEffectEvent(onTimeout);
  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setTimeout(() => runOut(), time);
    return () => clearTimeout(timer);
  }, [isRunning, time]);

  const focusProps = { onBlur: () => setFocused(false), onFocus: () => setFocused(true) };
  return { isOff, focusProps };
}
