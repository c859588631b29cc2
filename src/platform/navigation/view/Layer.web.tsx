import { useContext, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { fill } from './fill';
import type { LayerProps } from './Layer';
import { VisibilityContext } from './VisibilityContext';

/** React Native's types only cover native styles. */
const hidden = { visibility: 'hidden' } as object;

/** The element that had the focus last, in any layer. */
let focused: HTMLElement | undefined;

/** The layer that took the focus only because nothing else had it. */
let keeper: HTMLElement | undefined;

/** The focused element may have been removed, or be inside a layer that just became inert. */
function isFocusLost(): boolean {
  const { activeElement } = document;
  return (
    !activeElement || activeElement === document.body || activeElement.closest('[inert]') !== null
  );
}

/** Restores this layer's previous focus, or moves focus in from the layer below. */
function takeFocus(layer: HTMLElement, lastFocused: HTMLElement | undefined): void {
  // Has no effect on an element that is gone or still covered.
  if (isFocusLost() || document.activeElement === keeper)
    lastFocused?.focus({ preventScroll: true });
  // The first page takes no focus by itself.
  if (!focused || !isFocusLost()) return;
  keeper = layer;
  layer.focus({ preventScroll: true });
}

/** Returns a cancel function. */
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

export function Layer({ isVisible = true, isActive, isPassThrough = false, children }: LayerProps) {
  const ref = useRef<ViewInstance & HTMLElement>(null);
  const lastFocused = useRef<HTMLElement>(undefined);
  const isOnScreen = useContext(VisibilityContext) && isVisible;

  useLayoutEffect(() => {
    ref.current?.toggleAttribute('inert', !isActive);
  }, [isActive]);

  const activate = useEffectEvent(() => {
    if (ref.current && !isPassThrough) takeFocus(ref.current, lastFocused.current);
  });
  // Runs after every layer has updated `inert`, and after paint: moving focus forces a layout,
  // which would otherwise happen twice.
  useEffect(() => (isActive ? afterPaint(() => activate()) : undefined), [isActive]);

  return (
    <View
      ref={ref}
      // Not read when the layer becomes inactive: by then the browser may have removed the focus.
      onFocus={({ target }) => {
        focused = target as unknown as HTMLElement;
        lastFocused.current = focused;
      }}
      pointerEvents="box-none"
      style={[fill, !isVisible && hidden]}
      tabIndex={-1}
    >
      <VisibilityContext value={isOnScreen}>{children}</VisibilityContext>
    </View>
  );
}
