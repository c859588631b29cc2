import type { Paging } from '../types';

/** Turns the paging of page-numbered answers into cursor paging. */
export function transformV2PaginationToV4({
  page,
  totalPages,
}: {
  page: number;
  totalPages: number;
}): Paging {
  return { page, moreDataAvailable: page < totalPages, lastSeen: null };
}
