/** The factor by which a page scales an element's text; whatever is no factor leaves it as it is. */
export function getScale(size: unknown): number {
  return Number(size) || 1;
}
