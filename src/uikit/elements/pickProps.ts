import type { ElementProps } from './types';

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;
const isFunction = (value: unknown) => typeof value === 'function';
const isCode = (value: unknown) => isFunction(value) || isObject(value);

/** Validators for props that views treat as code or as a link. */
const CHECKS: Readonly<Record<string, (value: unknown) => boolean>> = {
  context: value => isObject(value) && 'key' in value && typeof value.key === 'string',
  elementRef: isCode,
  href: () => false,
  hrefAttrs: () => false,
  navigationWrapper: value =>
    isFunction(value) || (isObject(value) && '$$typeof' in value && !('props' in value)),
  ref: isCode,
  style: isObject,
};
const CALLBACK = /^on[A-Z]/;

function isTrusted(name: string, value: unknown): boolean {
  if (value === undefined || value === null) return true;
  if (CALLBACK.test(name)) return isFunction(value);
  return !Object.hasOwn(CHECKS, name) || CHECKS[name]?.(value) === true;
}

/** Strips values that pose as code from a page object, which may have any keys. */
export function omitUnsafeValues<Values extends object>(values: Values): Partial<Values> {
  const entries = Object.entries(values);
  const trusted = entries.filter(([name, value]) => isTrusted(name, value));
  if (trusted.length === entries.length) return values;
  return Object.fromEntries(trusted) as Partial<Values>;
}

/** Sanitizes an adapter's props: page attributes may be named like a callback or component prop. */
export function pickProps<Inputs extends ElementProps<object>>(props: Inputs): Inputs {
  const taken = omitUnsafeValues(props);
  return taken.context ? (taken as Inputs) : { ...(taken as Inputs), context: { key: '' } };
}
