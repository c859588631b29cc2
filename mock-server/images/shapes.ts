/**
 * Builds the outlines of figures as SVG path data. limb walks down one side of a line and back up
 * the other, at widths taken from a contour, and hands the points to curve, which joins them into
 * one closed smooth path. Points are read-only, so the helpers return new ones.
 */
export type Point = readonly [x: number, y: number];

export const round = (value: number) => Math.round(value * 10) / 10;

/** Formats a point for an SVG path. */
export const write = (point: Point): string => point.map(value => round(value)).join(' ');

export const between = ([x1, y1]: Point, [x2, y2]: Point, share: number): Point => [
  x1 + (x2 - x1) * share,
  y1 + (y2 - y1) * share,
];

export const move = ([x, y]: Point, right: number, down: number): Point => [x + right, y + down];

/** A smooth closed curve through the points. */
export function curve(points: readonly Point[], tension = 0.17): string {
  const count = points.length;
  // Wraps round both ends, so the first and last points get neighbours and the seam is as smooth
  // as the rest.
  const at = (index: number): Point => points[(index + count) % count] ?? [0, 0];
  const steps = points.map((point, index) => {
    const [before, next, after] = [at(index - 1), at(index + 1), at(index + 2)];
    const handles = [0, 1].flatMap(axis => [
      (point[axis] ?? 0) + ((next[axis] ?? 0) - (before[axis] ?? 0)) * tension,
      (next[axis] ?? 0) - ((after[axis] ?? 0) - (point[axis] ?? 0)) * tension,
    ]);
    // The handles come out axis by axis, both x values before both y values, while the path needs
    // them in pairs.
    const [x1 = 0, x2 = 0, y1 = 0, y2 = 0] = handles;
    return `C${[x1, y1, x2, y2, ...next].map(round).join(' ')}`;
  });
  return `M${write(at(0))}${steps.join('')}Z`;
}

/** A limb's width on each side, at fractions of its length. */
export type Contour = readonly (readonly [share: number, left: number, right?: number])[];

/** The outline path of a limb. */
export function limb(start: Point, end: Point, contour: Contour, width = 1): string {
  // A limb without length would divide by zero; with 1 its direction is zero and its points
  // coincide.
  const length = Math.hypot(end[0] - start[0], end[1] - start[1]) || 1;
  const [ux, uy] = [(end[0] - start[0]) / length, (end[1] - start[1]) / length];
  const at = (share: number, side: number): Point => {
    const [x, y] = between(start, end, share);
    // Steps sideways at a right angle to the limb. For one pointing right, a positive side lies
    // below it, as y grows downwards.
    return [x - uy * side * width, y + ux * side * width];
  };
  // The second side is reversed so that the outline runs round the limb instead of crossing it.
  return curve([
    ...contour.map(([share, left, right = left]) => at(share, right)),
    ...contour.map(([share, left]) => at(share, -left)).reverse(),
  ]);
}
