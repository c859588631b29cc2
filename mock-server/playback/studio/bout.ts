/*
 * Composes a boxing film from shots whose `draw` turns a time in seconds into SVG markup. Each
 * frame is computed from its time alone, so shots keep no state between frames and one shot can
 * appear twice in the film. Layers are joined from back to front, and `look` zooms nearer ones at
 * a different rate from the backdrop to give depth. Fighters go through `film`, which samples a
 * stance function built from scheduled moves; in `exchange` the same schedules also supply the
 * blow sounds, so picture and sound stay together.
 */
import { createRandom } from '../../content/createRandom';
import { drawBurst } from '../../images/backdrops';
import { corners, mix, type Palette } from '../../images/palettes';
import { type Stance, stances } from '../../images/stances';
import { film, look } from './cameras';
import { closeUp } from './closeUp';
import { drawBeams, drawColours, drawCrowd, drawDusk, drawRing, HEIGHT, WIDTH } from './hall';
import { breathe, clamp, fight, getBlows, type Move, mixStance } from './moves';
import type { Film, Shot } from './Shot';

const { blue, red } = corners;
const MIDDLE = WIDTH / 2;
const CENTRE = [MIDDLE, HEIGHT / 2] as const;
/**
 * Horizontal positions of the lamps, where the tops of the beams stay fixed while their feet
 * sweep.
 */
const LAMPS = [180, 430, 640, 850, 1100];
const RED = { slug: 'castellave', palette: red };
/**
 * Stances reach towards positive x, so the fighter on the right has to be mirrored to face the one
 * on the left.
 */
const BLUE = { slug: 'quarrie', palette: blue, isMirrored: true };

/**
 * The smaller, darker row comes first, so the nearer row overlaps it and the ring covers both.
 * Without `right`, both corner posts take the colours of `left`.
 */
const drawHall = (time: number, left: Palette, right = left) =>
  [
    drawCrowd(time, { y: 338, scale: 0.8, colour: mix(left.ground, left.deep, 0.35), phones: 0.3 }),
    drawCrowd(time, { y: 384, scale: 1, colour: left.ground, phones: 0.16 }),
    drawRing(left, right),
  ].join('');

/** Both fighters in the ring, from the knees up. */
const exchange = (moves: { red: Move[]; blue: Move[] }, near = 1): Shot => ({
  seconds: 8,
  noises: getBlows([...moves.red, ...moves.blue]).map(({ at }) => ({ at, kind: 'blow' })),
  // `near` multiplies the zoom of the hall and the fighters but not of the coloured backdrop. With
  // `near` at 1, after 8 seconds the backdrop is at 1.032, the hall at 1.056 and the fighters at
  // 1.08, which reads as a slow push towards them.
  draw: time => {
    const shared = { y: 262, scale: 1.42 };
    const fighters = [
      film(time, {
        ...BLUE,
        ...shared,
        moves: moves.blue,
        // The phase of 0.4 of a cycle keeps blue from bouncing in step with red, whose phase is 0.
        getStance: at => fight(at, moves.blue, 0.4),
        x: MIDDLE + 196,
      }),
      film(time, {
        ...RED,
        ...shared,
        moves: moves.red,
        getStance: at => fight(at, moves.red),
        x: MIDDLE - 196,
      }),
    ].join('');
    // The fighters get the full sway and the hall half of it, so the nearer layer slides further
    // across the frame.
    const sway = 10 * Math.sin(time * 0.7);
    return [
      look(drawColours(time, red, blue) + drawBeams(time, LAMPS), CENTRE, 1 + time * 0.004),
      look(drawHall(time, red, blue), [MIDDLE + sway * 0.5, 360], near * (1 + time * 0.007)),
      look(fighters, [MIDDLE + sway, 330], near * (1 + time * 0.01)),
      drawDusk(),
    ].join('');
  },
});

/**
 * Returns a background function for `closeUp`. `side` has to match the fighter's direction there:
 * 1 for the unmirrored fighter, -1 for the mirrored one. The camera then pans over the crowd
 * against its pan over the fighter, 56 units in 4 seconds against 24, and the two layers slide
 * apart.
 */
const drawPeopleBehind =
  (palette: Palette, side = 1) =>
  (time: number): string => {
    const colour = mix(palette.ground, palette.deep, 0.5);
    return [
      look(drawColours(time, palette) + drawBeams(time, LAMPS), CENTRE, 1.2),
      look(
        drawCrowd(time, { y: 300, scale: 2.2, colour, phones: 0.3 }),
        [MIDDLE - 14 * time * side, 360],
        1,
      ),
    ].join('');
  };

