import type { screen } from '@testing-library/react-native';
import { problems } from './problems';

export type TestInstance = typeof screen.root;

/** Android throws on any other `accessibilityRole` (see ReactAccessibilityDelegate.kt). */
const ANDROID_ROLES = new Set([
  'none',
  'button',
  'dropdownlist',
  'togglebutton',
  'link',
  'search',
  'image',
  'imagebutton',
  'keyboardkey',
  'text',
  'adjustable',
  'summary',
  'header',
  'alert',
  'checkbox',
  'combobox',
  'menu',
  'menubar',
  'menuitem',
  'progressbar',
  'radio',
  'radiogroup',
  'scrollbar',
  'spinbutton',
  'switch',
  'tab',
  'tablist',
  'timer',
  'list',
  'grid',
  'pager',
  'scrollview',
  'horizontalscrollview',
  'viewgroup',
  'webview',
  'drawerlayout',
  'slidingdrawer',
  'iconmenu',
  'toolbar',
]);

const TEXT_VIEWS = new Set(['Text', 'RCTText', 'TextInput']);

function describeOwners(view: TestInstance): string {
  const names: string[] = [];
  for (let node = view.parent; node && names.length < 6; node = node.parent) {
    if (typeof node.type === 'function' && node.type.name) names.push(node.type.name);
  }
  return names.join(' < ');
}

/** Reports what a browser renders but a phone throws on. `host` is the nearest native ancestor. */
export function checkText(text: string, host: TestInstance): void {
  if (text === '' || TEXT_VIEWS.has(String(host.type))) return;
  problems.add(`The string "${text}" is outside <Text>, in ${describeOwners(host)}.`);
}

export function checkView(view: TestInstance): void {
  const role = view.props.accessibilityRole;
  if (!role || ANDROID_ROLES.has(role)) return;
  problems.add(`Android throws on accessibilityRole="${role}", in ${describeOwners(view)}.`);
}
