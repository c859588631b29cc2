type Collection = Record<string, unknown>;

function isCollection(value: unknown): value is Collection {
  if (typeof value !== 'object' || value === null) return false;
  return Array.isArray(value) || Object.getPrototypeOf(value) === Object.prototype;
}

/** A fresh record with a partial one laid over it, in depth. What the partial one leaves unset stays. */
export function mergeDeep<Value>(current: Value, partial: unknown): Value;
export function mergeDeep(current: unknown, partial: unknown): unknown {
  if (partial === undefined) return current;
  if (!isCollection(current) || !isCollection(partial)) return partial;
  if (Array.isArray(current) !== Array.isArray(partial)) return partial;
  const merged = (Array.isArray(current) ? [...current] : { ...current }) as Collection;
  for (const [key, value] of Object.entries(partial)) merged[key] = mergeDeep(merged[key], value);
  return merged;
}
