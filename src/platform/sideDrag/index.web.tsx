import { useEffect, useEffectEvent, useRef } from 'react';
import { View, type ViewStyle } from 'react-native';
import { claimDrag, listenToDrag } from '../pointer/listenToDrag';
import type { SideDragProps } from './types';

const THRESHOLD = 10;
/** Time window, in milliseconds, over which the release velocity is measured. */
const MOMENT = 80;

interface Touch {
  pointerId: number;
  x: number;
  y: number;
  isDragging: boolean;
  /** Position at the start of the current velocity window. */
  mark: { x: number; time: number };
}

/**
 * Also works with a mouse. Uses DOM events directly, so that a drag doesn't press the element it
 * ends on.
 */
export function SideDrag({ drag, onRelease, isEnabled = true, style, children }: SideDragProps) {
  const own = useRef<View & HTMLElement>(null);
  const release = useEffectEvent(onRelease);

  useEffect(() => {
    const view = own.current;
    if (!view || !isEnabled) return undefined;
    let touch: Touch | undefined;

    const onDown = ({ isPrimary, button, pointerId, clientX: x, clientY: y }: PointerEvent) => {
      if (!isPrimary || button > 0) return;
      touch = { pointerId, x, y, isDragging: false, mark: { x, time: performance.now() } };
    };
    const onMove = ({ pointerId, clientX, clientY }: PointerEvent) => {
      if (touch?.pointerId !== pointerId) return;
      const distance = clientX - touch.x;
      if (!touch.isDragging) {
        if (Math.abs(distance) < THRESHOLD || Math.abs(clientY - touch.y) > Math.abs(distance))
          return;
        touch.isDragging = true;
        claimDrag(view, pointerId);
      }
      const time = performance.now();
      if (time - touch.mark.time > MOMENT) touch.mark = { x: clientX, time };
      drag.set(distance);
    };
    const onEnd = ({ type, pointerId, clientX }: PointerEvent) => {
      if (touch?.pointerId !== pointerId) return;
      const { isDragging, x, mark } = touch;
      touch = undefined;
      if (!isDragging) return;
      view.style.userSelect = '';
      if (type === 'pointercancel') {
        release(drag.get(), 0);
        return;
      }
      const elapsed = Math.max(performance.now() - mark.time, 1);
      release(clientX - x, ((clientX - mark.x) / elapsed) * 1000);
    };
    return listenToDrag(view, { onDown, onMove, onEnd });
  }, [drag, isEnabled]);

  return (
    <View ref={own} style={[styles.area as ViewStyle, style]}>
      {children}
    </View>
  );
}

/** Vertical touches scroll the page; the rest are handled here. */
const styles = { area: { touchAction: 'pan-y' } as object };
