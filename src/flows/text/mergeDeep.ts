type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function mergeValues(stored: unknown, given: unknown): unknown {
  if (given === undefined) return stored;
  if (Array.isArray(given)) {
    const list: unknown[] = Array.isArray(stored) ? stored : [];
    const length = Math.max(list.length, given.length);
    return Array.from({ length }, (_, at) => mergeValues(list[at], given[at]));
  }
  return isRecord(given) ? mergeDeep(isRecord(stored) ? stored : {}, given) : given;
}

/** Lays one record over another, nested records and lists included; both stay as they are. */
export function mergeDeep(stored: Fields, given: Fields): Fields {
  const merged = Object.entries(given).map(([name, value]) => [
    name,
    mergeValues(stored[name], value),
  ]);
  return { ...stored, ...Object.fromEntries(merged) };
}