/** Wide shot from the back of the arena. */
const fromAfar: Shot = {
  seconds: 4,
  noises: [{ at: 0.4, kind: 'cheer' }],
  draw: time => {
    const shared = { y: 322, scale: 0.42 };
    // These punches have no `lands` and are not passed to `film` as `moves`, so they make neither
    // sparks nor blow sounds.
    const hook: Move[] = [
      { at: 1, kind: 'jab' },
      { at: 2.6, kind: 'hook' },
    ];
    // The transform shrinks the ring about its floor line, moving y 556 to 430. The post tops, 330
    // units above the floor, end up 330 × 0.42 = 138.6 above it, at about 291. The fighters use
    // the same 0.42 scale, and the last argument of `drawRing` stops the ropes at the posts.
    const ring = [
      `<g transform="translate(${MIDDLE} 430) scale(.42) translate(${-MIDDLE} -556)">${drawRing(red, blue, true)}</g>`,
      film(time, { ...BLUE, ...shared, getStance: at => fight(at, [], 0.4), x: MIDDLE + 52 }),
      film(time, { ...RED, ...shared, getStance: at => fight(at, hook), x: MIDDLE - 52 }),
    ].join('');
    // These two rows are drawn after the ring because the camera stands behind them. The closer
    // row zooms faster, reaching 1.08 after 4 seconds against 1.048 for the other.
    const far = { y: 440, scale: 1.1, colour: mix(red.ground, red.deep, 0.3), phones: 0.5 };
    const close = { y: 520, scale: 1.9, colour: red.ground, phones: 0.4 };
    return [
      look(drawColours(time, red, blue) + drawBeams(time, LAMPS, 1.4), CENTRE, 1.05),
      look(ring, CENTRE, 1.1 + time * 0.01),
      look(drawCrowd(time, far), CENTRE, 1 + time * 0.012),
      look(drawCrowd(time, close), CENTRE, 1 + time * 0.02),
      drawDusk(),
    ].join('');
  },
};

const eyeToEye: Shot = {
  seconds: 4,
  noises: [{ at: 3.6, kind: 'bell' }],
  draw: time => {
    const shared = { y: 430, scale: 2.7 };
    const heads = [
      film(time, {
        ...BLUE,
        ...shared,
        // One second of offset is 2.6 radians of the breathing wave, close to half a cycle, so one
        // fighter sinks while the other rises.
        getStance: at => breathe(stances.stare, at + 1),
        x: MIDDLE + 138,
      }),
      film(time, {
        ...RED,
        ...shared,
        getStance: at => breathe(stances.stare, at),
        x: MIDDLE - 138,
      }),
    ].join('');
    return [
      look(drawColours(time, red, blue) + drawBeams(time, LAMPS), CENTRE, 1.1),
      look(heads, CENTRE, 1 + time * 0.015),
      drawDusk(),
    ].join('');
  },
};

/**
 * Only the neck position comes from `guard` among the parts that `mixStance` blends. The knees, at
 * y 190 and 182, are barely lower than the tops of the legs, at 178 and 172, so the thighs lie
 * almost level as on a seat.
 */
const seated: Stance = {
  ...stances.guard,
  nod: 4,
  hips: [-34, 164],
  rear: { root: [-46, 24], joint: [-52, 112], end: [22, 146] },
  lead: { root: [46, 20], joint: [74, 104], end: [104, 138] },
  rearLeg: { root: [-46, 178], joint: [62, 190], end: [40, 324] },
  leadLeg: { root: [-20, 172], joint: [96, 182], end: [104, 316] },
};
const TOWEL =
  '<path d="M-64 0C-50-26-24-30-12-14L-20 96L-58 92Z" fill="#f4ece6"/><path d="M-64 0C-58-12-50-20-42-22L-44 94L-58 92Z" fill="#cbbdb6"/>';

