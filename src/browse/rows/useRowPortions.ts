import { startTransition, useEffect, useState } from 'react';

/** Fills the screen below the page's header. */
const PORTION = 5;

/**
 * The number of a page's rows to render. All rows of a long list together would keep a slow phone
 * busy for seconds, so they come in portions.
 */
export function useRowPortions(total: number): number {
  const [count, setCount] = useState(PORTION);
  useEffect(() => {
    if (count < total) startTransition(() => setCount(count + PORTION));
  }, [count, total]);
  return Math.min(count, total);
}
