/**
 * How far each row was scrolled. A page takes off the rows that are far from the window, and a
 * viewer who comes back expects them as they were.
 */
const places = new Map<string, number>();
const MOST = 300;

export const getRowPlace = (row: string): number => places.get(row) ?? 0;

export function keepRowPlace(row: string, scrolled: number): void {
  places.delete(row);
  places.set(row, scrolled);
  const [oldest] = places.keys();
  if (places.size > MOST && oldest !== undefined) places.delete(oldest);
}
