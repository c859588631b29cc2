import { brands, svg } from './brand';
import type { ImageAsset } from './images';

const SIZE = 1024;

function square(name: string, logo: string, share: number, background = 'none'): ImageAsset {
  const side = 100 / share;
  const start = (100 - side) / 2;
  const backdrop = `<rect x="${start}" y="${start}" width="${side}" height="${side}" fill="${background}"/>`;
  const html = svg(SIZE, SIZE, `${start} ${start} ${side} ${side}`, backdrop + logo);
  return { name: `appIcons/${name}`, width: SIZE, height: SIZE, scales: [1], html };
}

/** Each realm's icon, and its logo alone within the safe zone of an adaptive icon or a splash. */
export const appIcons = brands.flatMap(({ realm, accent, background, mark }) => [
  square(`${realm}-icon`, mark('#fff', accent), 0.6, background),
  square(`${realm}-logo`, mark('#fff', accent), 0.44),
]);
