/** The logo mark: a V whose right arm is the three ropes of a ring, on a 100 by 100 grid. */
export const POST = 'M0 8H28L64 92H36z';
export const ROPES =
  'M72 8H100L90.57 30H62.57zM60 36H88L78.57 58H54.43L52.5 53.5zM57 64H76L66.5 86.17z';

const RED = '#e5141a';
const AMBER = '#ffb81c';
const NIGHT = '#0b0c10';

const vantorMark = (post: string, ropes: string): string =>
  `<path fill="${post}" d="${POST}"/><path fill="${ropes}" d="${ROPES}"/>`;

const vantorWordmark = (ropes: string): string =>
  `${vantorMark('#fff', ropes)}<text x="84" y="92" font-size="114" fill="#fff" font-family="Heading">ANTOR</text>`;

/** An H whose crossbar is a wave, on a 100 by 100 grid. */
const harbourMark = (posts: string, wave: string): string =>
  `<path fill="${posts}" d="M8 8h22v84H8zM70 8h22v84H70z"/><path fill="none" stroke="${wave}" stroke-width="13" stroke-linecap="round" d="M6 54c15-18 29-14 44-4s29 14 44-4"/>`;

export const WORDMARK_WIDTH = 410;

export interface Brand {
  realm: string;
  accent: string;
  background: string;
  /** The light in the arena, from its centre outwards. */
  glow: [string, string];
  mark: (main: string, accent: string) => string;
  /** The name with the logo mark, `WORDMARK_WIDTH` by 100. */
  wordmark: string;
  /** Replaces `wordmark` in the large logo if the accent would vanish on the splash's colour. */
  largeWordmark?: string;
  tagline: string;
}

export const brands: Brand[] = [
  {
    realm: 'qor.vantor',
    accent: RED,
    background: NIGHT,
    glow: ['#4a0f13', '#24090d'],
    mark: vantorMark,
    wordmark: vantorWordmark(RED),
    largeWordmark: vantorWordmark('#fff'),
    tagline: 'FIGHT NIGHTS',
  },
  {
    realm: 'qor.second',
    accent: AMBER,
    background: '#101418',
    glow: ['#1c3a52', '#13222f'],
    mark: harbourMark,
    wordmark: `${harbourMark('#fff', AMBER)}<g font-family="Heading" fill="#fff"><text x="114" y="58" font-size="70" textLength="290">HARBOUR</text><text x="114" y="92" font-size="34" fill="${AMBER}" textLength="286">LEAGUE</text></g>`,
    tagline: 'LIVE AND ON DEMAND',
  },
];

export const svg = (width: number, height: number, viewBox: string, content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}">${content}</svg>`;
