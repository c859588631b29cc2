import type { Random } from '../content/createRandom';
import { drawWord, fitHeight } from './letters';
import type { Palette } from './palettes';

export interface Canvas {
  width: number;
  height: number;
  palette: Palette;
  /** Palette for the other half of a two-fighter image. */
  second: Palette;
  random: Random;
  /** Whether the image includes the fighters' names, for use without a caption. */
  hasNames: boolean;
  /** Whether screens crop the image to their own shape, so that lettering must avoid its edges. */
  isCropped?: boolean;
}

export const isTall = ({ height, width }: Canvas) => height >= width;

const polygon = (points: number[][], fill: string, opacity = 1) =>
  `<path d="M${points.map(point => point.map(value => Math.round(value)).join(' ')).join('L')}Z" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;

/** Backgrounds extend one height above the canvas, where a cropped image has its headroom. */
const drawBase = ({ height, palette, width }: Canvas) =>
  `<rect y="${-height}" width="${width}" height="${2 * height}" fill="${palette.field}"/>`;

/** A slanted, full-height band. */
const band = ({ height }: Canvas, x: number, width: number, fill: string, opacity = 1) => {
  const lean = height * 0.32;
  return polygon(
    [
      [x + 2 * lean, -height],
      [x + width + 2 * lean, -height],
      [x + width, height],
      [x, height],
    ],
    fill,
    opacity,
  );
};

/** A faint word repeated across the whole image. */
function drawTexture({ height, palette, width }: Canvas, word: string): string {
  const size = Math.min(height * 0.3, fitHeight(word, width * 1.04));
  const step = size * 1.16;
  return Array.from({ length: Math.ceil(height / step) + 1 }, (_, index) =>
    drawWord(word, {
      x: width * (index % 2 ? -0.04 : 0.06),
      y: height * 0.03 + (index - 1) * step,
      height: size,
      colour: palette.ground,
      opacity: 0.16,
    }),
  ).join('');
}

/** A solid background with slanted bands and an optional repeated word. */
export function drawField(canvas: Canvas, word = ''): string {
  const { height, palette, random, width } = canvas;
  const start = width * (0.1 + random.below(40) / 100) - height * 0.16;
  return [
    drawBase(canvas),
    band(canvas, start, width * 0.44, palette.deep),
    band(canvas, start + width * 0.52, width, palette.ground, 0.28),
    word && drawTexture(canvas, word),
    band(canvas, start + width * 0.47, width * 0.025, palette.accent),
  ].join('');
}

/** A split background with one colour per fighter and a divider. */
export function drawSides(canvas: Canvas, hasLine = true): string {
  const { height, palette, second, width } = canvas;
  const middle = width / 2 - height * 0.16;
  return [
    drawBase(canvas),
    band(canvas, middle - width * 0.3, width * 0.14, palette.deep),
    band(canvas, middle, width * 1.5, second.field),
    band(canvas, middle + width * 0.2, width * 0.14, second.deep),
    hasLine ? band(canvas, middle - width * 0.006, width * 0.012, palette.light) : '',
  ].join('');
}

/** Rays bursting from a point of impact. */
export function drawBurst(canvas: Canvas, x: number, y: number) {
  const { height, palette, random, width } = canvas;
  const far = width + height;
  const rays = Array.from({ length: 13 }, (_, index) => {
    const angle = (index / 13) * 2 * Math.PI + random.below(30) / 100;
    const spread = 0.04 + random.below(10) / 100;
    return polygon(
      [
        [x, y],
        [x + Math.cos(angle - spread) * far, y + Math.sin(angle - spread) * far],
        [x + Math.cos(angle + spread) * far, y + Math.sin(angle + spread) * far],
      ],
      index % 4 ? palette.deep : palette.accent,
    );
  });
  return drawBase(canvas) + rays.join('');
}

/** The names at the bottom of a poster, one per line. */
export function drawNames({ hasNames, height, palette, width }: Canvas, names: string[]): string {
  if (!hasNames) return '';
  const line = Math.min(width * 0.17, ...names.map(name => fitHeight(name, width * 0.86)));
  const gap = line * 0.2;
  const top = height - width * 0.08 - names.length * line - (names.length - 1) * gap;
  return [
    `<rect y="${Math.round(top - width * 0.2)}" width="${width}" height="${Math.round(height - top + width * 0.2)}" fill="url(#foot)"/>`,
    ...names.map((name, index) =>
      drawWord(name, {
        x: width * 0.07,
        y: top + index * (line + gap),
        height: line,
        colour: index % 2 ? palette.accent : palette.light,
      }),
    ),
  ].join('');
}
