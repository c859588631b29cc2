/** The sample client's splash animation as a Lottie document: the logo mark lands on the canvas. */

import { POST, ROPES } from './brand';

type Point = [number, number];

const FRAME_RATE = 30;
const LAST_FRAME = 60;
/** The frame in which the last rope has arrived. */
const IMPACT = 20;
const WHITE = [1, 1, 1, 1];

/** Reads the corners of a path that has only straight, absolute segments. */
function getPolygons(path: string): Point[][] {
  return path
    .split('M')
    .slice(1)
    .map(outline => {
      let [x, y]: Point = [0, 0];
      return [...`L${outline}`.matchAll(/([LH])([\d.]+)(?: ([\d.]+))?/g)].map(
        ([, command, first, second]) => {
          x = Number(first);
          if (command === 'L') y = Number(second);
          return [x, y];
        },
      );
    });
}

const still = (value: unknown) => ({ a: 0, k: value });

/** Animates between the given values, decelerating towards each. */
const animate = (...frames: [frame: number, value: number[]][]) => ({
  a: 1,
  k: frames.map(([frame, value]) => ({
    t: frame,
    s: value,
    i: { x: 0.2, y: 1 },
    o: { x: 0.3, y: 0 },
  })),
});

const polygon = (points: Point[]) => {
  const straight = points.map(() => [0, 0]);
  return { ty: 'sh', ks: still({ c: true, v: points, i: straight, o: straight }) };
};

const group = (...shapes: object[]) => ({
  ty: 'gr',
  it: [
    ...shapes,
    {
      ty: 'tr',
      p: still([0, 0]),
      a: still([0, 0]),
      s: still([100, 100]),
      r: still(0),
      o: still(100),
    },
  ],
});

const layer = (index: number, transform: object, shapes: object[], parent?: number) => ({
  ddd: 0,
  ind: index,
  ...(parent && { parent }),
  ty: 4,
  sr: 1,
  ks: {
    o: still(100),
    r: still(0),
    p: still([0, 0]),
    a: still([0, 0]),
    s: still([100, 100]),
    ...transform,
  },
  ao: 0,
  shapes,
  ip: 0,
  op: LAST_FRAME,
  st: 0,
  bm: 0,
});

const fill = { ty: 'fl', c: still(WHITE), o: still(100), r: 1 };

/** A part of the mark that flies in from `start`, which is relative to its place. */
const part = (index: number, points: Point[], at: number, start: Point) =>
  layer(
    index,
    { p: animate([at, start], [at + 10, [0, 0]]), o: animate([at, [0]], [at + 4, [100]]) },
    [group(polygon(points), fill)],
    1,
  );

/** A ring that spreads from the mark and fades. */
const wave = (index: number, centre: Point, at: number, size: number) =>
  layer(
    index,
    {
      p: still(centre),
      s: animate([at, [30, 30]], [LAST_FRAME, [100, 100]]),
      o: animate([at - 1, [0]], [at, [90]], [LAST_FRAME - 6, [0]]),
    },
    [
      group(
        { ty: 'el', p: still([0, 0]), s: still([size, size]) },
        { ty: 'st', c: still(WHITE), o: still(100), w: still(5), lc: 2, lj: 2 },
      ),
    ],
  );

/** `markSize` is the side of the mark's grid; the document is scaled to cover the window. */
export function createSplashAnimation(width: number, height: number, markSize: number) {
  const centre: Point = [width / 2, height / 2];
  return {
    v: '5.7.0',
    fr: FRAME_RATE,
    ip: 0,
    op: LAST_FRAME,
    w: width,
    h: height,
    nm: 'splash',
    ddd: 0,
    assets: [],
    layers: [
      // Carries the mark, which gives way under the impact.
      layer(
        1,
        {
          p: still(centre),
          a: still([50, 50]),
          s: animate(
            [0, [markSize, markSize]],
            [IMPACT - 2, [markSize, markSize]],
            [IMPACT + 3, [0.92 * markSize, 0.92 * markSize]],
            [IMPACT + 14, [markSize, markSize]],
          ),
        },
        [],
      ),
      ...getPolygons(POST).map(points => part(2, points, 0, [-40, -140])),
      ...getPolygons(ROPES).map((points, index) =>
        part(3 + index, points, 4 + 3 * index, [180, 0]),
      ),
      wave(6, centre, IMPACT, 3 * markSize),
      wave(7, centre, IMPACT + 7, 3 * markSize),
    ],
  };
}
