/** Whether a value holds nothing; numbers and flags hold nothing either. */
export function isEmpty(value: unknown): boolean {
  return Object.keys(value ?? {}).length === 0;
}
