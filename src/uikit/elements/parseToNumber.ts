/** Parses an untrusted length or count: a finite number, or a string's leading integer. */
export function parseToNumber(value: unknown): number | undefined {
  const number = typeof value === 'string' ? Number.parseInt(value, 10) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}
