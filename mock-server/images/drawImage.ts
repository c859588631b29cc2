/*
 * Wraps a drawing in an svg element that separates the canvas from the output size. Each shape has
 * a fixed canvas in `sizes`, which the drawing functions use for their coordinates; the requested
 * pixels only set the width and height, and the viewBox does the scaling. `drawImage` settles the
 * sizes first and then lets `drawContent` choose the drawing function for the shape.
 */
import { createRandom } from '../content/createRandom';
import type { Canvas } from './backdrops';
import { drawAvatar } from './drawAvatar';
import type { Shape } from './getSampleImageUrl';
import { drawWord, fitHeight } from './letters';
import { corners, pickPalette, type StyleName } from './palettes';
import { drawCutout, drawPortrait, drawScene } from './scenes';

type Size = Pick<Canvas, 'width' | 'height'>;

/**
 * The Record type forces an entry for each `Shape`, and `isShape` accepts exactly these keys.
 */
const sizes: Record<Shape, Size> = {
  wide: { width: 1280, height: 720 },
  poster: { width: 800, height: 1120 },
  cover: { width: 800, height: 880 },
  square: { width: 800, height: 800 },
  hero: { width: 1600, height: 900 },
  tallHero: { width: 900, height: 1170 },
  portrait: { width: 600, height: 600 },
  avatar: { width: 400, height: 400 },
  cutout: { width: 600, height: 1000 },
  logo: { width: 600, height: 240 },
  title: { width: 1000, height: 400 },
};

/**
 * Narrows an arbitrary string to `Shape`; inherited names such as "toString" are rejected.
 */
export const isShape = (value: string): value is Shape => Object.hasOwn(sizes, value);

/** A generic logo: the name on a slanted background. */
function drawLogo(name: string, style: StyleName, { height, width }: Size): string {
  const { accent, field, light } = pickPalette(style, createRandom(`logo ${name}`));
  // The first word gets the large line and the others share a smaller one: "One Two Three" is set
  // as "One" above "Two Three".
  const [first = '', ...others] = name.split(' ');
  const rest = others.join(' ');
  const line = Math.min(height * 0.42, fitHeight(first, width * 0.78));
  // A single word is centred vertically. On the 240 high canvas, a line of 100.8 starts at 69.6,
  // or at 38.4 when a second line follows.
  const top = rest ? height * 0.16 : (height - line) / 2;
  return [
    `<path d="M${height * 0.2} 0H${width}L${width - height * 0.2} ${height}H0Z" fill="${field}"/>`,
    `<path d="M${height * 0.2} 0h${height * 0.12}L${height * 0.12} ${height}H0Z" fill="${accent}"/>`,
    drawWord(first, { x: width / 2, y: top, height: line, colour: light, anchor: 'middle' }),
    drawWord(rest, {
      x: width / 2,
      y: top + line * 1.22,
      height: line * 0.46,
      colour: light,
      anchor: 'middle',
      maxWidth: width * 0.7,
    }),
  ].join('');
}

/** A title treatment to overlay on another image. */
function drawTitle(name: string, { height, width }: Size): string {
  const lines = name.split(' ');
  // The words share one height, so the widest can shrink them all. Two words on a 400 high canvas
  // get at most 376 / 2.32, about 162.
  const line = Math.min(
    (height * 0.94) / (lines.length * 1.16),
    ...lines.map(word => fitHeight(word, width)),
  );
  return lines
    .map((word, index) =>
      drawWord(word, {
        x: 0,
        y: index * line * 1.16,
        height: line,
        colour: index % 2 ? corners.red.accent : corners.red.light,
      }),
    )
    .join('');
}

/** The share of a hero's height that is added above the scene, for the top bar and for crops. */
const HEADROOM = 0.12;

function drawContent(subject: string, shape: Shape, style: StyleName, size: Size): string {
  switch (shape) {
    case 'avatar':
      return drawAvatar(subject);
    case 'logo':
      return drawLogo(subject, style, size);
    case 'title':
      return drawTitle(subject, size);
    case 'cutout':
      return drawCutout(subject, size);
    case 'portrait':
      return drawPortrait(subject, style, size);
    default:
      return drawScene(subject, style, {
        ...size,
        hasNames: shape === 'poster',
        isCropped: shape === 'hero',
      });
  }
}

/** Draws an image at the requested size; a missing dimension keeps the aspect ratio. */
export function drawImage(
  subject: string,
  shape: Shape,
  style: StyleName,
  { height, width }: Partial<Size>,
): string {
  const full = sizes[shape];
  const ratio = full.width / full.height;
  // With only a height of 440, a cover becomes 440 × 800 / 880 = 400 wide. The height below is
  // derived from this width, so the width must be settled first.
  const renderedWidth = Math.round(width ?? (height ? height * ratio : full.width));
  const renderedHeight = Math.round(height ?? renderedWidth / ratio);
  // A hero is recomposed for a wider frame, where a centre crop would cut off the heads.
  const isHero = shape === 'hero';
  // A frame of 1600 by 600 gives a canvas 600 high instead of 900, so nothing needs cropping. For
  // a taller frame such as 800 by 800 the minimum keeps 900, and the sides are cropped.
  const size = isHero
    ? {
        ...full,
        height: Math.min(full.height, Math.round((full.width * renderedHeight) / renderedWidth)),
      }
    : full;
  // A negative top moves the window up without enlarging it: a 900 high hero shows y from -108 to
  // 792.
  const top = isHero ? -Math.round(size.height * HEADROOM) : 0;
  // Logos and titles are never cropped; other images fill their frame.
  const fit = shape === 'logo' || shape === 'title' ? 'meet' : 'slice';
  // Title words start at x 0, so a title stays at the left edge of a wider frame, while other
  // shapes are centred.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${renderedWidth}" height="${renderedHeight}" viewBox="0 ${top} ${size.width} ${size.height}" preserveAspectRatio="${shape === 'title' ? 'xMinYMid' : 'xMidYMid'} ${fit}">${drawContent(subject, shape, style, size)}</svg>`;
}
