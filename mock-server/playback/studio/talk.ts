import { createRandom } from '../../content/createRandom';
import { drawWord } from '../../images/letters';
import { violet } from '../../images/palettes';
import { microphone } from '../../images/scenes';
import { type Stance, stances } from '../../images/stances';
import { film, look } from './cameras';
import { drawBeams, drawColours, drawCrowd, drawDusk, HEIGHT, WIDTH } from './hall';
import { clamp } from './moves';
import type { Film, Shot } from './Shot';

const MIDDLE = WIDTH / 2;
const CENTRE = [MIDDLE, HEIGHT / 2] as const;

const LAMPS = [260, 640, 1020];

/** The interview backdrop. */
const drawWall = (time: number): string => {
  const words = Array.from({ length: 5 }, (_, row) =>
    [0, 1, 2].map(column =>
      drawWord('FIGHT NIGHT', {
        x: -200 + column * 620 + (row % 2) * 300,
        y: 20 + row * 150,
        height: 84,
        colour: violet.ground,
        opacity: 0.2,
      }),
    ),
  ).flat();
  return drawColours(time, violet, violet, words.join('')) + drawBeams(time, LAMPS, 0.9);
};

/** Camera flashes at random times and positions. */
const getFlashes = (seed: string, seconds: number) => {
  const random = createRandom(seed);
  return Array.from({ length: seconds * 1.5 }, () => ({
    at: random.below(seconds * 100) / 100,
    x: 120 + random.below(WIDTH - 240),
    y: 520 + random.below(70),
  }));
};
const drawFlashes = (time: number, flashes: ReturnType<typeof getFlashes>): string =>
  flashes
    .filter(({ at }) => time >= at && time < at + 0.2)
    .map(
      ({ at, x, y }) =>
        `<circle cx="${x}" cy="${y}" r="150" fill="url(#glow)" opacity="${(1 - (time - at) * 5).toFixed(2)}"/><circle cx="${x}" cy="${y}" r="12" fill="#fff"/>`,
    )
    .join('');

/** The stance of someone speaking and gesturing. */
const speak = (time: number): Stance => {
  const stress = Math.sin(time * 7) * clamp(0.5 + Math.sin(time * 1.7));
  const { lead, rear } = stances.speak;
  return {
    ...stances.speak,
    nod: 2 + 3 * stress + 3 * Math.sin(time * 0.9),
    lead: { ...lead, end: [lead.end[0], lead.end[1] + stress] },
    rear: {
      ...rear,
      joint: [-70, 110],
      end: [-6 + 16 * Math.sin(time * 1.9), 126 + 22 * Math.sin(time * 1.4) + 5 * stress],
    },
  };
};

const speaker = (seconds: number, slug: string, near: number, isMirrored = false): Shot => {
  const flashes = getFlashes(slug, seconds);
  return {
    seconds,
    noises: flashes.map(({ at }) => ({ at, kind: 'flash' })),
    draw: time => {
      const person = film(time, {
        slug,
        palette: violet,
        getStance: speak,
        x: MIDDLE - (isMirrored ? -20 : 20) * near,
        y: 200 + 90 * near,
        scale: 1.2 * near,
        isMirrored,
        extra: microphone(violet),
      });
      const people = { y: 600, scale: 1.7, colour: violet.ground, phones: 0.35 };
      return [
        look(drawWall(time), CENTRE, 1.02 + time * 0.004),
        look(person, CENTRE, 1 + time * 0.012),
        look(drawCrowd(time, people), CENTRE, 1 + time * 0.006),
        drawDusk(),
        drawFlashes(time, flashes),
      ].join('');
    },
  };
};

export const talk: Film = {
  crowd: 0.25,
  shots: [
    speaker(8, 'halgrey', 1.4),
    speaker(4, 'nordheimen', 1.9, true),
    speaker(4, 'halgrey', 2.1),
    speaker(4, 'nordheimen', 1.4, true),
  ],
};
