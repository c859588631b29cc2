export const isSameList = (a: unknown[], b: unknown[]): boolean =>
  a.length === b.length && a.every((element, index) => element === b[index]);

/** The last array derived from each source. */
export type Lists = WeakMap<object, unknown[]>;
const lists: Lists = new WeakMap();

/**
 * Returns the array last derived from a source while its elements are unchanged. A different
 * derivation from the same sources needs its own cache, or the two evict each other.
 */
export function stableList<Element>(
  source: object,
  list: Element[],
  memory: Lists = lists,
): Element[] {
  const last = memory.get(source);
  if (last && isSameList(last, list)) return last as Element[];
  memory.set(source, list);
  return list;
}
