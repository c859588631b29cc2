import { type HostNode, type HostView, isView } from './hostTree';
import type { Box, PhoneLayout } from './PhoneLayout';
import { toCssColor } from './styles';

/** The events for which React Native keeps a view; `onLayout` isn't one of them. */
const TOUCH_EVENTS =
  /^on(Click|Pointer|Touch|Responder|(Got|Lost)PointerCapture|(Start|Move)ShouldSet)/;

const isMeaningful = (color: unknown) => Boolean(color) && toCssColor(color) !== 'transparent';

export const getPointerEvents = ({ view, style }: Pick<Box, 'view' | 'style'>) =>
  view.props['pointerEvents'] ?? style['pointerEvents'] ?? 'auto';

/**
 * Whether React Native mounts a view's children inside it. Otherwise it mounts them beside the view,
 * where their `zIndex` competes with all others below the nearest stacking context. See
 * ViewShadowNode.cpp.
 */
export function isStackingContext(box: Omit<Box, 'isStackingContext'>, isAndroid: boolean) {
  const { view, parent, style } = box;
  const { props, type } = view;
  return (
    type !== 'View' ||
    parent?.view.type === 'RCTScrollView' ||
    props['collapsable'] === false ||
    props['removeClippedSubviews'] === true ||
    /^(none|box-only)$/.test(String(getPointerEvents(box))) ||
    Boolean(props.accessible || props['nativeID'] || props['id']) ||
    Boolean(props['accessibilityElementsHidden'] || props['aria-hidden']) ||
    Boolean(props['accessibilityViewIsModal'] || props['aria-modal']) ||
    (props['importantForAccessibility'] ?? 'auto') !== 'auto' ||
    Object.keys(props).some(name => TOUCH_EVENTS.test(name) && props[name]) ||
    (style.opacity ?? 1) !== 1 ||
    (style.transform ?? []).length > 0 ||
    typeof style.zIndex === 'number' ||
    /hidden|scroll/.test(String(style['overflow'])) ||
    isMeaningful(style['shadowColor']) ||
    Boolean(style['filter'] || style['mixBlendMode'] || style['isolation'] === 'isolate') ||
    (isAndroid && Boolean(style['elevation']))
  );
}

/** Whether there is a native view, which touches can reach, and not only a place in the layout. */
export function isMounted({ view, style, isStackingContext }: Box, isAndroid: boolean): boolean {
  const { props } = view;
  return (
    isStackingContext ||
    isMeaningful(style.backgroundColor) ||
    Object.keys(style).some(name => /^(border.*Width|boxShadow|backgroundImage)$/.test(name)) ||
    Boolean(props.testID) ||
    (isAndroid && Boolean(props['focusable'] || props['tabIndex'] === 0))
  );
}

/** Whether a native stack shows another screen on top of this one. */
const isCovered = (view: HostView, siblings: HostNode[]) =>
  view.type === 'RNSScreen' &&
  siblings.findLast(node => isView(node) && node.type === 'RNSScreen') !== view;

/**
 * The views that React Native mounts below a stacking context with these children, in the order in
 * which they are painted. See sliceChildShadowNodeViewPairs.cpp.
 */
export function getPaintOrder({ boxes }: PhoneLayout, children: HostNode[]): Box[] {
  const collect = (nodes: HostNode[]): Box[] =>
    nodes.filter(isView).flatMap(view => {
      const box = boxes.get(view);
      if (!box || box.style['display'] === 'none' || isCovered(view, nodes)) return [];
      return box.isStackingContext ? [box] : [box, ...collect(view.children)];
    });
  return collect(children).sort((a, b) => (a.style.zIndex ?? 0) - (b.style.zIndex ?? 0));
}
