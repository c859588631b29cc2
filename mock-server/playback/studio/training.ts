import { amber, mix, type Palette } from '../../images/palettes';
import { type Stance, stances } from '../../images/stances';
import { film, look } from './cameras';
import { closeUp } from './closeUp';
import { drawBeams, drawColours, drawDusk, HEIGHT, WIDTH } from './hall';
import { breathe, fight, getBlows, type Move } from './moves';
import type { Film, Shot } from './Shot';

const MIDDLE = WIDTH / 2;
const CENTRE = [MIDDLE, HEIGHT / 2] as const;
const WINDOWS = [120, 420, 720, 1020, 1320];
const FIGHTER = { slug: 'morrowby', palette: amber };

/** A punching bag hanging from `x`, rotated by `swing` degrees. */
const drawBag = (x: number, swing: number, { accent, ground, light }: Palette, scale = 1) =>
  `<g transform="translate(${x} -60) rotate(${swing.toFixed(2)}) scale(${scale})"><path d="M0 0V150M-40 190L0 150L40 190" fill="none" stroke="${light}" stroke-width="6"/><rect x="-62" y="186" width="124" height="380" rx="22" fill="${ground}"/><path d="M-62 262h124v26h-124Z" fill="${accent}"/><path d="M-62 208q0-22 22-22h8v380h-8q-22 0-22-22Z" fill="${accent}" opacity=".5"/></g>`;

/** A gym with high windows and idle punching bags. */
const drawGym = (time: number): string => {
  const colour = mix(amber.deep, amber.ground, 0.35);
  const idle = { ...amber, ground: colour, accent: colour, light: colour };
  return [
    look(drawColours(time, amber) + drawBeams(time, WINDOWS, 1.3), CENTRE, 1.05),
    ...[90, 1010, 1200].map((x, index) => drawBag(x, Math.sin(time + index), idle, 0.62)),
    `<rect x="-100" y="560" width="${WIDTH + 200}" height="300" fill="${amber.ground}"/>`,
  ].join('');
};

const punches: Move[] = [
  { at: 0.5, kind: 'jab', lands: true },
  { at: 1.3, kind: 'jab', lands: true },
  { at: 1.7, kind: 'cross', lands: true },
  { at: 3.1, kind: 'slip' },
  { at: 3.6, kind: 'cross', lands: true },
  { at: 4.8, kind: 'jab', lands: true },
  { at: 5.2, kind: 'cross', lands: true },
  { at: 5.8, kind: 'jab', lands: true },
  { at: 7, kind: 'cross', lands: true },
];

/** The bag's angle: every punch adds a damped swing. */
const getSwing = (time: number): number =>
  getBlows(punches).reduce((angle, { at }) => {
    const since = time - at;
    return since < 0 ? angle : angle - 5 * Math.sin(since * 3.4) * Math.exp(-since * 1.5);
  }, 0);

const bag: Shot = {
  seconds: 8,
  noises: getBlows(punches).map(({ at }) => ({ at, kind: 'blow' })),
  draw: time => {
    const fighter = film(time, {
      ...FIGHTER,
      moves: punches,
      getStance: at => fight(at, punches),
      x: MIDDLE - 190,
      y: 264,
      scale: 1.42,
    });
    return [
      drawGym(time),
      look(drawBag(MIDDLE + 204, getSwing(time), amber) + fighter, [MIDDLE, 340], 1 + time * 0.01),
      drawDusk(),
    ].join('');
  },
};

const TURNS = 2.1;

/** Skipping rope, two turns per second. */
const rope: Shot = {
  seconds: 4,
  noises: Array.from({ length: 8 }, (_, index) => ({
    at: (index + 0.45) / TURNS,
    kind: 'step',
  })),
  draw: time => {
    const turn = time * TURNS * 2 * Math.PI;
    const height = 22 * Math.max(0, Math.sin(turn + 2.2));
    const { lead, rear } = stances.stare;
    const wrist = [6 * Math.cos(turn), 6 * Math.sin(turn)] as const;
    const stance: Stance = {
      ...stances.stare,
      rear: { ...rear, joint: [-78, 96], end: [-96 + wrist[0], 158 + wrist[1]] },
      lead: { ...lead, joint: [76, 92], end: [98 + wrist[0], 150 + wrist[1]] },
    };
    // The middle of the rope circles the body: over the head and under the feet.
    const middle = Math.round(150 + 310 * Math.cos(turn));
    const bend = Math.round(150 + 190 * Math.cos(turn));
    const isBehind = Math.sin(turn) > 0;
    const path = `<path d="M-96 162C-180 ${bend} -130 ${middle} 0 ${middle}S182 ${bend} 98 154" fill="none" stroke="${amber.light}" stroke-width="5"/>`;
    const scale = 1.08;
    const place = `translate(${MIDDLE} ${212 - height}) scale(${scale})`;
    const jumper = film(time, {
      ...FIGHTER,
      getStance: () => stance,
      x: MIDDLE,
      y: 212 - height,
      scale,
    });
    const loop = `<g transform="${place}">${path}</g>`;
    return [
      drawGym(time),
      look(isBehind ? loop + jumper : jumper + loop, CENTRE, 1 + time * 0.01),
      drawDusk(),
    ].join('');
  },
};

/** The fighter at rest. */
const rest: Shot = {
  seconds: 4,
  draw: time => {
    const fighter = film(time, {
      ...FIGHTER,
      getStance: at => breathe(stances.arms, at, 4),
      x: MIDDLE,
      y: 330,
      scale: 1.9,
    });
    return [drawGym(time), look(fighter, CENTRE, 1 + time * 0.015), drawDusk()].join('');
  },
};

export const training: Film = {
  crowd: 0,
  shots: [
    bag,
    closeUp({
      ...FIGHTER,
      drawBackground: drawGym,
      moves: [
        { at: 0.9, kind: 'jab' },
        { at: 2.4, kind: 'cross' },
      ],
    }),
    rope,
    rest,
  ],
};
