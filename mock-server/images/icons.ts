/*
 * Supplies tab icons as PNG data. Names in `tabIcons` are decoded from data URLs; the others are
 * drawn here from shapes, which are functions that tell whether a point is painted. `draw` samples
 * a stack of such layers for each pixel and passes the coverage to `writePng`. Drawn icons are
 * kept in a map, so each is rendered once.
 */
import { tabIcons } from '#/realm/tabIcons';
import { writePng } from './writePng';

type Point = readonly [x: number, y: number];
/** Whether a point is inside the shape. */
type Shape = (x: number, y: number) => boolean;
/** Shapes from back to front; `cut` erases the layers below it. */
type Layer = Shape | { cut: Shape };

const SIZE = 72;
/**
 * Samples per axis, so an edge pixel is tested at 16 points.
 */
const SAMPLES = 4;
const MIDDLE = SIZE / 2;
const LINE = 5.4;

const getDistance = (x: number, y: number, [x1, y1]: Point, [x2, y2]: Point): number => {
  const [dx, dy] = [x2 - x1, y2 - y1];
  // The position of the nearest point as a share of the segment, clamped below to stay between its
  // ends. From 0, 0 to 10, 0, the point 13, 4 has share 1.3, is measured from the end, and is 5
  // away. The fallback of 1 avoids dividing by zero when both ends coincide.
  const share = ((x - x1) * dx + (y - y1) * dy) / (dx * dx + dy * dy || 1);
  const near = Math.min(1, Math.max(0, share));
  return Math.hypot(x - x1 - near * dx, y - y1 - near * dy);
};

const isNear = (x: number, y: number, points: readonly Point[], distance: number): boolean =>
  points.some((point, index) => {
    // The last point has no successor, so a list with a single point paints nothing.
    const next = points[index + 1];
    return next ? getDistance(x, y, point, next) <= distance : false;
  });

/** A polyline with round caps. */
const line =
  (points: readonly Point[], width = LINE): Shape =>
  (x, y) =>
    isNear(x, y, points, width / 2);

const disc =
  (centreX: number, centreY: number, radius: number): Shape =>
  (x, y) =>
    Math.hypot(x - centreX, y - centreY) <= radius;

/** The arcs of a circle within `spread` degrees of its left and right. */
const waves =
  (radius: number, spread: number): Shape =>
  (x, y) => {
    // Absolute distances fold the four quadrants into one, so a single arc test serves both sides.
    // Limiting the angle to the spread makes the arc's end the nearest point for anything beyond
    // it, which rounds the ends.
    const [dx, dy] = [Math.abs(x - MIDDLE), Math.abs(y - MIDDLE)];
    const angle = Math.min(Math.atan2(dy, dx), (spread * Math.PI) / 180);
    const [endX, endY] = [Math.cos(angle) * radius, Math.sin(angle) * radius];
    return Math.hypot(dx - endX, dy - endY) <= LINE / 2;
  };

interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
  /** Corner radius. */
  radius: number;
}

/**
 * The signed distance to the box's rounded edge: negative inside, zero on the edge, positive
 * outside. The centre of `screen` gives -16, half its height.
 */
const getDistanceToBox = (x: number, y: number, { height, left, radius, top, width }: Box) => {
  const dx = Math.abs(x - left - width / 2) - width / 2 + radius;
  const dy = Math.abs(y - top - height / 2) - height / 2 + radius;
  return Math.hypot(Math.max(dx, 0), Math.max(dy, 0)) + Math.min(Math.max(dx, dy), 0) - radius;
};

const frame =
  (box: Box): Shape =>
  (x, y) =>
    Math.abs(getDistanceToBox(x, y, box)) <= LINE / 2;

/**
 * Extends half a line beyond the box, so that a filled icon has the same outer edge as its
 * `frame`.
 */
const block =
  (box: Box): Shape =>
  (x, y) =>
    getDistanceToBox(x, y, box) <= LINE / 2;

/** A filled polygon, including its outline. */
const area = (points: readonly Point[]): Shape => {
  const [first] = points;
  // The first point is repeated so that the outline includes the closing edge.
  const edge = line(first ? [...points, first] : points);
  return (x, y) => {
    let isInside = false;
    for (const [index, [x1, y1]] of points.entries()) {
      // Index -1 wraps to the last point, which closes the polygon.
      const [x2, y2] = points.at(index - 1) ?? [0, 0];
      // Each edge crossed to the right of the point toggles the result, so an odd number of
      // crossings means inside. The first comparison also skips horizontal edges, which would
      // divide by zero.
      if (y1 > y !== y2 > y && x < ((x2 - x1) * (y - y1)) / (y2 - y1) + x1) isInside = !isInside;
    }
    return isInside || edge(x, y);
  };
};

const close = (points: readonly Point[]): readonly Point[] => [...points, points[0] ?? [0, 0]];

