/** A random whole number of at most so many digits. */
export function generateId(digits: number): number {
  return Math.floor(Math.random() * 10 ** digits);
}
