/** Positions of DOM elements, in window coordinates. */

interface Measurable {
  getBoundingClientRect(): { top: number; right: number; bottom: number; left: number };
}

/** The side margin of a programme guide item. */
export const EPG_ITEM_SIDE_MARGIN = 20;

export function getItemStartEdge(element: Measurable, isRTL: boolean): number {
  return element.getBoundingClientRect()[isRTL ? 'right' : 'left'];
}

export function getItemEndEdge(element: Measurable, isRTL: boolean): number {
  return getItemStartEdge(element, !isRTL);
}

/** A pointer exactly on an edge is outside. */
export function isInElement(
  { clientX, clientY }: { clientX: number; clientY: number },
  element: Measurable,
): boolean {
  const { top, right, bottom, left } = element.getBoundingClientRect();
  return clientY > top && clientY < bottom && clientX > left && clientX < right;
}
