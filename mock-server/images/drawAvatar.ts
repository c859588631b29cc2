/*
 * Draws cartoon faces on a gradient and lists the URLs under which they can be requested. The
 * `avatars` table drives both: its keys become the subjects of the URLs, and `drawAvatar` looks
 * the subject up again. The faces are plain path strings, built once when the module loads. The
 * result is a fragment without an svg element, which the caller must add.
 */
import type { Caller } from '../http/ServiceEnv';
import { getSampleImageUrl } from './getSampleImageUrl';

const INK = '#1b1b24';
const stroke = (path: string, colour = INK, width = 16) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
const shape = (path: string, colour = INK) => `<path d="${path}" fill="${colour}"/>`;
/**
 * The highlight sits 5 to the right of the pupil's centre and 9 above it, so `eye(145)` puts it at
 * 150, 191.
 */
const eye = (x: number) =>
  `<ellipse cx="${x}" cy="200" rx="17" ry="24" fill="${INK}"/><circle cx="${x + 5}" cy="191" r="6" fill="#fff"/>`;

/**
 * The two eyes lie 55 either side of x 200, the middle of the canvas.
 */
const EYES = eye(145) + eye(255);
const SMILE = stroke('M150 272Q200 315 250 272');
const GRIN =
  shape('M138 262H262Q256 330 200 330T138 262Z') + shape('M152 262H248L243 282H157Z', '#fff');

/** Two background colours and a face. */
const avatars: Record<string, [string, string, string]> = {
  rookie: [
    '#ff8a5c',
    '#e8384f',
    shape('M0 96H400V146H0Z', '#fff') + stroke('M0 121H400', '#e8384f', 12) + EYES + SMILE,
  ],
  cub: ['#ffe066', '#ffa22e', stroke('M120 208Q145 176 170 208M230 208Q255 176 280 208') + GRIN],
  ace: [
    '#5ee0f0',
    '#2a7de8',
    shape('M80 168H320V196Q316 244 262 244T208 196H192Q192 244 138 244T80 196Z') +
      stroke('M170 296Q220 312 256 276'),
  ],
  champ: [
    '#c792ff',
    '#7b46e8',
    shape('M128 132L114 56L164 90L200 40L236 90L286 56L272 132Z', '#ffd84d') + EYES + GRIN,
  ],
  coach: [
    '#8be8a0',
    '#17a673',
    shape('M0 0H400V112H0Z', '#12394a') +
      stroke('M0 118H400', '#fff', 26) +
      EYES +
      shape('M200 256Q160 236 124 292Q170 304 200 280Q230 304 276 292Q240 236 200 256Z'),
  ],
  southpaw: ['#ff9ecb', '#ec4899', eye(145) + stroke('M232 204Q255 184 280 204') + SMILE],
  masked: [
    '#7aa2ff',
    '#3f4fd8',
    shape(
      'M200 186Q130 112 62 140Q70 250 150 246Q186 242 200 216Q214 242 250 246Q330 250 338 140Q270 112 200 186Z',
      '#fff',
    ) +
      EYES +
      stroke('M166 296Q200 316 234 296'),
  ],
  slugger: [
    '#ffc38a',
    '#f0752b',
    stroke('M112 148L176 170M288 148L224 170') +
      EYES +
      stroke('M158 290H242', INK, 46) +
      stroke('M160 290H240', '#fff', 22),
  ],
};

export const getAvatarUrls = (caller: Pick<Caller, 'origin' | 'realm'>) =>
  Object.keys(avatars).map(name => getSampleImageUrl(caller, 'avatar', name));

/** A profile avatar on a 400 by 400 canvas. */
export function drawAvatar(name: string): string {
  // The own-key check keeps names such as "constructor" from matching inherited members. An
  // unknown name destructures an empty array, so the defaults apply: a grey gradient with plain
  // eyes and a smile.
  const [from = '#777', to = '#444', face = EYES + SMILE] = Object.hasOwn(avatars, name)
    ? (avatars[name] ?? [])
    : [];
  // The gradient runs from the top left to the bottom right, since x1 and y1 default to 0. Its id
  // is fixed, so two avatars in one SVG document would clash.
  return `<linearGradient id="a" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient><rect width="400" height="400" fill="url(#a)"/>${face}`;
}
