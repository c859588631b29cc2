/*
 * Draws a fighter's head from fixed paths, with hair and beard chosen by `Looks`. The paths share
 * one coordinate system, and a single group moves and tilts them together to sit on the stance's
 * neck. Within the group, later parts cover earlier ones: hair behind the neck, skin, face, beard,
 * the front of the hair and finally the ear.
 */
import { round } from './shapes';
import { drawSkin, lit, type Tones } from './skin';
import type { Stance } from './stances';

/** The features that distinguish one fighter from another. */
export interface Looks {
  /**
   * These names are the keys of `hairs`, so a new style needs an entry there to compile.
   */
  hair: 'none' | 'short' | 'flat' | 'locs' | 'curls' | 'bun' | 'tail' | 'braid';
  hasBeard: boolean;
  hasTop: boolean;
  /** Body width factor; 1 is average. */
  build: number;
}

/**
 * Includes the neck, which reaches below y 104, the height that `drawHead` aligns with the
 * stance's neck. This overlap hides the joint with the trunk painted before it.
 */
const HEAD =
  'M28-2C48-3 60 8 60 25C60 30 58 33 59 36L66 49C67 52 65 53 61 53L62 58L60 61L61 66C58 68 60 72 59 76C57 83 49 85 41 82L36 80C37 94 41 102 50 108Q24 122-16 106C0 100 5 88 5 70C-5 57-6 40-3 25C2 8 12-2 28-2Z';
const EAR = 'M20 43C22 36 32 36 32 45C32 52 28 59 24 59C20 58 19 48 20 43Z';
/** Brow, eye and mouth. */
const FACE = 'M44 33Q51 29 58 33M48 40Q53 37 57 40M55 61H59';
/**
 * Follows the chin of `HEAD` closely; a change to that profile needs the same change here.
 */
const BEARD =
  'M25 52C27 62 33 66 42 66C46 62 52 57 61 56L58 61L61 66C58 68 60 72 59 78C57 89 46 90 38 85C30 80 24 72 25 52Z';
const CAP =
  'M28-6C50-7 61 5 60 18C52 15 42 17 36 25L33 38L26 42L24 60C18 64 12 68 7 74C-6 62-10 42-6 24C-1 6 10-5 28-6Z';
const LONG_CAP =
  'M28-7C50-8 62 4 60 20C50 14 40 18 34 28C30 38 18 40 8 46C-2 48-9 40-7 24C-2 6 10-6 28-7Z';
/**
 * Has the hairline of `CAP` with a raised, level top.
 */
const FLAT =
  'M60 18C52 15 42 17 36 25L33 38L26 42L24 60C18 64 12 68 7 74C-6 62-10 42-6 24L-5 0Q-4-10 5-11L53-10Q62-9 61-2Z';
const LOCS =
  'M-2 20C-20 30-22 60-26 92C-26 100-16 100-15 92C-17 104-14 112-8 110C-3 108-4 98-3 90C-2 102 2 108 8 104C14 100 8 84 12 66L26 42Z';
/**
 * Each pair is the centre of a circle with radius 12, drawn as two half arcs from its left edge:
 * 51, 6 starts at 39, 6.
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

/** Hair paths: `back` falls behind the neck, `cap` covers the head. */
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
 * The point 24, 104 of the paths lands on the neck, so a neck at 200, 150 translates the group by
 * 176, 46. The nod turns the head around 20, 92, close to that point, which keeps it attached.
 */
export function drawHead({ neck: [x, y], nod }: Stance, looks: Looks, tones: Tones): string {
  const { back, cap } = hairs[looks.hair];
  // Absent parts leave undefined or false in the list. The filter removes them, since joining
  // would write false into the SVG as text.
  return [
    `<g transform="translate(${round(x - 24)} ${round(y - 104)}) rotate(${round(nod)} 20 92)">`,
    back && lit(back, tones.hair, tones.rim, 3),
    // Drawn under the face, so that only the hair's outer edge gets the rim light.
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
