/*
 * Draws the arena behind and around the fighters as SVG strings, from the time and the palettes.
 * Movement comes from sine waves of the time, and the crowd's variety from a generator seeded anew
 * on each call, so a frame can be drawn on its own and in any order. Gradient fills refer to ids
 * in `DEFS`, which has to be in the same SVG document. Many shapes run past the frame so that
 * camera moves don't uncover their edges.
 */
import { createRandom } from '../../content/createRandom';
import type { Palette } from '../../images/palettes';
import { round } from '../../images/shapes';

export const WIDTH = 1280;
export const HEIGHT = 720;

/** SVG definitions shared by all frames. */
export const DEFS = [
  '<linearGradient id="beam" x2="0" y2="1"><stop stop-color="#fff" stop-opacity=".13"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>',
  '<linearGradient id="dusk" x2="0" y2="1"><stop offset=".42" stop-color="#050308" stop-opacity="0"/><stop offset=".8" stop-color="#050308" stop-opacity=".72"/><stop offset="1" stop-color="#050308" stop-opacity=".9"/></linearGradient>',
  '<linearGradient id="night" x2="0" y2="1"><stop offset=".34" stop-color="#050308" stop-opacity="0"/><stop offset=".54" stop-color="#050308" stop-opacity=".7"/><stop offset="1" stop-color="#050308" stop-opacity=".92"/></linearGradient>',
  '<radialGradient id="glow"><stop stop-color="#fff" stop-opacity=".5"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>',
  '<radialGradient id="pool"><stop stop-color="#fff" stop-opacity=".34"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>',
].join('');

/**
 * A wave between -1 and 1 that repeats every `seconds`. `start` is a fraction of a cycle, so 0.25
 * begins at the peak.
 */
const turn = (time: number, seconds: number, start = 0) =>
  Math.sin(2 * Math.PI * (time / seconds + start));

/**
 * Takes x and y in turn, so the list needs an even length: 1, 2, 3, 4 becomes "M1.0 2.0L3.0 4.0".
 */
const points = (...list: number[]) =>
  list.reduce(
    (path, value, at) => `${path}${at ? (at % 2 ? ' ' : 'L') : 'M'}${value.toFixed(1)}`,
    '',
  );

/** A band with the same slant as in the sample images. */
const band = (x: number, width: number, fill: string, opacity = 1) =>
  `<path d="${points(x + 230, -40, x + width + 230, -40, x + width - 26, HEIGHT + 40, x - 26, HEIGHT + 40)}Z" fill="${fill}" opacity="${opacity}"/>`;

/**
 * A background in one corner's colours, or both given a second palette, with optional `wall`
 * content.
 */
export function drawColours(time: number, left: Palette, right = left, wall = ''): string {
  // A band leans from x + 230 at its top to x - 26 at its bottom, which is x + 102 at half height.
  // Taking off 102 puts the dividing line at the centre of the frame.
  const middle = WIDTH / 2 - 102;
  const drift = 34 * turn(time, 16);
  // Compares the objects themselves, so a copy of the same palette counts as a second one. With
  // two palettes the dividing line stays still and only the darker bands drift.
  const both = left !== right;
  return [
    `<rect x="-200" y="-100" width="${WIDTH + 400}" height="${HEIGHT + 200}" fill="${left.field}"/>`,
    band(middle - 430 + drift, 210, left.deep),
    both ? band(middle, WIDTH, right.field) : band(middle + 60 - drift, WIDTH, left.deep, 0.75),
    band(middle + 250 - drift, 200, right.deep),
    wall,
    band(middle - 7 + (both ? 0 : drift), 14, both ? left.light : left.accent),
  ].join('');
}

/** Sweeping spotlights above the ring. */
export function drawBeams(time: number, places: readonly number[], strength = 1): string {
  const beams = places.flatMap((x, index) => {
    // Each lamp has its own period, 9, 11, 13 seconds and so on, and its own starting point, so
    // the beams don't sweep in step.
    const reach = 90 * turn(time, 9 + index * 2, index * 0.37);
    // Beams lean 35% of the way to the middle: the lamp at 180 aims at 341 and sweeps 90 units to
    // either side of that.
    const foot = x + reach + (WIDTH / 2 - x) * 0.35;
    // Stacked beams give a softer edge than a single one.
    return [1, 0.86, 0.72, 0.58].map(
      size =>
        `<path d="${points(x - 14 * size, -30, x + 14 * size, -30, foot + 120 * size, HEIGHT * 0.95, foot - 120 * size, HEIGHT * 0.95)}Z"/>`,
    );
  });
  return `<g fill="url(#beam)" opacity="${strength}">${beams.join('')}</g>`;
}

