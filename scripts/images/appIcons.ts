import { mark, NIGHT, svg } from './brand';
import type { Picture } from './images';

const SIZE = 1024;

/** An H whose crossbar is a wave, on a 100 by 100 grid. */
const harbourMark = (posts: string, wave: string): string =>
  `<path fill="${posts}" d="M8 8h22v84H8zM70 8h22v84H70z"/><path fill="none" stroke="${wave}" stroke-width="13" stroke-linecap="round" d="M6 54c15-18 29-14 44-4s29 14 44-4"/>`;

const brands = [
  { realm: 'qor.vantor', background: NIGHT, logo: mark() },
  { realm: 'qor.second', background: '#101418', logo: harbourMark('#f5f7fa', '#ffb81c') },
];

function square(name: string, logo: string, share: number, background = 'none'): Picture {
  const side = 100 / share;
  const start = (100 - side) / 2;
  const backdrop = `<rect x="${start}" y="${start}" width="${side}" height="${side}" fill="${background}"/>`;
  const html = svg(SIZE, SIZE, `${start} ${start} ${side} ${side}`, backdrop + logo);
  return { name: `appIcons/${name}`, width: SIZE, height: SIZE, scales: [1], html };
}

/** Each realm's icon, and its logo alone within the safe zone of an adaptive icon or a splash. */
export const appIcons = brands.flatMap(({ realm, background, logo }) => [
  square(`${realm}-icon`, logo, 0.6, background),
  square(`${realm}-logo`, logo, 0.44),
]);