const house: readonly Point[] = [
  [13, 33],
  [36, 13],
  [59, 33],
  [59, 59],
  [13, 59],
];
const door: readonly Point[] = [
  [29, 59],
  [29, 43],
  [43, 43],
  [43, 59],
];
const screen: Box = { left: 11, top: 27, width: 50, height: 32, radius: 7 };
const catalog = [
  line([
    [19, 18],
    [53, 18],
  ]),
  line([
    [27, 9.5],
    [45, 9.5],
  ]),
];
/**
 * Above y 36 this is a half circle with radius 24. Below that the vertical part is zero, so the
 * band continues as straight sides at x 12 and 60 down to y 42.
 */
const headband: Shape = (x, y) =>
  y <= 42 && Math.abs(Math.hypot(x - MIDDLE, Math.min(0, y - 36)) - 24) <= LINE / 2;
const cups: Box[] = [12, 51].map(left => ({ left, top: 40, width: 9, height: 18, radius: 3 }));
const handle = line([
  [47, 47],
  [60, 60],
]);
const signal = [waves(17, 48), waves(28, 48)];
const play = area([
  [32, 37],
  [32, 49],
  [42, 43],
]);

/**
 * Order matters because a cut erases what comes before it: `live` becomes a ring by cutting a
 * small disc out of a larger one.
 */
const drawings: Record<string, { outline: Layer[]; filled: Layer[] }> = {
  home: {
    outline: [line(close(house)), line(door)],
    filled: [area(house), { cut: area(door) }],
  },
  live: {
    outline: [...signal, disc(36, 36, 7.5), { cut: disc(36, 36, 2.6) }],
    filled: [...signal, disc(36, 36, 9)],
  },
  series: {
    outline: [...catalog, frame(screen), play],
    filled: [...catalog, block(screen), { cut: play }],
  },
  search: {
    outline: [disc(32, 32, 21), { cut: disc(32, 32, 21 - LINE) }, handle],
    filled: [disc(32, 32, 22), { cut: disc(32, 32, 14) }, handle],
  },
  listen: {
    outline: [headband, ...cups.map(frame)],
    filled: [headband, ...cups.map(block)],
  },
};

function isPainted(layers: readonly Layer[], x: number, y: number): boolean {
  let isWhite = false;
  for (const layer of layers) {
    // A later shape can paint again over a cut. A point that is already painted skips further
    // shape tests until a cut clears it.
    if (typeof layer === 'function') isWhite ||= layer(x, y);
    else if (layer.cut(x, y)) isWhite = false;
  }
  return isWhite;
}

const corners: readonly Point[] = [
  [0, 0],
  [1, 0],
  [0, 1],
  [1, 1],
];

function draw(layers: readonly Layer[]): Buffer {
  return writePng(SIZE, (x, y) => {
    // Four equal corners settle the pixel as 0 or 1 without sampling. A detail that fits between
    // the corners would be missed, so shapes should be wider than a pixel.
    const painted = corners.filter(([dx, dy]) => isPainted(layers, x + dx, y + dy)).length;
    // Only pixels on an edge need supersampling.
    if (painted === 0 || painted === corners.length) return painted / corners.length;
    let hits = 0;
    for (let index = 0; index < SAMPLES ** 2; index += 1) {
      // Index 6 is column 2, row 1, sampled at 0.625, 0.375 within the pixel. Six hits out of 16
      // give a coverage of 0.375.
      const [column, row] = [index % SAMPLES, Math.floor(index / SAMPLES)];
      if (isPainted(layers, x + (column + 0.5) / SAMPLES, y + (row + 0.5) / SAMPLES)) hits += 1;
    }
    return hits / SAMPLES ** 2;
  });
}

const fromDataUrl = (url: string) => Buffer.from(url.slice(url.indexOf(',') + 1), 'base64');

export type IconName = keyof typeof tabIcons | 'home' | 'live' | 'series' | 'listen' | 'search';

/**
 * Keyed by the whole file name, since the outlined and filled versions differ. Callers receive the
 * stored buffer itself, so they must not modify it.
 */
const drawn = new Map<string, Buffer>();

/** Returns an icon as a PNG: outlined, or filled for "-active"; undefined for an unknown name. */
export function getIcon(file: string): Buffer | undefined {
  // "live-active" yields the name "live" and the filled state. A file name with an extension
  // doesn't match at all and leaves the name empty.
  const [, name = '', isActive] = /^(\w+)(-active)?$/.exec(file) ?? [];
  const state = isActive ? 'filled' : 'outline';
  // Checked before `drawings`, so a name found in both uses the data URL.
  if (Object.hasOwn(tabIcons, name)) {
    return fromDataUrl(tabIcons[name as keyof typeof tabIcons][state]);
  }
  const layers = Object.hasOwn(drawings, name) ? drawings[name]?.[state] : undefined;
  if (!layers) return undefined;
  const icon = drawn.get(file) ?? draw(layers);
  drawn.set(file, icon);
  return icon;
}
