import { glyphs } from '../../src/uikit/icons/glyphs/glyphs';
import type { Glyph } from '../../src/uikit/icons/glyphs/shapes';
import { appIcons } from './appIcons';
import { type Brand, brands, svg, WORDMARK_WIDTH } from './brand';
import { tabImages } from './tabImages';

export interface ImageAsset {
  /** File name in src/assets/images, without the extension. */
  name: string;
  /** In points. */
  width: number;
  height: number;
  /** Pixel densities; the file for the first one has no suffix. */
  scales: number[];
  html: string;
}

const DENSITIES = [1, 2, 3];

function glyphImage(name: string, glyph: Glyph, size: number, scales: number[]): ImageAsset {
  const paths = glyph.map(({ path, isLine, lineWidth = 2 }) =>
    isLine
      ? `<path d="${path}" fill="none" stroke="#fff" stroke-width="${lineWidth}" stroke-linecap="round" stroke-linejoin="round"/>`
      : `<path d="${path}" fill="#fff" fill-rule="evenodd"/>`,
  );
  const html = svg(size, size, '0 0 24 24', paths.join(''));
  return { name, width: size, height: size, scales, html };
}

const menu: Glyph = [{ path: 'M3.5 6.5h17M3.5 12h11M3.5 17.5h17', isLine: true }];
const menuRtl: Glyph = [{ path: 'M3.5 6.5h17M9.500 12h11M3.5 17.5h17', isLine: true }];

const barImages = Object.entries({
  account: glyphs.Account,
  chevronLeft: glyphs.ArrowLeft,
  chevronRight: glyphs.ArrowRight,
  close: glyphs.Close,
  menu,
  'menu-rtl': menuRtl,
}).map(([name, glyph]) => glyphImage(name, glyph, 24, DENSITIES));

const tabs = Object.entries(tabImages).map(([name, glyph]) =>
  glyphImage(`tabIcons/${name}`, glyph, 72, [3]),
);

const logo = ({ wordmark }: Brand): ImageAsset => ({
  name: 'logo',
  width: 250,
  height: 56,
  scales: DENSITIES,
  html: svg(250, 56, `0 0 ${WORDMARK_WIDTH} 100`, wordmark),
});

const largeLogo = ({ tagline, wordmark, largeWordmark = wordmark }: Brand): ImageAsset => ({
  name: 'largeLogo',
  width: 172,
  height: 64,
  scales: DENSITIES,
  html: svg(
    172,
    64,
    `0 0 ${WORDMARK_WIDTH} 148`,
    `${largeWordmark}<text x="2" y="142" font-size="34" fill="#fff" fill-opacity=".75" font-family="Heading" textLength="400">${tagline}</text>`,
  ),
});

const sponsorLogo: ImageAsset = {
  name: 'sponsorLogo',
  width: 160,
  height: 40,
  scales: DENSITIES,
  html: svg(
    160,
    40,
    '0 0 160 40',
    '<rect x=".75" y=".75" width="158.5" height="38.5" rx="4" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="1.5"/><text x="80" y="25.500" font-size="15" fill="#fff" text-anchor="middle" font-family="Heading" textLength="132">OFFICIAL PARTNER</text>',
  ),
};

/** A spinner ring with a fading tail. */
const loader = ({ accent }: Brand): ImageAsset => ({
  name: 'loader',
  width: 40,
  height: 40,
  scales: DENSITIES,
  html: `<div style="width:40px;height:40px;border-radius:50%;background:conic-gradient(from 20deg,transparent 0 12%,${accent});-webkit-mask:radial-gradient(closest-side,transparent 15.4px,#000 16px 19.500px,transparent 20px)"></div>`,
});

/** A muted background with the logo mark centred, shown while an image loads. */
function placeholder({ mark }: Brand, name: string, width: number, height: number): ImageAsset {
  const size = Math.min(width, height) * 0.3;
  const [x, y] = [(width - size) / 2, (height - size) / 2];
  const content = `<defs><linearGradient id="g" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#22252d"/><stop offset="1" stop-color="#15171c"/></linearGradient></defs><rect width="${width}" height="${height}" fill="url(#g)"/><g transform="translate(${x} ${y}) scale(${size / 100})" opacity=".16">${mark('#fff', '#fff')}</g>`;
  return {
    name,
    width,
    height,
    scales: [1],
    html: svg(width, height, `0 0 ${width} ${height}`, content),
  };
}

