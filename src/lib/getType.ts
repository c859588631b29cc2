/** Like `typeof`, but tells null and lists from other objects. */
export function getType(value: unknown): string {
  if (value === null) return 'null';
  return Array.isArray(value) ? 'list' : typeof value;
}
