/** One part of an icon, on a grid of 24 by 24. */
export interface Layer {
  path: string;
  /** Drawn as a line, else as an area in which overlapping parts cut holes. */
  isLine: boolean;
  /** Worn when nobody asks for another. */
  color?: string;
  lineWidth?: number;
}

export type Glyph = readonly Layer[];

export const line = (path: string, color?: string): Layer => ({ path, color, isLine: true });

/** For details that the ordinary line would fill. */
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

/** Crosses out what is missing. */
export const slash = line('M3.5 3.5l17 17');