/** Head-and-shoulders silhouette for a missing portrait. */
function portrait(name: string, from: string, to: string): ImageAsset {
  const content = `<defs><linearGradient id="g" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><rect width="300" height="300" fill="url(#g)"/><path fill="#fff" fill-opacity=".22" d="M150 62c32 0 50 24 48 56-1 24-10 44-22 54v20c12 10 64 16 88 44 8 10 12 36 13 64H23c1-28 5-54 13-64 24-28 76-34 88-44v-20c-12-10-21-30-22-54-2-32 16-56 48-56z"/>`;
  return {
    name,
    width: 300,
    height: 300,
    scales: [1],
    html: svg(300, 300, '0 0 300 300', content),
  };
}

/** A ring in an empty arena, darkened where text is overlaid. */
const landing = ({ accent, background, glow }: Brand): ImageAsset => ({
  name: 'landing-bg',
  width: 540,
  height: 960,
  scales: [1],
  html: svg(
    540,
    960,
    '0 0 540 960',
    `<defs>
      <radialGradient id="glow" cx=".5" cy=".3" r=".62"><stop stop-color="${glow[0]}"/><stop offset=".45" stop-color="${glow[1]}"/><stop offset="1" stop-color="${background}"/></radialGradient>
      <linearGradient id="beam" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#fff" stop-opacity=".2"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>
      <linearGradient id="floor" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#f3d9d2" stop-opacity=".24"/><stop offset="1" stop-color="#f3d9d2" stop-opacity="0"/></linearGradient>
      <linearGradient id="dusk" x1="0" y1="0" x2="0" y2="1"><stop offset=".42" stop-color="${background}" stop-opacity="0"/><stop offset=".78" stop-color="${background}"/></linearGradient>
      <filter id="soft"><feGaussianBlur stdDeviation="9"/></filter>
    </defs>
    <rect width="540" height="960" fill="url(#glow)"/>
    <g filter="url(#soft)" fill="url(#beam)">
      <path d="M262 0h16l190 500H72z"/><path d="M60 0h14l250 500H30z" opacity=".7"/><path d="M466 0h14l30 500H216z" opacity=".7"/>
    </g>
    <path d="M96 432h348l74 150H22z" fill="url(#floor)"/>
    <g fill="none" stroke-linecap="round">
      <path d="M96 330h348M96 364h348M96 398h348" stroke="#fff" stroke-opacity=".32" stroke-width="2.5"/>
      <path d="M96 330L-30 372M96 364L-30 424M96 398L-30 476M444 330l126 42M444 364l126 60M444 398l126 78" stroke="${accent}" stroke-opacity=".85" stroke-width="4"/>
      <path d="M96 314v120M444 314v120" stroke="#cfc4c4" stroke-opacity=".7" stroke-width="6"/>
    </g>
    <rect width="540" height="960" fill="url(#dusk)"/>`,
  ),
});

/** A rank number as tall as the adjacent card, which overlaps its trailing edge. */
function position(number: number, kind: 'default' | 'poster'): ImageAsset {
  const [width, height] = [kind === 'poster' ? 177 : 208, 400];
  const content = `<defs><linearGradient id="g" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#fff"/><stop offset="1" stop-color="#6d717c"/></linearGradient></defs><text x="4" y="392" font-size="540" fill="url(#g)" font-family="Number" textLength="${width - 12}" lengthAdjust="spacingAndGlyphs">${number}</text>`;
  return {
    name: `card-positions/${kind}-card-${number}`,
    width,
    height,
    scales: [1],
    html: svg(width, height, `0 0 ${width} ${height}`, content),
  };
}

const positions = Array.from({ length: 10 }, (_, index) => [
  position(index + 1, 'default'),
  position(index + 1, 'poster'),
]).flat();

const brandImages = brands.flatMap(brand =>
  [
    logo(brand),
    largeLogo(brand),
    loader(brand),
    landing(brand),
    placeholder(brand, 'card-dummy', 480, 270),
    placeholder(brand, 'poster-thumbnail', 300, 420),
    placeholder(brand, 'playlist-dummy', 400, 440),
    placeholder(brand, 'section-thumbnail', 300, 300),
  ].map(image => ({ ...image, name: `brands/${brand.realm}/${image.name}` })),
);

export const imageAssets: ImageAsset[] = [
  ...appIcons,
  ...barImages,
  ...tabs,
  ...positions,
  ...brandImages,
  sponsorLogo,
  portrait('headshot-placeholder', '#2a2d36', '#15171c'),
  portrait('profile-placeholder-blue', '#16407e', '#0b1830'),
  portrait('profile-placeholder-red', '#8a1417', '#2b0809'),
];
