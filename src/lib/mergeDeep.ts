import { isRecord } from './isRecord';

/** `JSON.parse` creates these as own keys. */
const UNSAFE_KEYS = ['__proto__', 'constructor', 'prototype'];

/**
 * Deep-merges objects by key and arrays by index. Undefined values in `partial` are ignored, and
 * neither argument is mutated.
 */
export function mergeDeep<Value>(current: Value, partial: unknown): Value;
export function mergeDeep(current: unknown, partial: unknown): unknown {
  if (partial === undefined) return current;
  if (Array.isArray(current) && Array.isArray(partial)) {
    const length = Math.max(current.length, partial.length);
    return Array.from({ length }, (_, at) => mergeDeep(current[at], partial[at]));
  }
  if (!isRecord(current) || !isRecord(partial)) return partial;
  const merged = Object.entries(partial)
    .filter(([name]) => !UNSAFE_KEYS.includes(name))
    .map(([name, value]) => [name, mergeDeep(current[name], value)]);
  return { ...current, ...Object.fromEntries(merged) };
}
