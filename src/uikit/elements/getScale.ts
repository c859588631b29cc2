/** A page element's text scale factor; 1 for an invalid value. */
export function getScale(size: unknown): number {
  return Number(size) || 1;
}
