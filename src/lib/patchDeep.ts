import { isRecord } from './isRecord';
import { patch } from './patch';

/** Deep-merges the given fields into the stored object. Unlike `mergeDeep`, it replaces arrays. */
export function patchDeep<Entry extends object>(stored: Entry, given: object): Entry {
  const changes: Record<string, unknown> = {};
  for (const [field, value] of Object.entries(given)) {
    if (value === undefined) continue;
    const before = stored[field as keyof Entry];
    changes[field] = isRecord(before) && isRecord(value) ? patchDeep(before, value) : value;
  }
  return patch(stored, changes as Partial<Entry>);
}