/** A fighter on a stool between rounds, with a coach. */
const corner: Shot = {
  seconds: 8,
  noises: [
    { at: 0, kind: 'bell' },
    { at: 7.6, kind: 'bell' },
  ],
  draw: time => {
    // The fast wave shakes the hand and the slow one sets how strongly. When the slow sine falls
    // below -0.6, the clamp gives 0 and the coach holds still, for example at 3.6 seconds.
    const urge = Math.sin(time * 5) * clamp(0.6 + Math.sin(time * 1.3));
    const { lead } = stances.speak;
    // Only the joint and end of the lead arm are replaced, so the shoulder stays attached. As y
    // grows downwards, an `urge` of 1 lifts the hand from y 26 to 10 and pushes it from x 136 to
    // 146.
    const coach: Stance = {
      ...stances.speak,
      nod: 16 + urge * 4,
      lead: { ...lead, joint: [104, 78], end: [136 + urge * 10, 26 - urge * 16] },
    };
    // The seat's top edge at y 566 is just below the seated hips, at 306 + 1.5 × 164 = 552, so a
    // change to the fighter's `y` or `scale` needs one here too. The stool sits between the two
    // figures in the list so that the fighter covers it.
    const stool = `<path d="M${MIDDLE - 250} 566h190v22h-190ZM${MIDDLE - 236} 588h18v160h-18ZM${MIDDLE - 92} 588h18v160h-18Z" fill="${red.deep}"/>`;
    const both = [
      film(time, {
        slug: 'blackhale',
        palette: { ...red, field: '#54202a', deep: '#2c1218' },
        scale: 1.5,
        // The stance is already computed for this frame and ignores the time passed in, so `film`
        // finds no arm movement and draws no trail.
        getStance: () => coach,
        x: MIDDLE + 184,
        y: 246,
        isMirrored: true,
        lean: 8,
        extra: TOWEL,
      }),
      stool,
      film(time, {
        ...RED,
        scale: 1.5,
        getStance: at => breathe(seated, at, 4),
        x: MIDDLE - 120,
        y: 306,
      }),
    ].join('');
    // The hall is framed around a point 250 units right of the middle at zoom 1.25, showing x 378
    // to 1402. That brings the right corner post in behind the pair and leaves the left one out of
    // frame.
    return [
      look(drawColours(time, red) + drawBeams(time, LAMPS), CENTRE, 1.05),
      look(drawHall(time, red), [MIDDLE + 250, 380], 1.25),
      look(both, [MIDDLE - 4 * time, 350], 1 + time * 0.006),
      drawDusk(),
    ].join('');
  },
};

/** Close-up of the fighters' feet. */
const footwork: Shot = {
  seconds: 4,
  noises: [0.2, 0.8, 1.3, 1.9, 2.5, 3, 3.6].map(at => ({ at, kind: 'step' })),
  draw: time => {
    // The foot is in the air for the first half of each beat and planted for the second, where the
    // negative sine is clamped to 0. At a beat of 0.25 it is highest: 16 units up and 10 forward.
    const lift = (leg: Stance['rearLeg'], beat: number): Stance['rearLeg'] => {
      const height = clamp(Math.sin(beat * 2 * Math.PI));
      return { ...leg, end: [leg.end[0] + 10 * height, leg.end[1] - 16 * height] };
    };
    // The rate of 1.75 and the start phase match the bounce in `fight`, so the steps stay in time
    // with the body. Half a beat between the legs makes the feet leave the floor in turn.
    const dance = (start: number) => (at: number) => {
      const stance = fight(at, [], start);
      const beat = at * 1.75 + start;
      return {
        ...stance,
        leadLeg: lift(stance.leadLeg, beat),
        rearLeg: lift(stance.rearLeg, beat + 0.5),
      };
    };
    // The figures start far above the frame so that just their legs show. At scale 1.9, a point
    // less than about 261 units down a figure has a negative y, while one 400 units down lands at
    // 264.
    const shared = { scale: 1.9, y: -496 };
    return [
      look(drawColours(time, red, blue), [MIDDLE, 500], 1.5),
      drawCrowd(time, { y: 60, scale: 1.6, colour: red.ground, phones: 0.3 }),
      `<rect y="236" width="${WIDTH}" height="500" fill="#1a1016"/><rect y="236" width="${WIDTH}" height="6" fill="#f4ece6" opacity=".5"/>`,
      look(
        [
          film(time, { ...BLUE, ...shared, getStance: dance(0.4), x: MIDDLE + 240 }),
          film(time, { ...RED, ...shared, getStance: dance(0), x: MIDDLE - 200 }),
        ].join(''),
        [MIDDLE + 14 * Math.sin(time), 360],
        1 + time * 0.01,
      ),
      drawDusk(),
    ].join('');
  },
};

/** The knockout in slow motion. */
const knockout: Shot = {
  seconds: 4,
  noises: [
    { at: 0.5, kind: 'blow' },
    { at: 0.6, kind: 'cheer' },
  ],
  draw: time => {
    // The fall starts with the blow at 0.5 seconds and ends with the shot. The exponent makes it
    // quick at first: halfway, at 2.25 seconds, it has covered 0.66 of the distance. The clamp has
    // to come before the power, since a negative number to the power 0.6 is NaN and would end up
    // in the coordinates.
    const fall = clamp((time - 0.5) / 3.5) ** 0.6;
    // Squaring makes the punch speed up until it is fully out at 0.5 seconds, the time of the blow
    // sound; at 0.25 seconds it is only a quarter of the way.
    const cross = mixStance(stances.guard, stances.cross, clamp(time * 2) ** 2);
    // The reaction begins 0.05 seconds before the blow and is complete at about 1.12 seconds.
    const struck = mixStance(stances.guard, stances.hurt, clamp((time - 0.45) * 1.5));
    // The margin of 300 units on each side leaves artwork beyond the frame as the burst turns by
    // up to 20 degrees. A new generator with the same seed in every frame repeats the same burst;
    // one shared between frames would make its shape jump.
    const canvas = {
      ...{ width: WIDTH + 600, height: HEIGHT + 600, hasNames: false },
      ...{ palette: red, second: blue, random: createRandom('knockout') },
    };
    const burst = drawBurst(canvas, canvas.width / 2, canvas.height / 2);
    return [
      `<g transform="translate(${MIDDLE + 24} 236) rotate(${(time * 5).toFixed(2)}) translate(${-canvas.width / 2} ${-canvas.height / 2})">${burst}</g>`,
      look(
        [
          film(time, {
            ...BLUE,
            getStance: () => struck,
            x: MIDDLE + 132 + 34 * fall,
            y: 290 + 30 * fall,
            scale: 1.5,
            lean: -14 * fall,
          }),
          film(time, { ...RED, getStance: () => cross, x: MIDDLE - 226, y: 286, scale: 1.5 }),
        ].join(''),
        [MIDDLE + 40 * fall, HEIGHT / 2],
        1 + time * 0.016,
      ),
      drawDusk(),
    ].join('');
  },
};

