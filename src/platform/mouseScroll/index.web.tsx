import { useEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { claimDrag, listenToDrag } from '../pointer/listenToDrag';
import type { MouseScrollProps } from './types';

const THRESHOLD = 6;
/** The drag distance that changes the page, as a fraction of the page width. */
const TURN = 0.15;
/** Fallback timeout in milliseconds for browsers without `scrollend`. */
const SCROLL_END_TIMEOUT = 700;

interface Drag {
  pointerId: number;
  scroller: HTMLElement;
  x: number;
  from: number;
  isMoving: boolean;
}

function findScroller(target: EventTarget | null, view: HTMLElement): HTMLElement | undefined {
  for (let node = target; node instanceof HTMLElement && node !== view; node = node.parentElement) {
    const isScrolling = /auto|scroll/.test(getComputedStyle(node).overflowX);
    if (isScrolling && node.scrollWidth > node.clientWidth) return node;
  }
  return undefined;
}

/** The page offset that a drag snaps to; even a short drag advances one page. */
function getRest(from: number, to: number, pageWidth: number): number {
  const start = Math.round(from / pageWidth);
  const moved = to / pageWidth - start;
  const turned = Math.abs(moved) > TURN ? Math.sign(moved) * Math.ceil(Math.abs(moved) - TURN) : 0;
  return (start + turned) * pageWidth;
}

/** Scrolls smoothly to the page before re-enabling scroll snapping, which would otherwise jump. */
function settle(scroller: HTMLElement, left: number): void {
  const keepToPages = () => {
    scroller.removeEventListener('scrollend', keepToPages);
    clearTimeout(timer);
    scroller.style.scrollSnapType = '';
  };
  const timer = setTimeout(keepToPages, SCROLL_END_TIMEOUT);
  scroller.addEventListener('scrollend', keepToPages);
  const prefersReducedMotion = matchMedia('(prefers-reduced-motion: reduce)').matches;
  // ScrollView overrides `scrollTo` on the element.
  scroller.scroll({ left, behavior: prefersReducedMotion ? 'auto' : 'smooth' });
}

/** Makes horizontal scroll views inside it draggable with the mouse, as with touch. */
export function MouseScroll({ pageWidth, style, children }: MouseScrollProps) {
  const own = useRef<ViewInstance & HTMLElement>(null);

  useEffect(() => {
    const view = own.current;
    if (!view) return undefined;
    let drag: Drag | undefined;

    const onDown = ({ pointerType, button, pointerId, clientX: x, target }: PointerEvent) => {
      const scroller =
        pointerType === 'mouse' && button === 0 ? findScroller(target, view) : undefined;
      drag = scroller && { pointerId, scroller, x, from: scroller.scrollLeft, isMoving: false };
    };
    const onMove = ({ pointerId, clientX }: PointerEvent) => {
      if (drag?.pointerId !== pointerId) return;
      const { scroller } = drag;
      const distance = clientX - drag.x;
      if (!drag.isMoving) {
        if (Math.abs(distance) < THRESHOLD) return;
        drag.isMoving = true;
        claimDrag(view, pointerId);
        scroller.style.scrollSnapType = 'none';
      }
      scroller.scrollLeft = drag.from - distance;
    };
    const onEnd = ({ pointerId }: PointerEvent) => {
      if (drag?.pointerId !== pointerId) return;
      const { scroller, from, isMoving } = drag;
      drag = undefined;
      if (!isMoving) return;
      view.style.userSelect = '';
      const left = scroller.scrollLeft;
      settle(scroller, pageWidth ? getRest(from, left, pageWidth) : left);
    };
    return listenToDrag(view, { onDown, onMove, onEnd });
  }, [pageWidth]);

  return (
    <View ref={own} style={style}>
      {children}
    </View>
  );
}
