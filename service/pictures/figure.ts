/*
 * Builds a fighter as a string of SVG elements: a stance gives the joints, looks give hair, beard,
 * top and build, and tones give the colours. `drawFigure` calls the helpers for limbs, head and
 * muscles, while `drawLock` draws a single arm for a hold. SVG paints in document order, so the
 * order in which the strings are joined decides what covers what. Skin is filled from a gradient
 * that `drawFigure` writes and `drawLock` merely refers to, so a lock needs a figure of the same
 * body colour in the same picture.
 */
import { between, type Contour, curve, limb, type Point, round } from './shapes';
import type { Limb, Stance } from './stances';

export interface Tones {
  /**
   * Also draws the lines of face and muscles. `getSkin` cuts off its first character to make an
   * id, so it should be a colour like "#1a2b3c".
   */
  body: string;
  /** Of the body, where a little light reaches it. */
  shade: string;
  /** Where the light falls. */
  rim: string;
  /**
   * The beard takes this colour too.
   */
  hair: string;
  /**
   * Boots are painted with it as well, and their shafts with `gloveShade`.
   */
  glove: string;
  gloveShade: string;
  /**
   * Also the colour of the belt and of the top, if there is one.
   */
  shorts: string;
  shortsShade: string;
  /**
   * For cuffs, soles, the stripe on the shorts and both edges of the belt.
   */
  trim: string;
}

/** What tells one fighter from another. */
export interface Looks {
  hair: 'none' | 'short' | 'flat' | 'locs' | 'curls' | 'bun' | 'tail' | 'braid';
  hasBeard: boolean;
  hasTop: boolean;
  /** Broader or slighter than most, who have 1. */
  build: number;
}

/**
 * Shared by `drawArm` and `drawLock`, as is `FOREARM`, so a change here alters the arm of a hold
 * too.
 */
const UPPER_ARM: Contour = [
  [-0.24, 12],
  [-0.08, 23],
  [0.25, 25, 24],
  [0.6, 20],
  [0.95, 15],
  [1.12, 8],
];
const FOREARM: Contour = [
  [-0.12, 9],
  [0.04, 16],
  [0.3, 19, 18],
  [0.7, 13],
  [1, 11],
];
const THIGH: Contour = [
  [-0.1, 26],
  [0.1, 36, 34],
  [0.45, 33, 31],
  [0.85, 23, 21],
  [1.06, 15],
];
const SHIN: Contour = [
  [-0.08, 14],
  [0.08, 20],
  [0.32, 20, 24],
  [0.7, 13, 14],
  [1, 11],
];

const BOOT: Contour = [
  [0, 15],
  [0.05, 18],
  [0.6, 15],
  [1.05, 15],
];
const HAND: Contour = [
  [0, 10],
  [0.3, 15],
  [0.75, 16],
  [1, 9],
];

/**
 * Head and neck in one, facing right. Hair, face, beard and ear use the same coordinates, so they
 * fit as long as `drawHead` moves them all in one group.
 */
const HEAD =
  'M28-2C48-3 60 8 60 25C60 30 58 33 59 36L66 49C67 52 65 53 61 53L62 58L60 61L61 66C58 68 60 72 59 76C57 83 49 85 41 82L36 80C37 94 41 102 50 108Q24 122-16 106C0 100 5 88 5 70C-5 57-6 40-3 25C2 8 12-2 28-2Z';
const EAR = 'M20 43C22 36 32 36 32 45C32 52 28 59 24 59C20 58 19 48 20 43Z';
/** Brow, eye and mouth. */
const FACE = 'M44 33Q51 29 58 33M48 40Q53 37 57 40M55 61H59';
const BEARD =
  'M25 52C27 62 33 66 42 66C46 62 52 57 61 56L58 61L61 66C58 68 60 72 59 78C57 89 46 90 38 85C30 80 24 72 25 52Z';
const CAP =
  'M28-6C50-7 61 5 60 18C52 15 42 17 36 25L33 38L26 42L24 60C18 64 12 68 7 74C-6 62-10 42-6 24C-1 6 10-5 28-6Z';
const LONG_CAP =
  'M28-7C50-8 62 4 60 20C50 14 40 18 34 28C30 38 18 40 8 46C-2 48-9 40-7 24C-2 6 10-6 28-7Z';
const FLAT =
  'M60 18C52 15 42 17 36 25L33 38L26 42L24 60C18 64 12 68 7 74C-6 62-10 42-6 24L-5 0Q-4-10 5-11L53-10Q62-9 61-2Z';
