import { useContext, useEffect, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { fill } from './fill';
import type { LayerProps } from './Layer';
import { VisibilityContext } from './VisibilityContext';

/** The runtime's types know the styles of phones alone. */
const hidden = { visibility: 'hidden' } as object;

/** The one who had the focus may have left the page, or lie in a layer that was just switched off. */
function isFocusLost(): boolean {
  const focused = document.activeElement;
  return !focused || focused === document.body || focused.closest('[inert]') !== null;
}

/** Gives the focus back to where it was in this layer, or brings it in from the layer below. */
function takeFocus(layer: HTMLElement, lastFocused: HTMLElement | undefined): void {
  if (!isFocusLost()) return;
  if (lastFocused?.isConnected) lastFocused.focus({ preventScroll: true });
  else if (document.activeElement !== document.body) layer.focus({ preventScroll: true });
}

/** Gives the way to call it off. */
function afterPaint(task: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(task);
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}

export function Layer({ isVisible = true, isActive, children }: LayerProps) {
  const ref = useRef<View & HTMLElement>(null);
  const lastFocused = useRef<HTMLElement>(undefined);
  const isInSight = useContext(VisibilityContext) && isVisible;

  // Set by hand, because the browser takes the focus away as soon as the attribute is there.
  useLayoutEffect(() => {
    const layer = ref.current;
    if (!layer) return;
    const focused = document.activeElement;
    if (!isActive && focused instanceof HTMLElement && layer.contains(focused)) {
      lastFocused.current = focused;
    }
    layer.toggleAttribute('inert', !isActive);
  }, [isActive]);

  // After every layer knows whether it is active, and after the page is painted: the browser arranges
  // all of it before it moves the focus, and would do so twice.
  useEffect(() => {
    if (!isActive) return undefined;
    return afterPaint(() => {
      if (ref.current) takeFocus(ref.current, lastFocused.current);
    });
  }, [isActive]);

  return (
    <View ref={ref} pointerEvents="box-none" style={[fill, !isVisible && hidden]} tabIndex={-1}>
      <VisibilityContext value={isInSight}>{children}</VisibilityContext>
    </View>
  );
}
