/** One layer of an icon, on a 24x24 grid. */
export interface Layer {
  path: string;
  /** Stroked if true; otherwise filled with the even-odd rule. */
  isLine: boolean;
  /** Default colour, used unless the caller sets one. */
  color?: string;
  lineWidth?: number;
}

export type Glyph = readonly Layer[];

export const line = (path: string, color?: string): Layer => ({ path, color, isLine: true });

/** For details too small for the default stroke width. */
export const fineLine = (path: string): Layer => ({ path, isLine: true, lineWidth: 1.5 });

export const solid = (path: string, color?: string): Layer => ({ path, color, isLine: false });

export const circle = (x: number, y: number, radius: number): string =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`;

export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  corner: number,
): string => {
  const arc = `a${corner} ${corner} 0 0 1 `;
  const [across, down] = [width - 2 * corner, height - 2 * corner];
  return `M${x + corner} ${y}h${across}${arc}${corner} ${corner}v${down}${arc}${-corner} ${corner}h${-across}${arc}${-corner} ${-corner}v${-down}${arc}${corner} ${-corner}z`;
};

/** The strike-through of "off" icons. */
export const slash = line('M3.5 3.5l17 17');
