/**
 * A record with some of its fields changed. What would be no change gives back the same record:
 * readers tell a change by identity.
 */
export function patch<Entry extends object>(entry: Entry, changes: Partial<Entry>): Entry {
  const fields = Object.keys(changes) as (keyof Entry)[];
  return fields.some(field => entry[field] !== changes[field]) ? { ...entry, ...changes } : entry;
}
