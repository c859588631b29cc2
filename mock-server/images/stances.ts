import type { Point } from './shapes';

/** Shoulder, elbow and wrist, or hip, knee and ankle. */
export interface Limb {
  root: Point;
  joint: Point;
  end: Point;
}

/**
 * Joint positions of a figure facing right with its chest to the camera. The base of the neck is
 * near the origin, the top of the head about 105 above it and the soles 430 below.
 */
export interface Stance {
  neck: Point;
  /** Forward tilt of the head, in degrees. */
  nod: number;
  hips: Point;
  /** The rear arm and leg are nearest the camera. */
  rear: Limb;
  lead: Limb;
  rearLeg: Limb;
  leadLeg: Limb;
  /** Without gloves. */
  isBare?: boolean;
}

const guard: Stance = {
  neck: [0, 0],
  nod: 10,
  hips: [-14, 168],
  rear: { root: [-46, 22], joint: [-10, 104], end: [38, 26] },
  lead: { root: [46, 16], joint: [82, 86], end: [88, 6] },
  rearLeg: { root: [-34, 176], joint: [-58, 296], end: [-112, 420] },
  leadLeg: { root: [6, 176], joint: [62, 282], end: [54, 420] },
};

export const stances = {
  guard,
  jab: {
    ...guard,
    neck: [8, 2],
    nod: 14,
    rear: { root: [-42, 26], joint: [-16, 108], end: [40, 32] },
    lead: { root: [60, 12], joint: [134, 14], end: [206, -14] },
  },
  cross: {
    ...guard,
    neck: [22, 6],
    nod: 16,
    hips: [-4, 168],
    rear: { root: [-10, 18], joint: [82, 22], end: [172, -22] },
    lead: { root: [54, 26], joint: [84, 104], end: [88, 30] },
    rearLeg: { root: [-20, 176], joint: [-22, 296], end: [-96, 414] },
  },
  hook: {
    ...guard,
    neck: [8, 2],
    nod: 8,
    rear: { root: [-40, 24], joint: [-14, 108], end: [42, 30] },
    lead: { root: [52, 12], joint: [122, -6], end: [150, -76] },
  },
  raised: {
    ...guard,
    neck: [0, 0],
    nod: -12,
    hips: [-4, 168],
    rear: { root: [-48, 14], joint: [-110, -44], end: [-92, -130] },
    lead: { root: [46, 12], joint: [106, -48], end: [92, -134] },
    rearLeg: { root: [-30, 176], joint: [-44, 298], end: [-70, 424] },
    leadLeg: { root: [18, 176], joint: [36, 298], end: [44, 424] },
  },
  stare: {
    ...guard,
    nod: 2,
    hips: [-6, 168],
    rear: { root: [-50, 22], joint: [-74, 112], end: [-58, 196] },
    lead: { root: [48, 18], joint: [72, 108], end: [66, 190] },
    rearLeg: { root: [-30, 176], joint: [-40, 298], end: [-54, 424] },
    leadLeg: { root: [16, 176], joint: [30, 298], end: [30, 424] },
    isBare: true,
  },
  hurt: {
    ...guard,
    neck: [-22, 10],
    nod: -34,
    hips: [8, 170],
    rear: { root: [-64, 38], joint: [-118, 100], end: [-166, 52] },
    lead: { root: [24, 20], joint: [70, 92], end: [130, 58] },
    rearLeg: { root: [-10, 178], joint: [-20, 296], end: [-84, 414] },
    leadLeg: { root: [28, 178], joint: [88, 270], end: [112, 400] },
  },
  arms: {
    ...guard,
    nod: -2,
    hips: [-4, 168],
    rear: { root: [-52, 22], joint: [-66, 112], end: [20, 92] },
    lead: { root: [50, 18], joint: [66, 106], end: [-22, 104] },
    rearLeg: { root: [-30, 176], joint: [-42, 298], end: [-58, 424] },
    leadLeg: { root: [16, 176], joint: [34, 298], end: [38, 424] },
  },
  /** Pulling at an arm around the neck. */
  choked: {
    ...guard,
    nod: -14,
    hips: [-8, 168],
    rear: { root: [-46, 24], joint: [-58, 110], end: [0, 56] },
    lead: { root: [46, 18], joint: [92, 88], end: [66, 30] },
  },
  /** Holding a microphone. */
  speak: {
    ...guard,
    nod: 0,
    hips: [-4, 168],
    rear: { root: [-50, 22], joint: [-66, 114], end: [-24, 176] },
    lead: { root: [48, 18], joint: [94, 102], end: [90, 30] },
    rearLeg: { root: [-30, 176], joint: [-42, 298], end: [-58, 424] },
    leadLeg: { root: [16, 176], joint: [34, 298], end: [38, 424] },
    isBare: true,
  },
} as const satisfies Record<string, Stance>;

export type Pose = keyof typeof stances;
