import { type HostNode, type HostView, isText, isView } from './hostTree';
import type { Box, PhoneLayout } from './PhoneLayout';

export interface Rectangle {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export interface VisibleView {
  view: HostView;
  box: Box;
  /** In the window, after the transforms. */
  rectangle: Rectangle;
  /** What its scroll views and clipping parents leave of it. */
  visible: Rectangle;
  depth: number;
  /** The scroll views around it, innermost first. */
  scrollViews: Box[];
  isTouchable: boolean;
}

export function intersect(a: Rectangle, b: Rectangle): Rectangle {
  const left = Math.max(a.left, b.left);
  const top = Math.max(a.top, b.top);
  const right = Math.max(left, Math.min(a.right, b.right));
  return { left, top, right, bottom: Math.max(top, Math.min(a.bottom, b.bottom)) };
}

export const getArea = ({ left, top, right, bottom }: Rectangle) => (right - left) * (bottom - top);

/** Whether a native stack shows another screen on top of this one. */
export const isCovered = (view: HostView, siblings: HostNode[]) =>
  view.type === 'RNSScreen' &&
  siblings.findLast(node => isView(node) && node.type === 'RNSScreen') !== view;

/** A view's children in the order in which they are painted. */
export function getPaintOrder({ boxes }: PhoneLayout, nodes: HostNode[]): HostView[] {
  const getIndex = (view: HostView) => Number(boxes.get(view)?.style.zIndex) || 0;
  return nodes.filter(isView).sort((a, b) => getIndex(a) - getIndex(b));
}

function getShift({ style, frame }: Box): { x: number; y: number } {
  const shift = { x: 0, y: 0 };
  for (const { translateX, translateY } of Array.isArray(style.transform) ? style.transform : []) {
    shift.x += toPoints(translateX, frame.width);
    shift.y += toPoints(translateY, frame.height);
  }
  return shift;
}

/** A length that may be a percentage of `size`. */
export const toPoints = (value: unknown, size: number): number =>
  typeof value === 'string' && value.endsWith('%')
    ? (Number.parseFloat(value) / 100) * size
    : Number(value) || 0;

/** Every view that can be seen, in the order in which they are painted. */
export function listVisibleViews(layout: PhoneLayout, views: HostNode[]): VisibleView[] {
  const found: VisibleView[] = [];
  type Parent = Omit<VisibleView, 'view' | 'box' | 'rectangle'> & {
    shift: { x: number; y: number };
    opacity: number;
  };
  const visit = (view: HostView, siblings: HostNode[], parent: Parent) => {
    const box = layout.boxes.get(view);
    if (!box || box.style['display'] === 'none' || isCovered(view, siblings)) return;
    const opacity = parent.opacity * (box.style.opacity ?? 1);
    // The text field of a PIN is invisible.
    if (opacity < 0.02 && view.type !== 'TextInput') return;
    const own = getShift(box);
    const shift = { x: parent.shift.x + own.x, y: parent.shift.y + own.y };
    const left = box.page.x + shift.x;
    const top = box.page.y + shift.y;
    const rectangle = { left, top, right: left + box.frame.width, bottom: top + box.frame.height };
    const visible = intersect(rectangle, parent.visible);
    const { depth, scrollViews } = parent;
    const isTouchable = parent.isTouchable && view.props['pointerEvents'] !== 'none';
    found.push({ view, box, rectangle, visible, depth, scrollViews, isTouchable });
    if (isText(view)) return;
    const isClipped = /hidden|scroll/.test(String(box.style['overflow']));
    const next: Parent = {
      shift,
      opacity,
      visible: isClipped ? visible : parent.visible,
      depth: depth + 1,
      scrollViews: box.scroll ? [box, ...scrollViews] : scrollViews,
      isTouchable,
    };
    for (const child of getPaintOrder(layout, view.children)) visit(child, view.children, next);
  };
  const { width, height } = layout.window;
  const root: Parent = {
    shift: { x: 0, y: 0 },
    opacity: 1,
    visible: { left: 0, top: 0, right: width, bottom: height },
    depth: 0,
    scrollViews: [],
    isTouchable: true,
  };
  for (const view of views.filter(isView)) visit(view, views, root);
  return found;
}
