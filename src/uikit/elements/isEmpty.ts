/** Whether a value has no keys; numbers and booleans count as empty. */
export function isEmpty(value: unknown): boolean {
  return Object.keys(value ?? {}).length === 0;
}
