import { sumArray } from '#/lib/arrays';

/** Whole percentages that add up to 100: the largest remainders are rounded up. */
export function getShares(counts: readonly number[]): number[] {
  const total = sumArray(counts);
  if (!total) return counts.map(() => 0);
  const exact = counts.map(count => (100 * count) / total);
  const shares = exact.map(Math.floor);
  const rest = 100 - sumArray(shares);
  const byRemainder = exact
    .map((share, index) => ({ index, remainder: share % 1 }))
    .sort((one, other) => other.remainder - one.remainder);
  for (const { index } of byRemainder.slice(0, rest)) shares[index] = (shares[index] ?? 0) + 1;
  return shares;
}
