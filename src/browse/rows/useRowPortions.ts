import { startTransition, useEffect, useState } from 'react';

/** Fills the screen below the page's header. */
const PORTION = 5;

/**
 * The number of a page's rows to render, and the function that adds more while there are any. All
 * rows of a long list together would keep a slow phone busy for seconds, so they come in portions,
 * the first one right after the page's header.
 */
export function useRowPortions(total: number): [count: number, renderMore?: () => void] {
  const [count, setCount] = useState(0);
  const renderMore = () => startTransition(() => setCount(count + PORTION));
  const isFirst = count === 0 && total > 0;
  useEffect(() => {
    if (isFirst) startTransition(() => setCount(PORTION));
  }, [isFirst]);
  return [Math.min(count, total), count < total ? renderMore : undefined];
}