const LOCS =
  'M-2 20C-20 30-22 60-26 92C-26 100-16 100-15 92C-17 104-14 112-8 110C-3 108-4 98-3 90C-2 102 2 108 8 104C14 100 8 84 12 66L26 42Z';
/**
 * Centres of circles with radius 12, turned into path data. [51, 6] starts at 39, 6 and goes round
 * in two half arcs, because a single arc can't end where it began. Each circle starts with an
 * absolute M, so the string can simply be added to `CAP`.
 */
const CURLS = [
  [51, 6],
  [40, -5],
  [25, -9],
  [9, -4],
  [-3, 8],
  [-8, 24],
  [-7, 41],
  [-1, 56],
]
  .map(([x = 0, y = 0]) => `M${x - 12} ${y}a12 12 0 1 1 24 0a12 12 0 1 1-24 0Z`)
  .join('');

/** What falls behind the neck, and what lies on the head. */
const hairs: Record<Looks['hair'], { back?: string; cap?: string }> = {
  none: {},
  short: { cap: CAP },
  flat: { cap: FLAT },
  locs: { back: LOCS, cap: LONG_CAP },
  curls: { cap: CAP + CURLS },
  bun: { back: 'M-22 4a16 16 0 1 1 32 0a16 16 0 1 1-32 0Z', cap: LONG_CAP },
  tail: {
    back: 'M4 22C-18 8-40 22-42 50C-44 84-58 96-50 124C-30 116-20 92-20 68C-20 52-10 44 6 42Z',
    cap: LONG_CAP,
  },
  braid: {
    back: 'M0 40C-16 44-18 58-12 66C-22 72-22 84-14 90C-24 96-22 108-14 112C-22 120-18 132-10 142C0 132 2 122-2 114C6 106 4 96-2 92C6 84 6 74 0 68C8 60 8 50 6 40Z',
    cap: LONG_CAP,
  },
};

/**
 * Glove parts have the wrist at 0, 0 and the fist towards positive x; `drawGlove` turns them to
 * follow the forearm.
 */
const CUFF = 'M-17-13L4-15L4 15L-17 13C-19 5-19-5-17-13Z';
const MITT = 'M2-16C10-22 24-26 36-24C50-20 57-10 56 2C55 15 46 23 32 23C19 23 8 20 2 16Z';
const MITT_SHADE = 'M2 16C8 20 19 23 32 23C46 23 55 15 56 2C50 13 39 14 26 12C15 10 6 9 2 10Z';
/**
 * `drawGlove` repeats the first curve of this path as a stroke, to part the thumb from the mitt.
 * Change both together.
 */
const THUMB = 'M6 8C14 3 28 5 37 12C41 17 38 24 31 24C21 25 10 22 4 17Z';

/**
 * The id depends on the body colour alone: "#1a2b3c" gives "skin1a2b3c". Figures with the same
 * body colour in one picture therefore share an id and should have the same `shade`.
 */
const getSkin = ({ body }: Tones) => `skin${body.slice(1)}`;

/** A shape, and its darker side on which no light falls. */
const lit = (path: string, fill: string, rim: string, depth = 4): string =>
  `<path d="${path}" fill="${rim}"/><path d="${path}" fill="${fill}" transform="translate(${-depth} ${round(depth * 0.45)})"/>`;
/**
 * Without a depth, `lit` falls back to 4: the fill moves 4 to the left and 1.8 down over the rim
 * colour, which leaves a bright sliver on the right and upper edges.
 */
const drawSkin = (path: string, tones: Tones, depth?: number) =>
  lit(path, `url(#${getSkin(tones)})`, tones.rim, depth);

function drawGlove({ end, joint }: Limb, tones: Tones): string {
  // The direction of the forearm in degrees; as y grows downwards, an end that lies 10 right of
  // and 10 below the joint gives 45. The flip in the group below puts the thumb on the upper side
  // of an arm that points right.
  const angle = (Math.atan2(end[1] - joint[1], end[0] - joint[0]) * 180) / Math.PI;
  return [
    `<g transform="translate(${end.map(round).join(' ')}) rotate(${round(angle)}) scale(1 -1)">`,
    `<path d="${CUFF}" fill="${tones.trim}"/><path d="${MITT}" fill="${tones.glove}"/>`,
    `<path d="${MITT_SHADE}" fill="${tones.gloveShade}"/><path d="${THUMB}" fill="${tones.glove}"/>`,
    `<path d="M6 8C14 3 28 5 37 12" fill="none" stroke="${tones.gloveShade}" stroke-width="2.5"/></g>`,
  ].join('');
}

