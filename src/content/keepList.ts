export const isSameList = (a: unknown[], b: unknown[]): boolean =>
  a.length === b.length && a.every((element, index) => element === b[index]);

const lastLists = new WeakMap<object, unknown[]>();

/** Gives back the list last made from a source for as long as its elements are the same. */
export function keepList<Element>(source: object, list: Element[]): Element[] {
  const last = lastLists.get(source);
  if (last && isSameList(last, list)) return last as Element[];
  lastLists.set(source, list);
  return list;
}
