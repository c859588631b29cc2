import { useEffect, useEffectEvent, useState } from 'react';

/**
 * Asks for what a screen shows as soon as it is there. False until then: what hasn't been asked for
 * is on its way, and not missing.
 */
export function useFirstFetch(fetch: () => void): boolean {
  const [hasAsked, setAsked] = useState(false);
  const fetchFirst = useEffectEvent(() => {
    fetch();
    setAsked(true);
  });
  useEffect(() => fetchFirst(), []);
  return hasAsked;
}
