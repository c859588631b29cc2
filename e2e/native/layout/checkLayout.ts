import {
  describeOwners,
  getText,
  type HostNode,
  type HostView,
  type Insets,
  isText,
} from './hostTree';
import { LayoutCheck, type LayoutProblem } from './LayoutCheck';
import {
  getArea,
  intersect,
  listVisibleViews,
  type Rectangle,
  type VisibleView,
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

function needsRoom({ view, box, visible }: VisibleView): boolean {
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

const isButton = ({ view: { props } }: VisibleView) =>
  Boolean(props['onClick']) &&
  props.accessible !== false &&
  props['focusable'] !== false &&
  !Object(props['accessibilityState']).disabled;

function getTargetSize({ view, box }: VisibleView): number {
  const { hitSlop = 0 } = view.props as { hitSlop?: number | Partial<Insets> };
  const slop = typeof hitSlop === 'number' ? null : hitSlop;
  const add = (from: keyof Insets, to: keyof Insets) =>
    slop ? (slop[from] ?? 0) + (slop[to] ?? 0) : 2 * Number(hitSlop);
  return Math.min(box.frame.width + add('left', 'right'), box.frame.height + add('top', 'bottom'));
}

/** Whether something opaque was painted over a view later. */
function isHidden(entry: VisibleView, later: VisibleView[]): boolean {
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
function getSafeArea(
  { window }: PhoneLayout,
  { rectangle, scrollViews }: VisibleView,
  top: number,
) {
  const { width, height, insets } = window;
  const isAtStart = ({ scroll }: Box) => !scroll || scroll.offset.y <= TOLERANCE - scroll.topInset;
  const isAtEnd = ({ frame, scroll }: Box) =>
    !scroll || scroll.offset.y >= scroll.contentSize.height - frame.height - TOLERANCE;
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
  const entries = listVisibleViews(layout, views);
  const barIndex = entries.findLastIndex(({ view }) => view.props.testID === 'TOP_BAR_TITLE');
  const barEnd = entries[barIndex]?.rectangle.bottom ?? 0;
  for (const [index, entry] of entries.entries()) {
    const { view, box, rectangle, visible, scrollViews } = entry;
    const report = (check: LayoutCheck) => {
      const owners = describeOwners(view);
      if (EXCEPTIONS[check]?.test(owners)) return;
      if (isHidden(entry, entries.slice(index + 1))) return;
      const place = `${describeView(view)} [${formatRectangle(rectangle)}]`;
      // One example of each component is enough.
      const key = `${check} ${owners}`;
      if (!problems.has(key)) problems.set(key, { check, description: `${place} in ${owners}` });
    };
    if (needsRoom(entry)) report(LayoutCheck.TEXT_WITHOUT_ROOM);
    const isEmpty = box.frame.width < TOLERANCE || box.frame.height < TOLERANCE;
    if (view.type === 'RCTScrollView' && isEmpty) report(LayoutCheck.LIST_WITHOUT_SIZE);
    if (getArea(visible) === 0) continue;
    const hasText = view.type === 'Text' && getText(view).trim() !== '';
    const isTarget = isButton(entry);
    // Backdrops and cards may reach under the bars.
    const isSmall = rectangle.bottom - rectangle.top < 100;
    const top = index < barIndex && scrollViews.length > 0 ? barEnd : 0;
    const inside = intersect(rectangle, getSafeArea(layout, entry, top));
    const isCut = getArea(inside) < getArea(rectangle) - TOLERANCE * 20;
    if (isCut && (hasText || (isTarget && isSmall))) {
      report(LayoutCheck.OUTSIDE_SAFE_AREA);
    }
    if (isTarget && entry.isTouchable && getTargetSize(entry) < SMALLEST_TARGET - 0.5)
      report(LayoutCheck.SMALL_TARGET);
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
