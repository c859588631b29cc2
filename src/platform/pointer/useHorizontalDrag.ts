import { useEffect, useEffectEvent, useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { claimDrag, listenToDrag } from './listenToDrag';

const THRESHOLD = 10;
/** Time window, in milliseconds, over which the release velocity is measured. */
const MOMENT = 80;

interface Touch {
  pointerId: number;
  x: number;
  y: number;
  distance: number;
  isDragging: boolean;
  /** Position at the start of the current velocity window. */
  mark: { x: number; time: number };
}

interface HorizontalDrag {
  isEnabled?: boolean;
  onStart?: () => void;
  onUpdate: (distance: number) => void;
  /** The speed is in points per second, 0 if the drag was cancelled. */
  onRelease: (distance: number, speed: number) => void;
}

/**
 * Tracks horizontal drags, by touch or mouse, on the view that gets the returned ref. Uses DOM
 * events directly, so that a drag doesn't press the element it ends on.
 */
export function useHorizontalDrag({
  isEnabled = true,
  onStart,
  onUpdate,
  onRelease,
}: HorizontalDrag) {
  const own = useRef<ViewInstance & HTMLElement>(null);
  const start = useEffectEvent(() => onStart?.());
  const update = useEffectEvent(onUpdate);
  const release = useEffectEvent(onRelease);

  useEffect(() => {
    const view = own.current;
    if (!view || !isEnabled) return undefined;
    let touch: Touch | undefined;

    const onDown = ({ isPrimary, button, pointerId, clientX: x, clientY: y }: PointerEvent) => {
      if (!isPrimary || button > 0) return;
      touch = {
        pointerId,
        x,
        y,
        distance: 0,
        isDragging: false,
        mark: { x, time: performance.now() },
      };
    };
    const onMove = ({ pointerId, clientX, clientY }: PointerEvent) => {
      if (touch?.pointerId !== pointerId) return;
      const distance = clientX - touch.x;
      if (!touch.isDragging) {
        if (Math.abs(distance) < THRESHOLD || Math.abs(clientY - touch.y) > Math.abs(distance))
          return;
        touch.isDragging = true;
        claimDrag(view, pointerId);
        start();
      }
      const time = performance.now();
      if (time - touch.mark.time > MOMENT) touch.mark = { x: clientX, time };
      touch.distance = distance;
      update(distance);
    };
    const onEnd = ({ type, pointerId, clientX }: PointerEvent) => {
      if (touch?.pointerId !== pointerId) return;
      const { isDragging, x, distance, mark } = touch;
      touch = undefined;
      if (!isDragging) return;
      view.style.userSelect = '';
      if (type === 'pointercancel') {
        release(distance, 0);
        return;
      }
      const elapsed = Math.max(performance.now() - mark.time, 1);
      release(clientX - x, ((clientX - mark.x) / elapsed) * 1000);
    };
    return listenToDrag(view, { onDown, onMove, onEnd });
  }, [isEnabled]);

  return own;
}

/** For that view: vertical touches scroll the page, and the rest are drags. */
export const HORIZONTAL_DRAG_STYLE = { touchAction: 'pan-y' } as object;
