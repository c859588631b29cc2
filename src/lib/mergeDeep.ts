import { isRecord } from './isRecord';

/**
 * One value with another laid over it: records field by field, lists place by place. What the second
 * leaves unset stays, and both stay as they are.
 */
export function mergeDeep<Value>(current: Value, partial: unknown): Value;
export function mergeDeep(current: unknown, partial: unknown): unknown {
  if (partial === undefined) return current;
  if (Array.isArray(current) && Array.isArray(partial)) {
    const length = Math.max(current.length, partial.length);
    return Array.from({ length }, (_, at) => mergeDeep(current[at], partial[at]));
  }
  if (!isRecord(current) || !isRecord(partial)) return partial;
  const merged = Object.entries(partial).map(([name, value]) => [
    name,
    mergeDeep(current[name], value),
  ]);
  return { ...current, ...Object.fromEntries(merged) };
}
