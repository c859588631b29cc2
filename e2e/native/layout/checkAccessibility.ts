import { describeView } from './checkLayout';
import { describeOwners, type HostNode, type HostView, isView } from './hostTree';
import { LayoutCheck, type LayoutProblem } from './LayoutCheck';
import { listVisibleViews } from './listVisibleViews';
import type { PhoneLayout } from './PhoneLayout';

const CONTROLS =
  /^(adjustable|button|checkbox|combobox|imagebutton|link|menuitem|radio|slider|switch|tab)$/;

const getRole = ({ props }: HostView) => String(props['role'] ?? props['accessibilityRole']);

const isControl = (view: HostView): boolean =>
  view.props.accessible !== false && CONTROLS.test(getRole(view));

const isHidden = ({ props }: HostView): boolean =>
  props['aria-hidden'] === true ||
  props['accessibilityElementsHidden'] === true ||
  props['importantForAccessibility'] === 'no-hide-descendants';

/** React Native derives it from `tabIndex`, which wins. */
const isFocusable = ({ props: { focusable, tabIndex } }: HostView): boolean =>
  tabIndex === undefined ? focusable !== false : !tabIndex;

const isDisabled = ({ props }: HostView): boolean =>
  Boolean(props['aria-disabled'] ?? Object(props['accessibilityState']).disabled);

/** A label, or the texts inside. */
function hasName(node: HostNode): boolean {
  if (!isView(node)) return node.text.trim() !== '';
  const { accessibilityLabel, 'aria-label': label, alt } = node.props;
  return Boolean(accessibilityLabel || label || alt) || node.children.some(hasName);
}

/** Controls that a screen reader, a keyboard or a switch can't use. */
export function checkAccessibility(layout: PhoneLayout, views: HostNode[]): LayoutProblem[] {
  const problems = new Map<string, LayoutProblem>();
  const visible = new Set(listVisibleViews(layout, views).map(({ view }) => view));
  const report = (check: LayoutCheck, view: HostView) => {
    const owners = describeOwners(view);
    problems.set(`${check} ${owners}`, {
      check,
      description: `${describeView(view)} in ${owners}`,
    });
  };
  /** `element` is what an iPhone reads as one, with everything inside. */
  const visit = (node: HostNode, element?: HostView) => {
    if (!isView(node) || !visible.has(node) || isHidden(node)) return;
    if (isControl(node) && !isDisabled(node)) {
      if (!hasName(node)) report(LayoutCheck.NAMELESS, node);
      // An iPhone's slider is "adjustable".
      const isUsable = layout.isAndroid
        ? isFocusable(node)
        : !element && getRole(node) !== 'slider';
      if (!isUsable) report(LayoutCheck.UNREACHABLE, node);
    }
    const outer = node.props.accessible === true ? node : element;
    for (const child of node.children) visit(child, outer);
  };
  for (const view of views) visit(view);
  return [...problems.values()];
}
