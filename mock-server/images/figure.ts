/*
 * Builds a fighter's body as SVG from the joints of a stance. Limbs are contours laid along the
 * line from root to joint and from joint to end, with gloves, boots and shorts placed on the same
 * points. The parts of the torso share one `along` function, so muscles, top and belt follow the
 * line from neck to hips. `drawFigure` creates that function, defines the skin gradient and paints
 * the parts from back to front.
 */
import { drawHead, type Looks } from './head';
import { between, type Contour, curve, limb, move, type Point, round, write } from './shapes';
import { drawSkin, getSkin, type Tones } from './skin';
import type { Limb, Stance } from './stances';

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
 * The glove paths have the wrist at the origin and point along positive x; `drawGlove` turns them
 * to match the forearm.
 */
const CUFF = 'M-17-13L4-15L4 15L-17 13C-19 5-19-5-17-13Z';
const MITT = 'M2-16C10-22 24-26 36-24C50-20 57-10 56 2C55 15 46 23 32 23C19 23 8 20 2 16Z';
/**
 * The edge from 2, 16 to 56, 2 is the lower edge of `MITT` in reverse. Change both together, or
 * the shade no longer fits the glove.
 */
const MITT_SHADE = 'M2 16C8 20 19 23 32 23C46 23 55 15 56 2C50 13 39 14 26 12C15 10 6 9 2 10Z';
/**
 * `drawGlove` strokes the first curve of this path again as an outline, so a change to it must be
 * repeated there.
 */
const THUMB = 'M6 8C14 3 28 5 37 12C41 17 38 24 31 24C21 25 10 22 4 17Z';

function drawGlove({ end, joint }: Limb, tones: Tones): string {
  // The forearm's direction in degrees, as SVG expects: an end 30 to the right of the joint and 30
  // below it gives 45. The flip in the group's scale is applied before this rotation and puts the
  // thumb on the upper side of an arm that points right.
  const angle = (Math.atan2(end[1] - joint[1], end[0] - joint[0]) * 180) / Math.PI;
  return [
    `<g transform="translate(${write(end)}) rotate(${round(angle)}) scale(1 -1)">`,
    `<path d="${CUFF}" fill="${tones.trim}"/><path d="${MITT}" fill="${tones.glove}"/>`,
    `<path d="${MITT_SHADE}" fill="${tones.gloveShade}"/><path d="${THUMB}" fill="${tones.glove}"/>`,
    `<path d="M6 8C14 3 28 5 37 12" fill="none" stroke="${tones.gloveShade}" stroke-width="2.5"/></g>`,
  ].join('');
}

/**
 * Shares above 1 lie beyond the wrist. The hand starts at 0.94, just inside the forearm, to leave
 * no gap, and reaches 32% of the forearm's length past its end.
 */
const drawHand = ({ end, joint }: Limb, tones: Tones): string =>
  drawSkin(limb(between(joint, end, 0.94), between(joint, end, 1.32), HAND), tones, 3);

/**
 * Both arm sections go to `drawSkin` as one path. The hand or glove comes afterwards, so that it
 * covers the wrist.
 */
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
  // The shorts are drawn hanging down from the hip, hence the 90 degrees subtracted below: a
  // vertical thigh has an angle of 90 and needs no rotation. The hem lies at 66% of the thigh, so
  // a length of 100 puts it at 66.
  const length = Math.hypot(joint[0] - root[0], joint[1] - root[1]);
  const angle = (Math.atan2(joint[1] - root[1], joint[0] - root[0]) * 180) / Math.PI - 90;
  const hem = round(length * 0.66);
  return [
    `<g transform="translate(${write(root)}) rotate(${round(angle)})">`,
    `<path d="M-38-24L36-24L47 ${hem}Q0 ${hem + 10}-47 ${hem}Z" fill="${shorts}"/>`,
    `<path d="M-38-24L-6-24Q-24 30-16 ${hem + 5}Q-34 ${hem + 4}-47 ${hem}Z" fill="${shortsShade}"/>`,
    `<path d="M-7-24H0L-1 ${hem + 5}H-11Z" fill="${trim}"/></g>`,
  ].join('');
}

/** An arm in a chokehold, with the shoulder at the origin. */
export const drawLock = (tones: Tones, { build }: Looks): string =>
  drawSkin(
    limb([0, 0], [96, 14], UPPER_ARM, build) + limb([96, 14], [50, -30], FOREARM, build),
    tones,
  );

/**
 * The shaft follows the lower 40% of the shin, but the foot is only translated. Its sole therefore
 * stays level and its toes point right, whatever the angle of the leg.
 */
function drawBoot({ end, joint }: Limb, { glove, gloveShade, trim }: Tones): string {
  return [
    `<path d="${limb(between(joint, end, 0.6), end, BOOT)}" fill="${gloveShade}"/>`,
    `<g transform="translate(${write(end)})"><path d="M-15-18Q2-24 14-18Q20-6 42-4Q54-2 53 10H-18Q-20-8-15-18Z" fill="${glove}"/>`,
    `<path d="M-18 5H53V12H-18Z" fill="${trim}"/></g>`,
  ].join('');
}

