/** Hosts of the kit identify its errors by this string. */
const ORIGIN = 'file: @norvworks/uikit/components/Button/utils';
/** From 0 for black to 1 for white. */
const DARK = 0.6;

/** The channels of a hex or rgb() colour; throws for any other format. */
export function getRGBValues(color: string): { r: number; g: number; b: number } {
  if (color.startsWith('rgb(')) {
    const parts = color.replace('rgb(', '').replace(')', '').replaceAll(' ', '').split(',');
    const [r, g, b] = parts.map(part => Number.parseInt(part, 10));
    if (parts.length !== 3 || r === undefined || g === undefined || b === undefined) {
      throw new Error(`>>>>Error: isColorDark ~ ${ORIGIN} ~ Invalid RGB format`);
    }
    return { r, g, b };
  }
  if (color.startsWith('#')) {
    const read = (start: number) => Number.parseInt(color.slice(start, start + 2), 16);
    return { r: read(1), g: read(3), b: read(5) };
  }
  throw new Error(`>>>>Error: getRGBValues ~ ${ORIGIN} ~ Passed in invalid color`);
}

export function isColorDark(color: string): boolean {
  const { r, g, b } = getRGBValues(color);
  return (0.299 * r + 0.587 * g + 0.114 * b) / 255 < DARK;
}
