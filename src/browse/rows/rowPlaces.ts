/**
 * The scroll offset of each row. Pages unmount rows far from the viewport, and the offset is
 * restored when they remount.
 */
const places = new Map<string, number>();
const MOST = 300;

export const getRowScrollOffset = (row: string): number => places.get(row) ?? 0;

export function saveRowScrollOffset(row: string, scrolled: number): void {
  places.delete(row);
  places.set(row, scrolled);
  const [oldest] = places.keys();
  if (places.size > MOST && oldest !== undefined) places.delete(oldest);
}

export const forgetRowScrollOffsets = (): void => places.clear();
