import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { claimDrag, listenToDrag } from '../pointer/listenToDrag';
import type { PullDownProps } from './types';

const GRIP_THRESHOLD = 6;

interface Touch {
  pointerId: number;
  x: number;
  y: number;
  threshold: number;
  /** The finger has gone far enough to move the view. */
  isPulling: boolean;
}

/** Whether a list between the element and the view is away from its top, or a slider wants the finger. */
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
 * Moved by the page's own events: only so does a list at its top leave the finger to the view, and
 * only so is a pull with the mouse no press on what lies under it.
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
  const own = useRef<View & HTMLElement>(null);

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
    // Without this the browser takes a finger that moves for scrolling, and the view hears no more of it.
    const keepFinger = (event: TouchEvent) => {
      const [finger] = event.touches;
      if (!touch || !finger || !event.cancelable) return;
      const isPull = isDownwards(finger.clientX - touch.x, finger.clientY - touch.y);
      if (touch.isPulling || isPull) event.preventDefault();
    };

    const stop = listenToDrag(view, { onDown, onMove, onEnd });
    view.addEventListener('touchmove', keepFinger, { passive: false });
    return () => {
      stop();
      view.removeEventListener('touchmove', keepFinger);
    };
  }, [pull]);

  return (
    <View ref={own} style={style}>
      {children}
    </View>
  );
}
