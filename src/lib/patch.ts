/**
 * Shallow-merges changes into an object. Returns the same object if nothing changes, because
 * consumers compare by reference.
 */
export function patch<Entry extends object>(entry: Entry, changes: Partial<Entry>): Entry {
  const fields = Object.keys(changes) as (keyof Entry)[];
  return fields.some(field => entry[field] !== changes[field]) ? { ...entry, ...changes } : entry;
}
