type Point = readonly [x: number, y: number];

export interface Tones {
  body: string;
  /** Where the light falls. */
  rim: string;
  hair: string;
  glove: string;
  shorts: string;
}

/** What tells one fighter from another. */
export interface Looks {
  hair: 'none' | 'short' | 'bun' | 'crest' | 'curls' | 'tail';
  hasBeard: boolean;
}

export type Pose = 'guard' | 'jab' | 'cross' | 'hook' | 'raised' | 'stare' | 'hurt' | 'arms';

interface Arm {
  shoulder: Point;
  elbow: Point;
  hand: Point;
}

interface Stance {
  /** Of the neck's foot, and degrees of the lean. */
  head: [x: number, y: number, lean: number];
  rear?: Arm;
  lead?: Arm;
}

const HEAD =
  'M31 0C49 0 58 10 58 24L57 33L63 46Q63 49 58 49L59 54L57 57L58 61L55 65L56 71C55 79 47 82 39 79L42 112L-4 112L8 66C-2 55-3 36 2 22C6 8 16 0 31 0Z';
const CAP =
  'M31-3C51-3 61 9 59 22C49 17 38 20 33 30L30 44L24 45L22 58L8 66C-4 55-6 36 0 20C5 5 16-3 31-3Z';
const BEARD = 'M24 50L30 56L44 58L58 55L58 72C58 84 46 88 36 82L27 70Z';
const TORSO =
  'M6 128C18 104 40 96 66 96C98 94 124 102 134 124C142 146 134 186 122 220L124 262L32 262L36 220C16 190-2 156 6 128Z';
const SHORTS = 'M30 246L126 246L140 420L20 420Z';
const WAISTBAND = 'M30 244L126 244L127 262L29 262Z';

const stances: Record<Pose, Stance> = {
  guard: {
    head: [62, 8, 6],
    rear: { shoulder: [30, 132], elbow: [74, 200], hand: [126, 92] },
    lead: { shoulder: [118, 128], elbow: [158, 190], hand: [190, 86] },
  },
  jab: {
    head: [66, 8, 8],
    rear: { shoulder: [30, 132], elbow: [70, 204], hand: [118, 98] },
    lead: { shoulder: [120, 126], elbow: [190, 118], hand: [270, 92] },
  },
  cross: {
    head: [74, 12, 14],
    rear: { shoulder: [44, 126], elbow: [150, 112], hand: [252, 78] },
    lead: { shoulder: [118, 134], elbow: [140, 210], hand: [128, 120] },
  },
  hook: {
    head: [64, 10, 4],
    rear: { shoulder: [30, 132], elbow: [56, 208], hand: [112, 120] },
    lead: { shoulder: [122, 126], elbow: [196, 92], hand: [226, 30] },
  },
  raised: {
    head: [54, 6, -8],
    rear: { shoulder: [16, 130], elbow: [-34, 60], hand: [-8, -34] },
    lead: { shoulder: [126, 126], elbow: [176, 58], hand: [150, -40] },
  },
  stare: { head: [62, 6, 2] },
  hurt: {
    head: [34, 14, -28],
    rear: { shoulder: [20, 134], elbow: [-28, 196], hand: [-74, 156] },
    lead: { shoulder: [116, 130], elbow: [150, 190], hand: [196, 168] },
  },
  arms: {
    head: [58, 6, 0],
    rear: { shoulder: [10, 138], elbow: [24, 214], hand: [112, 196] },
    lead: { shoulder: [130, 134], elbow: [134, 216], hand: [40, 204] },
  },
};

const round = (value: number) => Math.round(value * 10) / 10;

/** A limb: two circles of their own size and what lies between them. */
function limb([x1, y1]: Point, [x2, y2]: Point, r1: number, r2: number): string {
  const length = Math.hypot(x2 - x1, y2 - y1) || 1;
  const [ux, uy] = [(x2 - x1) / length, (y2 - y1) / length];
  const at = (x: number, y: number, r: number, side: number) =>
    `${round(x - uy * r * side)} ${round(y + ux * r * side)}`;
  return `M${at(x1, y1, r1, 1)}A${r1} ${r1} 0 1 1 ${at(x1, y1, r1, -1)}L${at(x2, y2, r2, -1)}A${r2} ${r2} 0 1 1 ${at(x2, y2, r2, 1)}Z`;
}

const between = ([x1, y1]: Point, [x2, y2]: Point, share: number): Point => [
  x1 + (x2 - x1) * share,
  y1 + (y2 - y1) * share,
];

/** A shape and its own shadow on the side that the light doesn't reach. */
function lit(path: string, { body, rim }: Tones, depth = 5): string {
  return `<path d="${path}" fill="${rim}"/><path d="${path}" fill="${body}" transform="translate(${-depth} ${round(depth * 0.6)})"/>`;
}

function drawArm({ elbow, hand, shoulder }: Arm, tones: Tones): string {
  const fist = between(elbow, hand, 1.12);
  return [
    lit(limb(shoulder, elbow, 25, 18), tones),
    lit(limb(elbow, hand, 19, 13), tones),
    `<path d="${limb(between(elbow, hand, 0.84), hand, 14.5, 15.5)}" fill="${tones.glove}"/>`,
    lit(limb(hand, fist, 19, 18), { ...tones, body: tones.glove }, 4),
  ].join('');
}

function drawHair({ hair }: Looks, tones: Tones): string {
  const fill = `fill="${tones.hair}"`;
  switch (hair) {
    case 'none':
      return '';
    case 'short':
      return `<path d="${CAP}" ${fill}/>`;
    case 'bun':
      return `<circle cx="-2" cy="6" r="15" ${fill}/><path d="${CAP}" ${fill}/>`;
    case 'crest':
      return `<path d="M54 6C46-20 2-20-8 20L-4 48L8 40C8 20 24 6 54 6Z" ${fill}/>`;
    case 'curls':
      return `<path d="${CAP}" ${fill}/>${[
        [50, 6],
        [38, -4],
        [22, -4],
        [8, 4],
        [-2, 18],
        [-4, 34],
      ]
        .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="12" ${fill}/>`)
        .join('')}`;
    case 'tail':
      return `<path d="M4 26C-26 30-40 66-34 120C-20 104-12 70 8 58Z" ${fill}/><path d="${CAP}" ${fill}/>`;
  }
}

/** An arm alone, round somebody else's neck: from the shoulder at 0, 0 over and back. */
export const drawLock = (tones: Tones): string =>
  drawArm({ shoulder: [0, 0], elbow: [128, 34], hand: [52, 74] }, tones);

/** Somebody from the knees up, facing right, about 130 wide and 420 high. */
export function drawFigure(pose: Pose, looks: Looks, tones: Tones): string {
  const { head, lead, rear } = stances[pose];
  const [x, y, lean] = head;
  return [
    rear && pose !== 'cross' ? drawArm(rear, tones) : '',
    `<g transform="translate(${x - 28} ${y}) rotate(${lean} 20 100)">`,
    lit(HEAD, tones, 4),
    looks.hasBeard ? `<path d="${BEARD}" fill="${tones.hair}"/>` : '',
    drawHair(looks, tones),
    '</g>',
    lit(SHORTS, { ...tones, body: tones.shorts }, 6),
    lit(TORSO, tones, 6),
    `<path d="${WAISTBAND}" fill="${tones.glove}"/>`,
    rear && pose === 'cross' ? drawArm(rear, tones) : '',
    lead ? drawArm(lead, tones) : '',
  ].join('');
}
