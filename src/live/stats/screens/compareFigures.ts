import type { Figure } from '#/athletes/types';

/** A count as it is, a duration such as "10:05" in seconds, anything else as NaN. */
function toAmount(figure?: Figure | null): number {
  if (typeof figure !== 'string') return figure ?? Number.NaN;
  return figure.split(':').reduce((total, part) => total * 60 + Number.parseFloat(part), 0);
}

/** -1 if the left figure leads, 1 if the right one does, 0 if they are level or one is missing. */
export function compareFigures(left?: Figure | null, right?: Figure | null): number {
  return Math.sign(toAmount(right) - toAmount(left)) || 0;
}
