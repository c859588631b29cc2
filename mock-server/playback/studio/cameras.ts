/*
 * Turns a stance function into the markup of a moving fighter and frames scene layers as a camera
 * would. `film` samples `getStance` at the current time for the figure, at slightly earlier times
 * for the trails and at contact times for the sparks. The function must therefore give the same
 * stance for the same time, in whatever order it is asked. Trails go behind the figure and sparks
 * in front.
 */
import { type Placing, place } from '../../images/cast';
import type { Palette } from '../../images/palettes';
import { type Point, round } from '../../images/shapes';
import type { Stance } from '../../images/stances';
import { HEIGHT, WIDTH } from './hall';
import { getBlows, type Move } from './moves';

/** A camera transform: centres a point of the scene and zooms in on it. */
export const look = (content: string, [x, y]: Point, zoom: number): string =>
  `<g transform="translate(${WIDTH / 2} ${HEIGHT / 2}) scale(${zoom.toFixed(4)}) translate(${(-x).toFixed(3)} ${(-y).toFixed(3)})">${content}</g>`;

/** Spark duration in seconds. */
const SPARK = 0.24;

/** Motion trails behind fast punches. */
function drawTrail(getStance: (time: number) => Stance, time: number, colour: string): string {
  // In the first frames of a shot these times are negative, so a stance function has to accept
  // that.
  const stances = [0, 0.02, 0.04, 0.06].map(ago => getStance(time - ago));
  return (['rear', 'lead'] as const)
    .map(arm => {
      const [now = [0, 0], ...before] = stances.map(stance => stance[arm].end);
      const last = before.at(-1) ?? now;
      // Distances are in stance units, before the actor's scale. A hand needs to move 26 units in
      // 0.06 seconds, about 433 a second, so idle swaying leaves no trail.
      if (Math.hypot(last[0] - now[0], last[1] - now[1]) < 26) return '';
      const path = [now, ...before].map(point => point.map(round).join(' ')).join('L');
      return `<path d="M${path}" fill="none" stroke="${colour}" stroke-width="30" stroke-linecap="round" stroke-linejoin="round" opacity=".3"/>`;
    })
    .join('');
}

/** Sparks where a punch lands. */
function drawSparks(getStance: (time: number) => Stance, time: number, moves: readonly Move[]) {
  return getBlows(moves)
    .filter(({ at }) => time >= at && time < at + SPARK)
    .map(({ at, hand }) => {
      // Sampling at the contact time keeps the sparks where the punch landed while the hand draws
      // back.
      const [x, y] = getStance(at)[hand].end;
      const age = (time - at) / SPARK;
      const rays = Array.from({ length: 9 }, (_, index) => {
        const angle = (index / 9) * 2 * Math.PI + at;
        // Rays start at 34 to 62 or 76 units from the centre and end at 96 to 110 or 124. The
        // square root sends the outer tips ahead early on, so the rays stretch before they shrink.
        const [from, to] = [34 + 62 * age, 62 + 48 * Math.sqrt(age) + (index % 2) * 14];
        const point = (far: number) =>
          `${round(x + 40 + Math.cos(angle) * far)} ${round(y - 8 + Math.sin(angle) * far)}`;
        return `M${point(from)}L${point(to)}`;
      });
      return `<path d="${rays.join('')}" stroke="#fff" stroke-width="${round(6 * (1 - age) + 1)}" stroke-linecap="round"/>`;
    })
    .join('');
}

interface Actor extends Omit<Placing, 'pose'> {
  slug: string;
  palette: Palette;
  getStance: (time: number) => Stance;
  /** Moves whose hits get sparks. */
  moves?: readonly Move[];
}

/** Draws an animated fighter at the given time. */
export function film(time: number, actor: Actor): string {
  // What remains in `placing`, such as `lean` or `extra`, goes on to `place` unchanged.
  const { getStance, moves = [], palette, slug, ...placing } = actor;
  const side = placing.isMirrored ? -placing.scale : placing.scale;
  const put = (content: string) =>
    content &&
    `<g transform="translate(${round(placing.x)} ${round(placing.y)}) scale(${side} ${placing.scale})">${content}</g>`;
  return [
    put(drawTrail(getStance, time, palette.light)),
    place(slug, palette, { ...placing, pose: getStance(time) }),
    put(drawSparks(getStance, time, moves)),
  ].join('');
}
