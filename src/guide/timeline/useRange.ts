import type { Observable } from '#/lib/Observable';
import { useObservable } from '#/lib/useObservable';

const BASE = 2 ** 20;

/** A range of indexes derived from a scroll position; re-renders only when the range changes. */
export function useRange<Position>(
  position: Observable<Position>,
  getRange: (position: Position) => [first: number, end: number],
): [first: number, end: number] {
  // Packed into one number, because the selected value is compared by identity.
  const packed = useObservable(position, value => {
    const [first, end] = getRange(value);
    return Math.max(first, 0) * BASE + Math.max(end, 0);
  });
  return [Math.floor(packed / BASE), packed % BASE];
}
