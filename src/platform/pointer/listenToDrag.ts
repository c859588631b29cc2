interface DragListener {
  onDown(event: PointerEvent): void;
  onMove(event: PointerEvent): void;
  /** Called on `pointerup` and `pointercancel`. */
  onEnd(event: PointerEvent): void;
}

/** Listens for pointer events on an element and disables native image dragging. */
export function listenToDrag(element: HTMLElement, listener: DragListener): () => void {
  const controller = new AbortController();
  const { signal } = controller;
  element.addEventListener('pointerdown', listener.onDown, { signal });
  element.addEventListener('pointermove', listener.onMove, { signal });
  element.addEventListener('pointerup', listener.onEnd, { signal });
  element.addEventListener('pointercancel', listener.onEnd, { signal });
  element.addEventListener('dragstart', event => event.preventDefault(), { signal });
  return () => controller.abort();
}

/** Captures the pointer, so that no child treats its release as a press. */
export function claimDrag(element: HTMLElement, pointerId: number): void {
  element.setPointerCapture(pointerId);
  element.style.userSelect = 'none';
  getSelection()?.removeAllRanges();
}
