import { startTransition, useEffect, useState } from 'react';

/** Fills the screen below the page's header. */
const PORTION = 5;

/**
 * The number of a page's rows to render. All rows of a long list together would keep a slow phone
 * busy for seconds, so they come in portions, the first one right after the page's header.
 */
export function useRowPortions(total: number): number {
  const [count, setCount] = useState(0);
  useEffect(() => {
    if (count < total) startTransition(() => setCount(count + PORTION));
  }, [count, total]);
  return Math.min(count, total);
}
