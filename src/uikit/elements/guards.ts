import { isValidElement } from 'react';

/** Checks one value of a page, which may hold any JSON. */
export type Guard = (value: unknown) => boolean;
export type Guards = Readonly<Record<string, Guard>>;

export const isString = (value: unknown): value is string => typeof value === 'string';
export const isNumber = (value: unknown): value is number => Number.isFinite(value);
export const isBoolean = (value: unknown): value is boolean => typeof value === 'boolean';
export const isFunction = (value: unknown): boolean => typeof value === 'function';

/** Whether a value can be the child of a `Text`. */
export const isText = (value: unknown): value is string | number =>
  isString(value) || isNumber(value);

export const isTextOrElement = (value: unknown): boolean => isText(value) || isValidElement(value);

/** Whether a value can be the child of a `View`: on native, a bare string throws there. */
export const isElements = (value: unknown): boolean =>
  isValidElement(value) || (Array.isArray(value) && value.every(isValidElement));

export const isOneOf =
  <Value>(...values: readonly Value[]) =>
  (value: unknown): value is Value =>
    values.includes(value as Value);
