import { useEffect, useEffectEvent, useState } from 'react';

/**
 * Fetches on mount. Returns false until then, so that the screen shows a loader rather than an
 * empty state.
 */
export function useFirstFetch(fetch: () => void): boolean {
  const [hasRequested, setHasRequested] = useState(false);
  const fetchFirst = useEffectEvent(() => {
    fetch();
    setHasRequested(true);
  });
  useEffect(() => fetchFirst(), []);
  return hasRequested;
}
