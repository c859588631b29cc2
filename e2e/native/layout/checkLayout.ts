import { describeOwners, getText, type HostNode, type HostView, isText } from './hostTree';
import { LayoutCheck, type LayoutProblem } from './LayoutCheck';
import {
  findTouched,
  getArea,
  getHitSlop,
  intersect,
  isVisible,
  listMountedViews,
  listVisibleViews,
  type MountedView,
  type Rectangle,
} from './listVisibleViews';
import type { Box, PhoneLayout } from './PhoneLayout';
import { getSide, isOpaque } from './styles';

const SMALLEST_TARGET = 44;
/** The components around views that are right as they are. */
const EXCEPTIONS: Partial<Record<LayoutCheck, RegExp>> = {
  // A toolbar for testers lies over the status bar, and nothing opens the placeholder.
  [LayoutCheck.OUTSIDE_SAFE_AREA]: /PerformanceMonitorToolbar|VideoBottomBar/,
  // Stars stand 40 points apart, without a gap between their touch areas.
  [LayoutCheck.SMALL_TARGET]: /PerformanceMonitorToolbar|^Rating </,
};
/** Points by which a view may miss its place, for rounding. */
const TOLERANCE = 1;

const formatRectangle = ({ left, top, right, bottom }: Rectangle) =>
  [left, top, right - left, bottom - top].map(Math.round).join(' ');

export function describeView(view: HostView): string {
  const { testID, accessibilityLabel, 'aria-label': label } = view.props;
  const text = isText(view) || view.props['onClick'] ? getText(view).slice(0, 60) : '';
  const name = accessibilityLabel ?? label ?? text;
  return [view.type, testID && `#${testID}`, name && `"${name}"`].filter(Boolean).join(' ');
}

/** The views on the screen, one a line, with their places and sizes. */
export const describeLayout = (layout: PhoneLayout, views: HostNode[]): string =>
  listVisibleViews(layout, views)
    .map(({ view, rectangle, depth }) => {
      const place = formatRectangle(rectangle);
      return `${' '.repeat(depth)}${describeView(view)} [${place}] ${describeOwners(view, 3)}`;
    })
    .join('\n');

function needsRoom({ view, box, visible }: MountedView): boolean {
  const { frame, style, text, isRightToLeft } = box;
  if (view.type !== 'Text' || !text || !getText(view).trim()) return false;
  // Only screen readers find a text in a box of one point.
  if (frame.width === 1) return false;
  if (frame.width < TOLERANCE || frame.height < TOLERANCE) return true;
  const [top, right, bottom, left] = (['Top', 'Right', 'Bottom', 'Left'] as const).map(
    side => Number(getSide(style, 'padding*', side, isRightToLeft)) || 0,
  ) as [number, number, number, number];
  const { height } = text.layOut(Math.max(frame.width - left - right, 0) + 0.34);
  return getArea(visible) > 0 && height > frame.height - top - bottom + 2;
}

const isButton = ({ view: { props } }: MountedView) =>
  Boolean(props['onClick']) &&
  props.accessible !== false &&
  props['focusable'] !== false &&
  !Object(props['accessibilityState']).disabled;

function getTargetSize({ view, box }: MountedView): number {
  const { top, right, bottom, left } = getHitSlop(view);
  return Math.min(box.frame.width + left + right, box.frame.height + top + bottom);
}

function isInside({ box }: MountedView, outer: HostView): boolean {
  for (let inner: Box | undefined = box; inner; inner = inner.parent) {
    if (inner.view === outer) return true;
  }
  return false;
}

/** Backdrops and cards may reach under others. */
const isLarge = ({ rectangle }: MountedView) => rectangle.bottom - rectangle.top >= 100;

/** Whether a view stays in place while a list scrolls: it is outside, or sticks to the list's edge. */
function isBar({ box }: MountedView, list: HostView): boolean {
  for (let outer: Box | undefined = box; outer?.view !== list; outer = outer.parent) {
    if (!outer || outer.style.transform?.length) return true;
  }
  return false;
}

/** Whether a touch in the middle of a view reaches it, or one anywhere on a large view. */
function isReached(layout: PhoneLayout, entries: MountedView[], target: MountedView): boolean {
  const { left, top, right, bottom } = target.visible;
  const parts = isLarge(target) ? [0.1, 0.5, 0.9] : [0.5];
  return parts.some(x =>
    parts.some(y => {
      const point = { x: left + x * (right - left), y: top + y * (bottom - top) };
      const touched = findTouched(layout, entries, point);
      return touched !== undefined && isInside(touched, target.view);
    }),
  );
}

/** The view that takes a button's touches. */
function findCover(
  layout: PhoneLayout,
  entries: MountedView[],
  button: MountedView,
): MountedView | undefined {
  const { rectangle, scrollViews, visible } = button;
  // The buttons on a card may cover the part of it that is in sight.
  if (getArea(visible) < getArea(rectangle) / 2) return undefined;
  if (isReached(layout, entries, button)) return undefined;
  const middle = {
    x: (visible.left + visible.right) / 2,
    y: (visible.top + visible.bottom) / 2,
  };
  const cover = findTouched(layout, entries, middle);
  const list = entries.find(({ view }) => view === scrollViews[0]?.view);
  // The button can be scrolled clear of a bar.
  const isUnderBar = list && cover && isBar(cover, list.view) && isReached(layout, entries, list);
  return isUnderBar ? undefined : cover;
}

