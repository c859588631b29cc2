/*
 * Sums up a list of page sizes: `[20, 20, 5]` gives 45 items on 3 pages.
 */
import { sumArray } from '#/lib/arrays';

export interface PaginationInfo {
  itemCount: number;
  pageCount: number;
  pageSizes: number[];
}

export function getPaginationInfo(pageSizes: unknown): PaginationInfo | undefined {
  const isValid =
    Array.isArray(pageSizes) && pageSizes.every(size => Number.isInteger(size) && size >= 0);
  // An empty list is valid and gives zero pages.
  if (!isValid) return undefined;
  return { itemCount: sumArray(pageSizes), pageCount: pageSizes.length, pageSizes: [...pageSizes] };
}
