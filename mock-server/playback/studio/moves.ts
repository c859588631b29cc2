/*
 * Works out a fighter's stance at a given time from a list of scheduled moves. `fight` starts from
 * the guard stance with idle motion and blends in each move under way, weighted by `getStrength`
 * from the timings in `plans`. `getBlows` reads the same timings, so sparks and sounds come when a
 * punch is fully out. Nothing is remembered between calls.
 */
import { between, move } from '../../images/shapes';
import { type Limb, type Stance, stances } from '../../images/stances';

const { cross, guard, hook, hurt, jab } = stances;
/** The hook from the sample images, at closer range. */
const swing: Stance = {
  ...hook,
  neck: [24, 6],
  rear: { root: [-26, 26], joint: [0, 108], end: [54, 32] },
  lead: { root: [66, 12], joint: [142, -10], end: [196, -32] },
};

const mixLimb = (from: Limb, to: Limb, share: number): Limb => ({
  root: between(from.root, to.root, share),
  joint: between(from.joint, to.joint, share),
  end: between(from.end, to.end, share),
});

/** Interpolates between two stances. */
export const mixStance = (from: Stance, to: Stance, share: number): Stance => ({
  ...from,
  neck: between(from.neck, to.neck, share),
  nod: from.nod + (to.nod - from.nod) * share,
  hips: between(from.hips, to.hips, share),
  rear: mixLimb(from.rear, to.rear, share),
  lead: mixLimb(from.lead, to.lead, share),
  rearLeg: mixLimb(from.rearLeg, to.rearLeg, share),
  leadLeg: mixLimb(from.leadLeg, to.leadLeg, share),
});

const moveArm = (arm: Limb, right: number, down: number): Limb => ({
  root: move(arm.root, right, down),
  joint: move(arm.joint, right, down),
  end: move(arm.end, right, down),
});
/**
 * The foot stays put and the knee takes part of the shift. Sinking by 20 moves the knee 8 down and
 * 6 to the right, so the leg bends instead of shrinking.
 */
const moveLeg = (leg: Limb, right: number, down: number): Limb => ({
  root: move(leg.root, right, down),
  joint: move(leg.joint, right * 0.6 + down * 0.3, down * 0.4),
  end: leg.end,
});

/** Shifts the body while the feet stay planted. */
const shiftWeight = (stance: Stance, right: number, down: number): Stance => ({
  ...stance,
  neck: move(stance.neck, right, down),
  hips: move(stance.hips, right * 0.6, down),
  rear: moveArm(stance.rear, right, down),
  lead: moveArm(stance.lead, right, down),
  rearLeg: moveLeg(stance.rearLeg, right * 0.6, down),
  leadLeg: moveLeg(stance.leadLeg, right * 0.6, down),
});

/**
 * One breath takes about 2.4 seconds and moves the body `depth` units both up and down from the
 * stance.
 */
export const breathe = (stance: Stance, time: number, depth = 3): Stance =>
  shiftWeight(stance, 0, depth * Math.sin(time * 2.6));

const lean = (right: number, down: number, nod: number): Stance => ({
  ...shiftWeight(guard, right, down),
  nod,
});

interface Plan {
  stance: Stance;
  /** Seconds to reach the stance, to hold it, and to return to guard. */
  out: number;
  hold: number;
  back: number;
}

/**
 * `as const satisfies` checks the entries against `Plan` but keeps the exact keys, from which
 * `Move` takes its kinds.
 */
const plans = {
  jab: { stance: jab, out: 0.14, hold: 0.04, back: 0.26 },
  cross: { stance: cross, out: 0.18, hold: 0.06, back: 0.34 },
  hook: { stance: swing, out: 0.18, hold: 0.05, back: 0.34 },
  /** Dodging a punch. */
  slip: { stance: lean(-34, 26, 24), out: 0.18, hold: 0.1, back: 0.34 },
  duck: { stance: lean(14, 64, 26), out: 0.22, hold: 0.12, back: 0.36 },
  /** Taking a punch. */
  block: { stance: lean(-14, 8, 22), out: 0.08, hold: 0.05, back: 0.36 },
  reel: { stance: hurt, out: 0.16, hold: 0.3, back: 0.7 },
} as const satisfies Record<string, Plan>;

export interface Move {
  /**
   * The start of the move, not the contact: a jab at 2 lands at 2.14.
   */
  at: number;
  kind: keyof typeof plans;
  /** Whether the punch connects. */
  lands?: boolean;
}

/**
 * Starts and ends with no speed, so moves don't jerk: 0.25 gives about 0.16, and 0.5 stays 0.5.
 */
const ease = (share: number) => share * share * (3 - 2 * share);
export const clamp = (value: number) => Math.min(1, Math.max(0, value));

/** A move's blend weight, `since` seconds after it starts. */
function getStrength({ back, hold, out }: Plan, since: number): number {
  if (since < out) return ease(clamp(since / out));
  // During the hold the value is above 1 and the clamp keeps it at full strength. A jab is still
  // full at 0.16 seconds and down to half at 0.31.
  return ease(clamp(1 - (since - out - hold) / back));
}

/** The time and hand of each punch that lands. */
export const getBlows = (moves: readonly Move[]) =>
  moves
    .filter(({ lands }) => lands)
    .map(({ at, kind }) => ({
      at: at + plans[kind].out,
      hand: kind === 'cross' ? ('rear' as const) : ('lead' as const),
    }));

/** A fighter's stance at a given time: idle motion blended with the scheduled moves. */
export function fight(time: number, moves: readonly Move[], phase = 0): Stance {
  const turn = (perSecond: number, start = 0) =>
    Math.sin(2 * Math.PI * (time * perSecond + phase + start));
  // Ranges from 0 to 10 downwards, so the bounce never lifts the body above its guard height.
  const bounce = 5 - 5 * turn(1.75);
  const base = shiftWeight(guard, 9 * turn(0.45) + 3 * turn(0.9, 0.2), bounce);
  const restless: Stance = {
    ...base,
    nod: base.nod + 3 * turn(0.6, 0.3),
    rear: { ...base.rear, end: move(base.rear.end, 4 * turn(0.9), 4 * turn(0.9, 0.25)) },
    lead: { ...base.lead, end: move(base.lead.end, 8 * turn(0.8), 6 * turn(0.8, 0.25)) },
  };
  // Overlapping moves are blended in list order, each over the result so far. A jab at 2 runs
  // until 2.44, so a cross at 2.4 listed after it takes over from the returning arm without a
  // jump.
  return moves.reduce((stance, move) => {
    const since = time - move.at;
    const plan = plans[move.kind];
    // Strength is 0 at both limits, so a move enters and leaves smoothly.
    if (since <= 0 || since > plan.out + plan.hold + plan.back) return stance;
    return mixStance(stance, plan.stance, getStrength(plan, since));
  }, restless);
}
