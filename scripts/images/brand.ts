/** The logo mark: a V whose right arm is the three ropes of a ring, on a 100 by 100 grid. */
const POST = 'M0 8H28L64 92H36z';
const ROPES = 'M72 8H100L90.57 30H62.57zM60 36H88L78.57 58H54.43L52.5 53.5zM57 64H76L66.5 86.17z';

export const RED = '#e5141a';
export const NIGHT = '#0b0c10';

export const mark = (post = '#fff', ropes = RED): string =>
  `<path fill="${post}" d="${POST}"/><path fill="${ropes}" d="${ROPES}"/>`;

/** The wordmark, with the logo mark as its first letter. */
export const wordmark = `${mark()}<text x="84" y="92" font-size="114" fill="#fff" font-family="Heading">ANTOR</text>`;
export const WORDMARK_WIDTH = 410;

export const svg = (width: number, height: number, viewBox: string, content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}">${content}</svg>`;
