/** A random integer with at most the given number of digits. */
export function generateId(digits: number): number {
  return Math.floor(Math.random() * 10 ** digits);
}
