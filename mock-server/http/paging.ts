import type { Context } from 'hono';

export interface Page<Item> {
  items: Item[];
  paging: { lastSeen: string | null; moreDataAvailable: boolean };
}

/** Reads a positive integer query parameter, or returns the fallback. */
export function readNumber(context: Context, name: string, fallback: number): number {
  const value = Number.parseInt(context.req.query(name) ?? '', 10);
  return value > 0 ? value : fallback;
}

/** Returns the page after the cursor, or the first page without one. */
export function takePage<Item>(
  items: readonly Item[],
  getKey: (item: Item) => string,
  size: number,
  lastSeen?: string,
): Page<Item> {
  const start = lastSeen ? items.findIndex(item => getKey(item) === lastSeen) + 1 : 0;
  // The cursor's item no longer exists, so nothing follows it.
  if (lastSeen && start === 0) {
    return { items: [], paging: { lastSeen: null, moreDataAvailable: false } };
  }
  const page = items.slice(start, start + size);
  const last = page.at(-1);
  const moreDataAvailable = start + size < items.length;
  return {
    items: page,
    paging: { lastSeen: moreDataAvailable && last ? getKey(last) : null, moreDataAvailable },
  };
}

/** Cursor pagination from the query parameters. */
export function takeQueriedPage<Item>(
  context: Context,
  items: readonly Item[],
  getKey: (item: Item) => string,
  { sizeName = 'rpp', fallback = 5 } = {},
): Page<Item> {
  const lastSeen = context.req.query('lastSeen');
  // Athlete lists use 0 as the initial cursor.
  const cursor = lastSeen && lastSeen !== '0' ? lastSeen : undefined;
  return takePage(items, getKey, readNumber(context, sizeName, fallback), cursor);
}

/** Page-number pagination, used by the older endpoints. */
export function takeNumberedPage<Item>(
  context: Context,
  items: readonly Item[],
  { sizeName = 'rpp', fallback = 12 } = {},
) {
  const size = readNumber(context, sizeName, fallback);
  const page = readNumber(context, 'p', 1);
  return {
    items: items.slice((page - 1) * size, page * size),
    page,
    totalPages: Math.max(1, Math.ceil(items.length / size)),
    totalResults: items.length,
  };
}
