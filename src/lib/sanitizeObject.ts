function isWorthSending(value: unknown): boolean {
  if (typeof value === 'number') return true;
  if (typeof value === 'string') return value !== '';
  if (typeof value !== 'object' || value === null || value instanceof Error) return false;
  return Object.keys(value).length > 0;
}

/** Prepares a request body: removes missing and empty values, errors and booleans. */
export function sanitizeObject(
  record: Record<string, unknown> | null | undefined,
): Record<string, unknown> {
  return Object.fromEntries(
    Object.entries(record ?? {}).filter(([, value]) => isWorthSending(value)),
  );
}
