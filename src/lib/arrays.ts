/** Concatenates two arrays, keeping only the first occurrence of each element. */
export function union<Element>(first: readonly Element[], second: readonly Element[]): Element[] {
  return [...new Set([...first, ...second])];
}

/** Keeps the first element for each key. */
export function uniqBy<Element>(
  list: readonly Element[],
  key: keyof Element | ((element: Element) => unknown),
): Element[] {
  const seen = new Set<unknown>();
  return list.filter(element => {
    const value = typeof key === 'function' ? key(element) : element[key];
    if (seen.has(value)) return false;
    seen.add(value);
    return true;
  });
}

/** Returns a copy sorted ascending by a property. Incomparable elements keep their order. */
export function sortBy<Element>(
  list: readonly Element[] | null | undefined,
  property: keyof Element,
): Element[] {
  return [...(list ?? [])].sort((one, other) => {
    if (one[property] > other[property]) return 1;
    return other[property] > one[property] ? -1 : 0;
  });
}

export function sumArray(list: readonly number[]): number {
  return list.reduce((sum, value) => sum + value, 0);
}
