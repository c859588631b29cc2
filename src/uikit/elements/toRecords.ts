import { isRecord } from '#/lib/isRecord';

/** The objects of a list attribute; other values are dropped. */
export function toRecords(value: unknown): Record<string, unknown>[] {
  return Array.isArray(value) ? value.filter(isRecord) : [];
}