interface CrowdOptions {
  /** Vertical position of the heads. */
  y: number;
  scale: number;
  colour: string;
  /** Fraction of people holding up a phone. */
  phones: number;
}

/** A swaying row of spectators, some holding up phones. */
export function drawCrowd(time: number, { colour, phones, scale, y }: CrowdOptions): string {
  // The seed gives a row the same people in every frame, and rows at different heights different
  // people. The random calls below must not depend on the time, or spectators would change places
  // from frame to frame.
  const random = createRandom(`crowd ${y}`);
  // Shoulders are 64 units wide at scale 1 but people stand 44 apart, so they overlap into a solid
  // row.
  const step = 44 * scale;
  // The row runs about 150 units past both sides of the frame; at scale 1 that takes 36 people.
  const people = Array.from({ length: Math.ceil((WIDTH + 300) / step) }, (_, index) => {
    // This one number sets the sway, the height and tilt of the phone and its flicker, so
    // neighbours differ in all of them.
    const start = random.below(100) / 100;
    const x = round(index * step - 150 + random.below(14) * scale);
    const top = round(y + random.below(24) * scale + 4 * scale * turn(time, 1.1 + start, start));
    const [head, shoulder] = [round(15 * scale), round(32 * scale)];
    const person = `<circle cx="${x}" cy="${top}" r="${head}"/><rect x="${x - shoulder}" y="${round(top + head * 0.86)}" width="${shoulder * 2}" height="${round(scale * 200)}" rx="${round(scale * 20)}"/>`;
    // This is the last random call for a person, so returning here leaves the sequence for the
    // next one unchanged. A higher `phones` adds phones without moving anybody.
    if (random.below(100) >= phones * 100) return person;
    const phone = [round(x + 28 * scale), round(top - (22 + 26 * start) * scale)] as const;
    const glow = round(0.8 + 0.2 * turn(time, 1.7 + start, start));
    return `${person}<path d="M${x + shoulder * 0.8} ${top + head * 2.4}L${phone.join(' ')}" stroke="${colour}" stroke-width="${round(11 * scale)}" stroke-linecap="round"/><g transform="translate(${phone.join(' ')}) scale(${round(scale * 10) / 10}) rotate(${Math.round(start * 24 - 12)})" opacity="${glow}"><circle r="34" fill="url(#glow)"/><rect x="-7" y="-12" width="14" height="22" rx="3" fill="#fff"/></g>`;
  });
  return `<g fill="${colour}">${people.join('')}</g>`;
}

/** The ropes behind the fighters, and the ring floor. */
export function drawRing(left: Palette, right = left, isFar = false): string {
  const floor = 556;
  // In close shots the ropes continue past the corner posts, out of frame.
  const [start, end] = isFar ? [150, WIDTH - 150] : [-120, WIDTH + 120];
  // The ropes come out at y 328, 404, 480 and 556, the last level with the floor.
  const ropes = [0.24, 0.48, 0.72, 0.96].map((share, index) => {
    const y = floor - 330 * (1 - share * 0.96) + 26;
    // The top rope takes the left accent, the bottom one the right accent, and the two between are
    // pale.
    const colour = index % 3 ? '#f4ece6' : index ? right.accent : left.accent;
    return `<path d="M${start} ${y}H${end}" stroke="#0a0608" stroke-width="11"/><path d="M${start} ${y - 2}H${end}" stroke="${colour}" stroke-width="6" opacity=".82"/>`;
  });
  // Posts reach 30 units below the floor line, and the floor drawn after them hides their feet.
  const post = (x: number, { accent, deep, field }: Palette) =>
    `<path d="M${x - 26} ${floor - 330}h52v360h-52Z" fill="${field}"/><path d="M${x - 26} ${floor - 330}h18v360h-18Z" fill="${deep}"/><path d="M${x + 20} ${floor - 330}h6v360h-6Z" fill="${accent}"/>`;
  return [
    ...ropes,
    post(150, left),
    post(WIDTH - 150, right),
    `<rect x="-200" y="${floor}" width="${WIDTH + 400}" height="400" fill="#120a10"/>`,
    `<rect x="-200" y="${floor}" width="${WIDTH + 400}" height="5" fill="#f4ece6" opacity=".5"/>`,
    `<ellipse cx="${WIDTH / 2}" cy="${floor + 110}" rx="620" ry="120" fill="url(#pool)"/>`,
  ].join('');
}

/**
 * Darkens the bottom of the frame for overlaid text; "night" starts higher, for bright close-ups.
 */
export const drawDusk = (shade: 'dusk' | 'night' = 'dusk') =>
  `<rect x="-10" y="-10" width="${WIDTH + 20}" height="${HEIGHT + 20}" fill="url(#${shade})"/>`;