/**
 * The boot must cover the shin and the shorts the thigh, so the skin is painted first.
 */
function drawLeg(leg: Limb, tones: Tones, { build }: Looks): string {
  const thigh = limb(leg.root, leg.joint, THIGH, build);
  const shin = limb(leg.joint, leg.end, SHIN, build);
  return drawSkin(thigh + shin, tones) + drawBoot(leg, tones) + drawShorts(leg, tones);
}

/** A point on the torso: a fraction of the way from neck to hips, plus a sideways offset. */
type Along = (share: number, side: number) => Point;

/** Outlines of the chest and abdominal muscles. */
function drawMuscles(along: Along, { body }: Tones): string {
  const line = (start: Point, bend: Point, end: Point) =>
    `M${write(start)}Q${write(bend)} ${write(end)}`;
  // The first three lines fan out from one point: a chest curve to each side and the line down the
  // middle. The other two are short marks on the lead side.
  const lines = [
    line(along(0.3, 8), along(0.44, 20), along(0.36, 46)),
    line(along(0.3, 8), along(0.46, -14), along(0.36, -40)),
    line(along(0.3, 8), along(0.6, 14), along(0.88, 8)),
    line(along(0.55, 12), along(0.58, 24), along(0.55, 36)),
    line(along(0.7, 12), along(0.73, 22), along(0.7, 34)),
  ];
  return `<path d="${lines.join('')}" fill="none" stroke="${body}" stroke-width="3.5" stroke-linecap="round"/>`;
}

/**
 * The neckline runs from the rear shoulder to the lead one; the remaining points go down the lead
 * side and back up the rear. Another order would make the outline cross itself.
 */
function drawTop({ lead, rear }: Stance, along: Along, { shorts }: Tones): string {
  const neckline = `M${write(move(rear.root, 16, -14))}Q${write(along(0.32, 6))} ${write(move(lead.root, -10, -10))}`;
  const rest = [
    move(lead.root, -2, 0),
    along(0.3, 46),
    along(0.56, 40),
    along(0.56, -50),
    move(rear.root, -12, 6),
  ];
  return `<path d="${neckline}L${rest.map(write).join('L')}Z" fill="${shorts}"/>`;
}

function drawBelt(along: Along, { shorts, trim }: Tones): string {
  const upper = [along(0.9, -44), along(0.96, 0), along(0.91, 40)].map(write);
  // Listed in the opposite direction to `upper`, so that the filled outline joins neighbouring
  // ends instead of crossing over. The trim strokes the two long edges only.
  const lower = [along(1.04, 41), along(1.08, 0), along(1.03, -45)].map(write);
  const [[a, b, c], [d, e, f]] = [upper, lower];
  return [
    `<path d="M${a}Q${b} ${c}L${d}Q${e} ${f}Z" fill="${shorts}"/>`,
    `<path d="M${a}Q${b} ${c}M${d}Q${e} ${f}" fill="none" stroke="${trim}" stroke-width="5"/>`,
  ].join('');
}

/**
 * The points circle the body: down the rear side, across just below the hips, and up the lead
 * side. Negative offsets are on the rear side, positive ones on the lead side.
 */
function drawTrunk({ lead, neck, rear }: Stance, along: Along, tones: Tones): string {
  const outline = curve([
    move(neck, -20, -14),
    move(rear.root, -14, -18),
    move(rear.root, -20, 12),
    ...[along(0.42, -57), along(0.7, -43), along(0.95, -41), along(1.06, -39)],
    ...[along(1.06, 37), along(0.95, 37), along(0.72, 40), along(0.45, 52)],
    move(lead.root, 10, 22),
    move(lead.root, 8, -12),
    move(neck, 18, -12),
  ]);
  return drawSkin(outline, tones, 5) + drawMuscles(along, tones);
}

/** Draws a figure facing right; see `Stance` for its coordinates. */
export function drawFigure(stance: Stance, looks: Looks, tones: Tones): string {
  // Only the sideways offset scales with the build: 40 becomes 35.2 at 0.88. It is applied
  // horizontally, even when the torso leans.
  const along: Along = (share, side) =>
    move(between(stance.neck, stance.hips, share), side * looks.build, 0);
  // The order is the depth. The lead arm goes behind the trunk and the rear arm in front of
  // everything; the belt comes after the legs and trunk to cover where they meet.
  return [
    `<linearGradient id="${getSkin(tones)}"><stop offset=".3" stop-color="${tones.body}"/><stop offset="1" stop-color="${tones.shade}"/></linearGradient>`,
    drawLeg(stance.leadLeg, tones, looks),
    drawLeg(stance.rearLeg, tones, looks),
    drawArm(stance.lead, tones, looks, stance.isBare),
    drawTrunk(stance, along, tones),
    looks.hasTop ? drawTop(stance, along, tones) : '',
    drawHead(stance, looks, tones),
    drawBelt(along, tones),
    drawArm(stance.rear, tones, looks, stance.isBare),
  ].join('');
}
