import type { Paging } from '../types';

/** Converts page-number pagination to cursor pagination. */
export function transformV2PaginationToV4({
  page,
  totalPages,
}: {
  page: number;
  totalPages: number;
}): Paging {
  return { page, moreDataAvailable: page < totalPages, lastSeen: null };
}