/** The winner, with both hands up. */
const triumph: Shot = {
  seconds: 4,
  noises: [
    { at: 0, kind: 'bell' },
    { at: 0.3, kind: 'bell' },
    { at: 0.6, kind: 'bell' },
  ],
  draw: time => {
    // The square root throws the arms up fast and slows them near the top, which they reach after
    // about 0.56 seconds.
    const up = mixStance(stances.guard, stances.raised, clamp(time * 1.8) ** 0.5);
    const winner = film(time, {
      ...RED,
      // Doubled time and a depth of 5 turn the breathing into a quick bounce.
      getStance: at => breathe(up, at * 2, 5),
      x: MIDDLE,
      y: 300,
      scale: 1.4,
    });
    return [
      look(drawColours(time, red) + drawBeams(time, LAMPS, 1.5), CENTRE, 1),
      look(drawHall(time, red), CENTRE, 1 + time * 0.01),
      look(winner, [MIDDLE, 340], 1 + time * 0.02),
      drawDusk(),
    ].join('');
  },
};

/**
 * The shots add up to 60 seconds, and each lasts a multiple of the 4-second segments used for
 * encoding, so cuts fall on segment starts. In the exchanges a defender's move is timed to the
 * moment of contact, not to the start of the punch: red's jab at 2 lands at 2.14, and blue's block
 * starts at 2.12. Moving a punch means moving its answer as well.
 */
export const bout: Film = {
  crowd: 1,
  shots: [
    eyeToEye,
    exchange({
      red: [
        { at: 0.9, kind: 'jab' },
        { at: 2, kind: 'jab', lands: true },
        { at: 2.4, kind: 'cross', lands: true },
        { at: 4.1, kind: 'slip' },
        { at: 4.8, kind: 'duck' },
        { at: 5.4, kind: 'hook', lands: true },
        { at: 7.1, kind: 'jab' },
      ],
      blue: [
        { at: 0.9, kind: 'slip' },
        { at: 2.12, kind: 'block' },
        { at: 2.56, kind: 'block' },
        { at: 4.1, kind: 'jab' },
        { at: 4.85, kind: 'hook' },
        { at: 5.56, kind: 'block' },
      ],
    }),
    closeUp({ ...RED, drawBackground: drawPeopleBehind(red), moves: [{ at: 2.2, kind: 'jab' }] }),
    closeUp({
      ...BLUE,
      drawBackground: drawPeopleBehind(blue, -1),
      moves: [
        { at: 1, kind: 'slip' },
        { at: 2.4, kind: 'cross' },
      ],
    }),
    footwork,
    fromAfar,
    corner,
    exchange(
      {
        red: [
          { at: 0.8, kind: 'block' },
          { at: 1.4, kind: 'block' },
          { at: 2.8, kind: 'slip' },
          { at: 3.2, kind: 'cross', lands: true },
          { at: 5, kind: 'jab', lands: true },
          { at: 5.4, kind: 'jab', lands: true },
          { at: 5.8, kind: 'hook', lands: true },
        ],
        blue: [
          { at: 0.66, kind: 'jab', lands: true },
          { at: 1.22, kind: 'cross', lands: true },
          { at: 2.8, kind: 'jab' },
          { at: 3.36, kind: 'block' },
          { at: 5.1, kind: 'block' },
          { at: 5.5, kind: 'block' },
          { at: 5.95, kind: 'reel' },
        ],
      },
      1.03,
    ),
    closeUp({
      ...RED,
      drawBackground: drawPeopleBehind(red),
      moves: [
        { at: 0.8, kind: 'slip' },
        { at: 2, kind: 'hook' },
      ],
    }),
    fromAfar,
    knockout,
    triumph,
  ],
};