/**
 * Starts a little before the wrist, at 0.94 of the forearm, so that no gap shows, and reaches past
 * it to 1.32. The build isn't passed on to the hand.
 */
const drawHand = ({ end, joint }: Limb, tones: Tones): string =>
  drawSkin(limb(between(joint, end, 0.94), between(joint, end, 1.32), HAND), tones, 3);

const drawArm = (arm: Limb, tones: Tones, { build }: Looks, isBare = false): string =>
  [
    drawSkin(
      limb(arm.root, arm.joint, UPPER_ARM, build) + limb(arm.joint, arm.end, FOREARM, build),
      tones,
    ),
    isBare ? drawHand(arm, tones) : drawGlove(arm, tones),
  ].join('');

/** One leg of the shorts, with its stripe. */
function drawShorts({ joint, root }: Limb, { shorts, shortsShade, trim }: Tones): string {
  const length = Math.hypot(joint[0] - root[0], joint[1] - root[1]);
  // The shorts are drawn hanging straight down, which `atan2` calls 90 degrees, hence the 90 taken
  // off. A thigh that points down isn't turned at all.
  const angle = (Math.atan2(joint[1] - root[1], joint[0] - root[0]) * 180) / Math.PI - 90;
  // Covers about two thirds of the thigh whatever its length: a knee 100 away gives a hem at 66,
  // with its curve pulled down to 76.
  const hem = round(length * 0.66);
  return [
    `<g transform="translate(${root.map(round).join(' ')}) rotate(${round(angle)})">`,
    `<path d="M-38-24L36-24L47 ${hem}Q0 ${hem + 10}-47 ${hem}Z" fill="${shorts}"/>`,
    `<path d="M-38-24L-6-24Q-24 30-16 ${hem + 5}Q-34 ${hem + 4}-47 ${hem}Z" fill="${shortsShade}"/>`,
    `<path d="M-7-24H0L-1 ${hem + 5}H-11Z" fill="${trim}"/></g>`,
  ].join('');
}

/** An arm round somebody else's neck, with the shoulder at 0, 0. */
export const drawLock = (tones: Tones, { build }: Looks): string =>
  drawSkin(
    limb([0, 0], [96, 14], UPPER_ARM, build) + limb([96, 14], [50, -30], FOREARM, build),
    tones,
  );

function drawBoot({ end, joint }: Limb, { glove, gloveShade, trim }: Tones): string {
  // The foot is moved but not turned, so it stays level with its toes to the right, however the
  // shin leans.
  const [x, y] = end.map(round);
  return [
    `<path d="${limb(between(joint, end, 0.6), end, BOOT)}" fill="${gloveShade}"/>`,
    `<g transform="translate(${x} ${y})"><path d="M-15-18Q2-24 14-18Q20-6 42-4Q54-2 53 10H-18Q-20-8-15-18Z" fill="${glove}"/>`,
    `<path d="M-18 5H53V12H-18Z" fill="${trim}"/></g>`,
  ].join('');
}

function drawLeg(leg: Limb, tones: Tones, { build }: Looks): string {
  const thigh = limb(leg.root, leg.joint, THIGH, build);
  const shin = limb(leg.joint, leg.end, SHIN, build);
  // Thigh and shin go into one path, so that both rims lie below both fills and no bright edge
  // crosses the knee. The shorts come last to hide the top of the thigh.
  return drawSkin(thigh + shin, tones) + drawBoot(leg, tones) + drawShorts(leg, tones);
}

function drawHead({ neck: [x, y], nod }: Stance, looks: Looks, tones: Tones): string {
  // Both are undefined for 'none'. The filter at the end drops such parts, and also the `false` of
  // a missing beard, which `join` would otherwise write out as text.
  const { back, cap } = hairs[looks.hair];
  return [
    `<g transform="translate(${round(x - 24)} ${round(y - 104)}) rotate(${round(nod)} 20 92)">`,
    back && lit(back, tones.hair, tones.rim, 3),
    // Below the face, so that the light lies on the hair's outer edge alone.
    cap && `<path d="${cap}" fill="${tones.rim}"/>`,
    drawSkin(HEAD, tones, 3.6),
    `<path d="${FACE}" fill="none" stroke="${tones.body}" stroke-width="3.5"/>`,
    looks.hasBeard && `<path d="${BEARD}" fill="${tones.hair}"/>`,
    cap && `<path d="${cap}" fill="${tones.hair}" transform="translate(-3 1.4)"/>`,
    `<path d="${EAR}" fill="${tones.shade}"/></g>`,
  ]
    .filter(Boolean)
    .join('');
}

