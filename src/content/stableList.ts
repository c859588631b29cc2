export const isSameList = (a: unknown[], b: unknown[]): boolean =>
  a.length === b.length && a.every((element, index) => element === b[index]);

/** The list last made from each source. */
export type Lists = WeakMap<object, unknown[]>;
const lists: Lists = new WeakMap();

/**
 * Gives back the list last made from a source for as long as its elements are the same. Who makes
 * another kind of list from the same sources needs a memory apart, or the two displace each other.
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
