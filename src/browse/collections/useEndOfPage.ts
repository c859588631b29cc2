import { useEffect, useRef } from 'react';
import type { ContentId } from '#/content/types';

/** The height of the loader that stands below the content while more is fetched. */
export const LOADER_HEIGHT = 80;
/** More is asked for from this part of the way on. */
const THRESHOLD = 0.5;

interface EndOfPage {
  id?: ContentId;
  isFetchingNext: boolean;
  onEndReached?: () => void;
}

/** Asks for more when the end of a page comes near, once for all that it holds. */
export function useEndOfPage({ id, isFetchingNext, onEndReached }: EndOfPage) {
  const askedHeight = useRef(0);
  const filledHeight = useRef(0);
  const sizes = useRef({ content: 0, visible: 0 });

  // biome-ignore lint/correctness/useExhaustiveDependencies: other content begins anew.
  useEffect(() => {
    askedHeight.current = 0;
    filledHeight.current = 0;
  }, [id]);
  // An answer that added nothing, since it failed, may be asked for again.
  useEffect(() => {
    if (!isFetchingNext) askedHeight.current = 0;
  }, [isFetchingNext]);

  const ask = (content: number) => {
    if (!onEndReached || content - askedHeight.current <= LOADER_HEIGHT) return;
    askedHeight.current = content;
    onEndReached();
  };

  const onScroll = (offset: number, content: number, visible: number) => {
    if (offset > (content - visible) * THRESHOLD) ask(content);
  };

  /** A page that fits its screen never scrolls. A failure is not repeated here, since nobody asked. */
  const onSize = (size: Partial<typeof sizes.current>) => {
    Object.assign(sizes.current, size);
    const { content, visible } = sizes.current;
    const fits = visible > 0 && content > 0 && content <= visible;
    if (!fits || content - filledHeight.current <= LOADER_HEIGHT) return;
    filledHeight.current = content;
    ask(content);
  };

  return { onScroll, onSize };
}
