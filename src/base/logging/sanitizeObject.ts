function isEmpty(value: unknown): boolean {
  if (value === undefined || value === null || value === '') return true;
  if (typeof value !== 'object' || value instanceof Error) return false;
  if (value instanceof Map || value instanceof Set) return value.size === 0;
  return Object.keys(value).length === 0;
}

/** Removes missing and empty values from report data. Numbers and booleans are always kept. */
export function sanitizeObject(
  record: Record<string, unknown> | null | undefined,
): Record<string, unknown> | undefined {
  if (!record) return undefined;
  return Object.fromEntries(Object.entries(record).filter(([, value]) => !isEmpty(value)));
}
