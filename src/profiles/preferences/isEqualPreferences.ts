type Fields = Readonly<Record<string, unknown>>;

const isNested = (value: unknown): boolean => typeof value === 'object';

function isEqualPreference(a: unknown, b: unknown): boolean {
  // An unset switch equals false.
  if ((typeof a === 'boolean' || typeof b === 'boolean') && !a && !b) return true;
  // Null and a missing value count as an empty record.
  if (isNested(a ?? {}) && isNested(b ?? {})) return isEqualPreferences(a, b);
  return a === b;
}

/** Whether two sets of preferences are equivalent; used to detect unsaved changes. */
export function isEqualPreferences(a: unknown, b: unknown): boolean {
  const first = Object(a) as Fields;
  const second = Object(b) as Fields;
  return [...new Set([...Object.keys(first), ...Object.keys(second)])].every(key =>
    isEqualPreference(first[key], second[key]),
  );
}
