import { useEffect, useEffectEvent, useState } from 'react';

const TICK = 1000;

/**
 * The current time, updated every second until `target`. The first tick at or after the target
 * calls `onExpire` and is the last. A target of NaN starts no timer.
 */
export function useCountdownClock(target: number, onExpire?: () => void): number {
  const [now, setNow] = useState(Date.now);
  // Not a dependency: expiry usually reloads the page, and its new callbacks would expire again.
  const expire = useEffectEvent(() => onExpire?.());
  useEffect(() => {
    if (Number.isNaN(target)) return undefined;
    const tick = () => {
      const time = Date.now();
      setNow(time);
      if (time >= target) expire();
      else timer = setTimeout(tick, TICK);
    };
    let timer = setTimeout(tick, TICK);
    return () => clearTimeout(timer);
  }, [target]);
  return now;
}
