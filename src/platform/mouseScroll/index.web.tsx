import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { claimDrag, listenToDrag } from '../pointer/listenToDrag';
import type { MouseScrollProps } from './types';

const THRESHOLD = 6;
/** A drag this long turns the page, as a part of its width. */
const TURN = 0.15;
/** Browsers that don't say when scrolling is over have ended it by then, in milliseconds. */
const LONGEST_GLIDE = 700;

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

/** The page at which a drag ends; a short one already turns to the next. */
function getRest(from: number, to: number, pageWidth: number): number {
  const start = Math.round(from / pageWidth);
  const moved = to / pageWidth - start;
  const turned = Math.abs(moved) > TURN ? Math.sign(moved) * Math.ceil(Math.abs(moved) - TURN) : 0;
  return (start + turned) * pageWidth;
}

/** Glides to the page and only then lets the browser keep to pages again, which it does with a jump. */
function settle(scroller: HTMLElement, left: number): void {
  const keepToPages = () => {
    scroller.removeEventListener('scrollend', keepToPages);
    clearTimeout(timer);
    scroller.style.scrollSnapType = '';
  };
  const timer = setTimeout(keepToPages, LONGEST_GLIDE);
  scroller.addEventListener('scrollend', keepToPages);
  const wantsLessMotion = matchMedia('(prefers-reduced-motion: reduce)').matches;
  // Scroll views put a method of their own in the place of `scrollTo`.
  scroller.scroll({ left, behavior: wantsLessMotion ? 'auto' : 'smooth' });
}

/** What scrolls sideways inside it can be dragged with the mouse, as a finger does. */
export function MouseScroll({ pageWidth, style, children }: MouseScrollProps) {
  const own = useRef<View & HTMLElement>(null);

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