/** Whether something opaque was painted over a view later. */
function isHidden(entry: MountedView, later: MountedView[]): boolean {
  const area = getArea(entry.visible);
  if (area === 0) return false;
  return later.some(
    ({ box, view, visible }) =>
      (isOpaque(box.style.backgroundColor) || /VideoView|WebView/.test(view.type)) &&
      getArea(intersect(entry.visible, visible)) >= area - TOLERANCE,
  );
}

/**
 * The part of the screen that a view must not leave, unless the viewer can scroll it there. `top` is
 * where the top bar ends, if it is painted over the view.
 */
function getSafeArea(layout: PhoneLayout, { rectangle, scrollViews }: MountedView, top: number) {
  const { width, height, insets } = layout.window;
  const isAtStart = ({ scroll }: Box) => !scroll || scroll.offset.y <= TOLERANCE - scroll.topInset;
  const isAtEnd = (box: Box) => {
    const { frame, scroll } = box;
    const end = (scroll?.contentSize.height ?? 0) + layout.getContentInset(box, 'bottom');
    return !scroll || scroll.offset.y >= end - frame.height - TOLERANCE;
  };
  const isInRow = scrollViews.some(({ view }) => view.props.horizontal);
  // The guide shifts its rows itself.
  const isShifted = scrollViews.length > 0 && (rectangle.left < 0 || rectangle.right > width);
  const canMoveSideways = isInRow || isShifted;
  return {
    left: canMoveSideways ? Number.NEGATIVE_INFINITY : insets.left,
    top: scrollViews.every(isAtStart) ? Math.max(insets.top, top) : Number.NEGATIVE_INFINITY,
    right: canMoveSideways ? Number.POSITIVE_INFINITY : width - insets.right,
    bottom: scrollViews.every(isAtEnd) ? height - insets.bottom : Number.POSITIVE_INFINITY,
  };
}

/** What is wrong on the screen and can be judged without eyes. */
export function checkLayout(layout: PhoneLayout, views: HostNode[]): LayoutProblem[] {
  const problems = new Map(layout.problems);
  const mounted = listMountedViews(layout, views);
  const entries = mounted.filter(isVisible);
  const barIndex = entries.findLastIndex(({ view }) => view.props.testID === 'TOP_BAR_TITLE');
  const barEnd = entries[barIndex]?.rectangle.bottom ?? 0;
  for (const [index, entry] of entries.entries()) {
    const { view, box, rectangle, visible, scrollViews } = entry;
    const report = (check: LayoutCheck, detail = '') => {
      const owners = describeOwners(view);
      if (EXCEPTIONS[check]?.test(owners)) return;
      if (isHidden(entry, entries.slice(index + 1))) return;
      const place = `${describeView(view)} [${formatRectangle(rectangle)}]`;
      // One example of each component is enough.
      const key = `${check} ${owners}`;
      if (!problems.has(key))
        problems.set(key, { check, description: `${place} in ${owners}${detail}` });
    };
    if (needsRoom(entry)) report(LayoutCheck.TEXT_WITHOUT_ROOM);
    const isEmpty = box.frame.width < TOLERANCE || box.frame.height < TOLERANCE;
    if (view.type === 'RCTScrollView' && isEmpty) report(LayoutCheck.LIST_WITHOUT_SIZE);
    if (getArea(visible) === 0) continue;
    const hasText = view.type === 'Text' && getText(view).trim() !== '';
    const isTarget = isButton(entry);
    const top = index < barIndex && scrollViews.length > 0 ? barEnd : 0;
    const inside = intersect(rectangle, getSafeArea(layout, entry, top));
    const isCut = getArea(inside) < getArea(rectangle) - TOLERANCE * 20;
    if (isCut && (hasText || (isTarget && !isLarge(entry)))) {
      report(LayoutCheck.OUTSIDE_SAFE_AREA);
    }
    if (!isTarget || !entry.isTouchable) continue;
    if (getTargetSize(entry) < SMALLEST_TARGET - 0.5) report(LayoutCheck.SMALL_TARGET);
    const cover = findCover(layout, mounted, entry)?.view;
    if (cover) {
      const owners = describeOwners(cover, 3);
      report(LayoutCheck.COVERED_BUTTON, `, under ${describeView(cover)} in ${owners}`);
    }
  }
  return [...problems.values()];
}

/** Whether the keyboard, or the upper edge of the screen, hides the focused field. */
export function checkKeyboard(
  layout: PhoneLayout,
  views: HostNode[],
  field: HostView,
): LayoutProblem[] {
  const { device, window } = layout;
  // In landscape, Android edits a text in a full-screen editor of its own.
  const hasEditor = layout.isAndroid && !device.isTablet && window.width > window.height;
  if (hasEditor && !field.props['disableFullscreenUI']) return [];
  const entry = listVisibleViews(layout, views).find(({ view }) => view === field);
  const bottom = window.height - layout.keyboardHeight;
  const { rectangle } = entry ?? {};
  const isVisible =
    rectangle &&
    rectangle.bottom <= bottom + TOLERANCE &&
    rectangle.top >= window.insets.top - TOLERANCE;
  if (isVisible) return [];
  const place = rectangle ? `[${formatRectangle(rectangle)}]` : 'is gone';
  const description = `${describeView(field)} ${place}, keyboard from ${bottom}, in ${describeOwners(field)}`;
  return [{ check: LayoutCheck.UNDER_KEYBOARD, description }];
}
