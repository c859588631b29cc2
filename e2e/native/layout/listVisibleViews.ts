import { getPaintOrder, getPointerEvents, isMounted } from './flattening';
import { type HostNode, type HostView, type Insets, isText, type Point } from './hostTree';
import type { Box, PhoneLayout } from './PhoneLayout';

export interface Rectangle {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export interface MountedView {
  view: HostView;
  box: Box;
  /** In the window, after the transforms. */
  rectangle: Rectangle;
  /** What its scroll views and clipping parents leave of it. */
  visible: Rectangle;
  /** Where a touch reaches it, if nothing is in front. */
  touchArea: Rectangle;
  isTouchable: boolean;
  opacity: number;
  depth: number;
  /** The scroll views around it, innermost first. */
  scrollViews: Box[];
}

export function intersect(a: Rectangle, b: Rectangle): Rectangle {
  const left = Math.max(a.left, b.left);
  const top = Math.max(a.top, b.top);
  const right = Math.max(left, Math.min(a.right, b.right));
  return { left, top, right, bottom: Math.max(top, Math.min(a.bottom, b.bottom)) };
}

export const getArea = ({ left, top, right, bottom }: Rectangle) => (right - left) * (bottom - top);

export function getHitSlop({ props }: HostView): Insets {
  const slop = (props['hitSlop'] ?? 0) as number | Partial<Insets>;
  const common = typeof slop === 'number' ? slop : 0;
  return { top: common, right: common, bottom: common, left: common, ...Object(slop) };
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

/** Every mounted view, in the order in which they are painted. */
export function listMountedViews(layout: PhoneLayout, views: HostNode[]): MountedView[] {
  const found: MountedView[] = [];
  interface Parent extends Pick<MountedView, 'isTouchable' | 'opacity' | 'depth' | 'scrollViews'> {
    clip: Rectangle;
    shift: { x: number; y: number };
  }
  const visit = (box: Box, parent: Parent) => {
    const { frame, isStackingContext, page, style, view } = box;
    const own = getShift(box);
    const shift = { x: parent.shift.x + own.x, y: parent.shift.y + own.y };
    const left = page.x + shift.x;
    const top = page.y + shift.y;
    const rectangle = { left, top, right: left + frame.width, bottom: top + frame.height };
    const visible = intersect(rectangle, parent.clip);
    const slop = getHitSlop(view);
    const touchArea = {
      left: left - slop.left,
      top: top - slop.top,
      right: rectangle.right + slop.right,
      bottom: rectangle.bottom + slop.bottom,
    };
    // The text field of a PIN is invisible, but in use.
    const opacity = parent.opacity * (view.type === 'TextInput' ? 1 : (style.opacity ?? 1));
    const pointerEvents = getPointerEvents(box);
    const { depth, scrollViews } = parent;
    found.push({
      view,
      box,
      rectangle,
      visible,
      touchArea: intersect(touchArea, parent.clip),
      isTouchable:
        parent.isTouchable &&
        !/^(none|box-none)$/.test(String(pointerEvents)) &&
        isMounted(box, layout.isAndroid),
      opacity,
      depth,
      scrollViews,
    });
    if (isText(view) || !isStackingContext) return;
    const isClipped = /hidden|scroll/.test(String(style['overflow']));
    const next: Parent = {
      clip: isClipped ? visible : parent.clip,
      shift,
      isTouchable: parent.isTouchable && !/^(none|box-only)$/.test(String(pointerEvents)),
      opacity,
      depth: depth + 1,
      scrollViews: box.scroll ? [box, ...scrollViews] : scrollViews,
    };
    for (const child of getPaintOrder(layout, view.children)) visit(child, next);
  };
  const { width, height } = layout.window;
  const root: Parent = {
    clip: { left: 0, top: 0, right: width, bottom: height },
    shift: { x: 0, y: 0 },
    isTouchable: true,
    opacity: 1,
    depth: 0,
    scrollViews: [],
  };
  for (const box of getPaintOrder(layout, views)) visit(box, root);
  return found;
}

export const isVisible = ({ opacity }: MountedView): boolean => opacity >= 0.02;

export const listVisibleViews = (layout: PhoneLayout, views: HostNode[]): MountedView[] =>
  listMountedViews(layout, views).filter(isVisible);

/** The view that a touch reaches. Android sends touches to invisible views, too. */
export const findTouched = (
  { isAndroid }: PhoneLayout,
  entries: MountedView[],
  { x, y }: Point,
): MountedView | undefined =>
  entries.findLast(
    entry =>
      entry.isTouchable &&
      (isAndroid || isVisible(entry)) &&
      x >= entry.touchArea.left &&
      x < entry.touchArea.right &&
      y >= entry.touchArea.top &&
      y < entry.touchArea.bottom,
  );
