import { isRecord } from './isRecord';
import { patch } from './patch';

/**
 * Lays the given fields over the stored ones, records inside them too. Unlike with `mergeDeep`, a
 * given list replaces the stored one.
 */
export function patchDeep<Entry extends object>(stored: Entry, given: object): Entry {
  const changes: Record<string, unknown> = {};
  for (const [field, value] of Object.entries(given)) {
    if (value === undefined) continue;
    const before = stored[field as keyof Entry];
    changes[field] = isRecord(before) && isRecord(value) ? patchDeep(before, value) : value;
  }
  return patch(stored, changes as Partial<Entry>);
}
