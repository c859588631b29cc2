import { isRecord } from '#/lib/isRecord';
import { type Guards, isFunction, isOneOf, isString } from './guards';
import type { ElementProps } from './types';

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;
const isCode = (value: unknown) => isFunction(value) || isObject(value);
const isComponent = (value: unknown) =>
  isFunction(value) || (isObject(value) && '$$typeof' in value && !('props' in value));

/** Android throws on a role that it doesn't know. */
const isRole = isOneOf(
  ...['alert', 'button', 'checkbox', 'header', 'image', 'imagebutton', 'link', 'list', 'menu'],
  ...['menuitem', 'none', 'radio', 'radiogroup', 'search', 'summary', 'switch', 'tab', 'text'],
);

/** Guards for props that views treat as code or as a link, or pass to the platform. */
const UNSAFE_PROPS: Guards = {
  accessibilityLabel: isString,
  accessibilityRole: isRole,
  containerAccessibilityRole: isRole,
  context: value => isRecord(value) && isString(value['key']),
  customWrapper: isComponent,
  elementRef: isCode,
  href: () => false,
  hrefAttrs: () => false,
  navigationWrapper: isComponent,
  ref: isCode,
  role: isRole,
  style: isObject,
  testID: isString,
};
const CALLBACK = /^on[A-Z]/;

const passes = (guards: Guards, name: string, value: unknown): boolean =>
  !Object.hasOwn(guards, name) || guards[name]?.(value) === true;

function isTrusted(name: string, value: unknown): boolean {
  if (CALLBACK.test(name)) return value === null || isFunction(value);
  return passes(UNSAFE_PROPS, name, value);
}

function filterValues<Values extends object>(
  values: Values,
  isKept: (name: string, value: unknown) => boolean,
): Partial<Values> {
  const entries = Object.entries(values);
  const kept = entries.filter(([name, value]) => isKept(name, value));
  return kept.length === entries.length ? values : (Object.fromEntries(kept) as Partial<Values>);
}

/** Strips values that pose as code from a page object, and those that fail their guard. */
export function omitUnsafeValues<Values extends object>(
  values: Values,
  guards: Guards = {},
): Partial<Values> {
  return filterValues(
    values,
    (name, value) => value === undefined || (isTrusted(name, value) && passes(guards, name, value)),
  );
}

/** Keeps only the values that pass a guard, and a host's callbacks: a page can't hold functions. */
export function pickValid<Values extends object>(values: unknown, guards: Guards): Partial<Values> {
  if (!isRecord(values)) return {};
  return filterValues(
    values as Values,
    (name, value) =>
      isFunction(value) || (Object.hasOwn(guards, name) && passes(guards, name, value)),
  );
}

/**
 * Sanitizes an adapter's props. Page attributes may be named like a callback or component prop;
 * an attribute that fails its guard counts as missing.
 */
export function pickProps<Props extends ElementProps<object>>(
  props: Props,
  guards?: Guards,
): Props {
  const safe = omitUnsafeValues(props, guards);
  return safe.context ? (safe as Props) : { ...(safe as Props), context: { key: '' } };
}
