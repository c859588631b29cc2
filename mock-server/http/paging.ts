import type { Context } from 'hono';

export interface Page<Item> {
  items: Item[];
  paging: { lastSeen: string | null; moreDataAvailable: boolean };
}

/** A number of the query, or the fallback where it holds none. */
export function readNumber(context: Context, name: string, fallback: number): number {
  const value = Number.parseInt(context.req.query(name) ?? '', 10);
  return value > 0 ? value : fallback;
}

/** The items after the one that the cursor names; the whole list starts without a cursor. */
export function takePage<Item>(
  items: readonly Item[],
  getKey: (item: Item) => string,
  size: number,
  lastSeen?: string,
): Page<Item> {
  const start = lastSeen ? items.findIndex(item => getKey(item) === lastSeen) + 1 : 0;
  // What the cursor named has gone: there is nothing after it.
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

/** The page that the query asks for by its cursor. */
export function takeQueriedPage<Item>(
  context: Context,
  items: readonly Item[],
  getKey: (item: Item) => string,
  { sizeName = 'rpp', fallback = 5 } = {},
): Page<Item> {
  const lastSeen = context.req.query('lastSeen');
  // An athlete list begins at the cursor 0.
  const cursor = lastSeen && lastSeen !== '0' ? lastSeen : undefined;
  return takePage(items, getKey, readNumber(context, sizeName, fallback), cursor);
}

/** The page that the query asks for by its number, in the way of the older endpoints. */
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