/** What the light shows of chest and belly. */
function drawMuscles(along: (share: number, side: number) => Point, { body }: Tones): string {
  // Takes three points: start, control and end of a curve, which bends towards the second without
  // touching it. With the neck at 100, 100, the hips at 100, 200 and a build of 1, the first line
  // below becomes "M108 130Q120 144 146 136".
  const line = (...points: Point[]) => {
    const [start = '', ...rest] = points.map(point => point.map(round).join(' '));
    return `M${start}Q${rest.join(' ')}`;
  };
  const lines = [
    line(along(0.3, 8), along(0.44, 20), along(0.36, 46)),
    line(along(0.3, 8), along(0.46, -14), along(0.36, -40)),
    line(along(0.3, 8), along(0.6, 14), along(0.88, 8)),
    line(along(0.55, 12), along(0.58, 24), along(0.55, 36)),
    line(along(0.7, 12), along(0.73, 22), along(0.7, 34)),
  ];
  return `<path d="${lines.join('')}" fill="none" stroke="${body}" stroke-width="3.5" stroke-linecap="round"/>`;
}

/** Somebody who faces right; see `Stance` for the place and size. */
export function drawFigure(stance: Stance, looks: Looks, tones: Tones): string {
  const { hips, lead, neck, rear } = stance;
  // A point on the trunk: `share` runs from neck (0) to hips (1), and `side` goes sideways, to the
  // right if positive. The build widens `side` alone, and it stays level even when the trunk
  // leans.
  const along = (share: number, side: number): Point => {
    const [x, y] = between(neck, hips, share);
    return [x + side * looks.build, y];
  };
  // Offsets from a joint, which the build doesn't scale.
  const near = ([x, y]: Point, right: number, down: number): Point => [x + right, y + down];
  // The points go round the trunk in order, down the rear side and up the lead side; swapping any
  // would make the outline cross itself.
  const torso = curve([
    near(neck, -20, -14),
    near(rear.root, -14, -18),
    near(rear.root, -20, 12),
    ...[along(0.42, -57), along(0.7, -43), along(0.95, -41), along(1.06, -39)],
    ...[along(1.06, 37), along(0.95, 37), along(0.72, 40), along(0.45, 52)],
    near(lead.root, 10, 22),
    near(lead.root, 8, -12),
    near(neck, 18, -12),
  ]);
  // The first piece ends with the control point of a curve and the second begins with its end, so
  // the space put in by `join` is needed to keep the numbers apart.
  const top = [
    `M${near(rear.root, 16, -14).map(round).join(' ')}Q${along(0.32, 6).map(round).join(' ')}`,
    `${near(lead.root, -10, -10).map(round).join(' ')}L${near(lead.root, -2, 0).map(round).join(' ')}`,
    `L${along(0.3, 46).map(round).join(' ')}L${along(0.56, 40).map(round).join(' ')}`,
    `L${along(0.56, -50).map(round).join(' ')}L${near(rear.root, -12, 6).map(round).join(' ')}Z`,
  ].join(' ');
  const belt = [along(0.9, -44), along(0.91, 40), along(1.04, 41), along(1.03, -45)];
  // Corners of the belt: a and b are the upper edge, c and d the lower one, drawn back from right
  // to left. `dip` and `middle` lie lower than the corners, so both edges sag.
  const [a, b, c, d] = belt.map(point => point.map(round).join(' '));
  const middle = along(1.08, 0).map(round).join(' ');
  const dip = along(0.96, 0).map(round).join(' ');
  // From back to front: legs, lead arm, trunk, head, belt and rear arm. The belt has to follow
  // legs and trunk, as it hides where they meet. Its outline moves from b to c without a line, so
  // the trim leaves out the short sides.
  return [
    `<linearGradient id="${getSkin(tones)}"><stop offset=".3" stop-color="${tones.body}"/><stop offset="1" stop-color="${tones.shade}"/></linearGradient>`,
    drawLeg(stance.leadLeg, tones, looks),
    drawLeg(stance.rearLeg, tones, looks),
    drawArm(lead, tones, looks, stance.isBare),
    drawSkin(torso, tones, 5),
    drawMuscles(along, tones),
    looks.hasTop ? `<path d="${top}" fill="${tones.shorts}"/>` : '',
    drawHead(stance, looks, tones),
    `<path d="M${a}Q${dip} ${b}L${c}Q${middle} ${d}Z" fill="${tones.shorts}"/>`,
    `<path d="M${a}Q${dip} ${b}M${c}Q${middle} ${d}" fill="none" stroke="${tones.trim}" stroke-width="5"/>`,
    drawArm(rear, tones, looks, stance.isBare),
  ].join('');
}
