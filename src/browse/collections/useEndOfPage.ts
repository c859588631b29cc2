import { useEffect, useEffectEvent, useRef } from 'react';
import type { ContentId } from '#/content/types';
import { device } from '#/platform/device';

/** The height of the footer loader shown while the next page loads. */
export const LOADER_HEIGHT = 80;
/** The scroll fraction at which the next page is requested. */
const THRESHOLD = 0.5;
/**
 * The content that is rendered below the window, in screens. Off-screen rows cost a browser almost
 * nothing, so it renders them all ahead of scrolling.
 */
const RENDERED_BELOW = device.isBrowser ? Number.POSITIVE_INFINITY : 2;

/** A page also shrinks, e.g. when an item is removed. Its footer loader alone is no change. */
const hasChanged = (before: number, after: number): boolean =>
  Math.abs(after - before) > LOADER_HEIGHT;

interface EndOfPage {
  id?: ContentId;
  isFetchingNext: boolean;
  onEndReached?: () => void;
  renderMore?: () => void;
}

/** Calls `onEndReached` as the end of the page approaches, once per content height. */
export function useEndOfPage({ id, isFetchingNext, onEndReached, renderMore }: EndOfPage) {
  const requestedHeight = useRef(0);
  const filledHeight = useRef(0);
  const sizes = useRef({ offset: 0, content: 0, visible: 0 });

  // biome-ignore lint/correctness/useExhaustiveDependencies: resets when the content id changes.
  useEffect(() => {
    requestedHeight.current = 0;
    filledHeight.current = 0;
  }, [id]);
  // Allows a retry after a failed request that added no content.
  useEffect(() => {
    if (!isFetchingNext) requestedHeight.current = 0;
  }, [isFetchingNext]);

  const requestMore = (content: number) => {
    if (!onEndReached || !hasChanged(requestedHeight.current, content)) return;
    requestedHeight.current = content;
    onEndReached();
  };

  const update = (size: Partial<typeof sizes.current>) => {
    Object.assign(sizes.current, size);
    const { offset, content, visible } = sizes.current;
    if (visible > 0 && content - offset - visible < RENDERED_BELOW * visible) renderMore?.();
  };

  // An item may be added to a page that doesn't scroll, and whose size it changes only once rendered.
  const handleAddition = useEffectEvent(() => update({}));
  const canRenderMore = renderMore !== undefined;
  useEffect(() => {
    if (canRenderMore) handleAddition();
  }, [canRenderMore]);

  const onScroll = (offset: number, content: number, visible: number) => {
    update({ offset, content, visible });
    if (offset > (content - visible) * THRESHOLD) requestMore(content);
  };

  /**
   * Content that fits the screen never scrolls, so request more on layout. Failures aren't retried
   * here, since no user action triggered it.
   */
  const onSize = (size: Partial<typeof sizes.current>) => {
    update(size);
    const { content, visible } = sizes.current;
    const fits = visible > 0 && content > 0 && content <= visible;
    if (!fits || !hasChanged(filledHeight.current, content)) return;
    filledHeight.current = content;
    requestMore(content);
  };

  return { onScroll, onSize };
}
