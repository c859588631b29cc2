interface DragListener {
  onDown(event: PointerEvent): void;
  onMove(event: PointerEvent): void;
  /** The release, or the browser taking the pointer for itself. */
  onEnd(event: PointerEvent): void;
}

/** Hears a pointer over an element of the page, and keeps the browser from dragging pictures away. */
export function listenToDrag(element: HTMLElement, listener: DragListener): () => void {
  const heard = new AbortController();
  const { signal } = heard;
  element.addEventListener('pointerdown', listener.onDown, { signal });
  element.addEventListener('pointermove', listener.onMove, { signal });
  element.addEventListener('pointerup', listener.onEnd, { signal });
  element.addEventListener('pointercancel', listener.onEnd, { signal });
  element.addEventListener('dragstart', event => event.preventDefault(), { signal });
  return () => heard.abort();
}

/** From here on the pointer is the element's: nothing inside takes its release for a press. */
export function claimDrag(element: HTMLElement, pointerId: number): void {
  element.setPointerCapture(pointerId);
  element.style.userSelect = 'none';
  getSelection()?.removeAllRanges();
}
