import { useEffect, useEffectEvent, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { claimDrag, listenToDrag } from '../pointer/listenToDrag';
import type { PullDownProps } from './types';

const GRIP_THRESHOLD = 6;

interface Touch {
  pointerId: number;
  x: number;
  y: number;
  threshold: number;
  /** The drag has passed the threshold. */
  isPulling: boolean;
}

/**
 * Whether a list between the element and the view is scrolled down, or a slider owns the gesture.
 */
function isTaken(element: EventTarget | null, view: HTMLElement): boolean {
  for (
    let node = element;
    node instanceof HTMLElement && node !== view;
    node = node.parentElement
  ) {
    if (node.scrollTop > 0 || node.matches('input[type="range"]')) return true;
  }
  return false;
}

const isDownwards = (x: number, y: number): boolean => y > Math.abs(x);

/**
 * Uses DOM events directly: only then does a list at its top hand the gesture to the view, and a
 * mouse drag not press the element under it.
 */
export function PullDown({
  pull,
  threshold,
  gripHeight,
  isEnabled,
  onRelease,
  style,
  children,
}: PullDownProps) {
  const own = useRef<ViewInstance & HTMLElement>(null);

  const begin = useEffectEvent((event: PointerEvent, view: HTMLElement): Touch | undefined => {
    if (!event.isPrimary || event.button > 0) return undefined;
    const isOnGrip = event.clientY - view.getBoundingClientRect().top < gripHeight;
    if (!isOnGrip && (!isEnabled || isTaken(event.target, view))) return undefined;
    const { pointerId, clientX: x, clientY: y } = event;
    return { pointerId, x, y, threshold: isOnGrip ? GRIP_THRESHOLD : threshold, isPulling: false };
  });
  const release = useEffectEvent((distance: number) => onRelease(distance));

  useEffect(() => {
    const view = own.current;
    if (!view) return undefined;
    let touch: Touch | undefined;

    const onDown = (event: PointerEvent) => {
      touch ??= begin(event, view);
    };
    const onMove = ({ pointerId, clientX, clientY }: PointerEvent) => {
      if (touch?.pointerId !== pointerId) return;
      const way = clientY - touch.y;
      if (!touch.isPulling) {
        if (way <= touch.threshold || !isDownwards(clientX - touch.x, way)) return;
        touch.isPulling = true;
        claimDrag(view, pointerId);
      }
      pull.set(way - touch.threshold);
    };
    const onEnd = ({ type, pointerId, clientY }: PointerEvent) => {
      if (touch?.pointerId !== pointerId) return;
      const { isPulling, y } = touch;
      touch = undefined;
      if (!isPulling) return;
      view.style.userSelect = '';
      release(type === 'pointerup' ? clientY - y : 0);
    };
    // Otherwise the browser takes the touch for scrolling and cancels the pointer events.
    const preventTouchScroll = (event: TouchEvent) => {
      const [finger] = event.touches;
      if (!touch || !finger || !event.cancelable) return;
      const isPull = isDownwards(finger.clientX - touch.x, finger.clientY - touch.y);
      if (touch.isPulling || isPull) event.preventDefault();
    };

    const stop = listenToDrag(view, { onDown, onMove, onEnd });
    view.addEventListener('touchmove', preventTouchScroll, { passive: false });
    return () => {
      stop();
      view.removeEventListener('touchmove', preventTouchScroll);
    };
  }, [pull]);

  return (
    <View ref={own} style={style}>
      {children}
    </View>
  );
}
