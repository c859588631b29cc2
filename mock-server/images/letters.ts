/** A condensed stroke alphabet, 20 units high: it needs no font and looks the same everywhere. */
const glyphs: Record<string, [width: number, path: string]> = {
  A: [8, 'M0 20V2L2 0H6L8 2V20M0 12H8'],
  B: [8, 'M0 0H6L8 2V8L6 10H0M6 10L8 12V18L6 20H0V0'],
  C: [8, 'M8 5V2L6 0H2L0 2V18L2 20H6L8 18V15'],
  D: [8, 'M0 0H5L8 3V17L5 20H0Z'],
  E: [7, 'M7 0H0V20H7M0 10H5.5'],
  F: [7, 'M7 0H0V20M0 10H5.5'],
  G: [8, 'M8 5V2L6 0H2L0 2V18L2 20H6L8 18V11H5'],
  H: [8, 'M0 0V20M8 0V20M0 10H8'],
  I: [0, 'M0 0V20'],
  J: [7, 'M7 0V18L5 20H2L0 18V15'],
  K: [8, 'M0 0V20M8 0V1L1 9.5V10.5L8 19V20'],
  L: [7, 'M0 0V20H7'],
  M: [11, 'M0 20V0H1L5.5 10L10 0H11V20'],
  N: [8, 'M0 20V0H.5L7.5 20H8V0'],
  O: [8, 'M2 0H6L8 2V18L6 20H2L0 18V2Z'],
  P: [8, 'M0 20V0H6L8 2V9L6 11H0'],
  Q: [8, 'M2 0H6L8 2V18L6 20H2L0 18V2ZM5 15L8 19V20'],
  R: [8, 'M0 20V0H6L8 2V9L6 11H0M5 11L8 16V20'],
  S: [8, 'M8 5V2L6 0H2L0 2V8L2 10H6L8 12V18L6 20H2L0 18V15'],
  T: [8, 'M0 0H8M4 0V20'],
  U: [8, 'M0 0V18L2 20H6L8 18V0'],
  V: [9, 'M0 0V2L4 20H5L9 2V0'],
  W: [13, 'M0 0V2L3 20H3.8L6.5 6L9.2 20H10L13 2V0'],
  X: [9, 'M0 0V2L9 18V20M9 0V2L0 18V20'],
  Y: [9, 'M0 0V2L4.5 11L9 2V0M4.5 11V20'],
  Z: [8, 'M0 0H8V1.5L0 18.5V20H8'],
  0: [8, 'M2 0H6L8 2V18L6 20H2L0 18V2Z'],
  1: [3.5, 'M0 3L3 0H3.5V20'],
  2: [8, 'M0 5V2L2 0H6L8 2V7L0 17V20H8'],
  3: [8, 'M0 4V2L2 0H6L8 2V8L6 10H3M6 10L8 12V18L6 20H2L0 18V16'],
  4: [8.5, 'M6.5 20V0H5.5L0 12V14H8.5'],
  5: [8, 'M8 0H0V8.5H6L8 10.5V18L6 20H2L0 18V16'],
  6: [8, 'M8 4V2L6 0H2L0 2V18L2 20H6L8 18V11L6 9H0'],
  7: [8, 'M0 0H8V2L3 18V20'],
  8: [8, 'M2 0H6L8 2V8L6 10L8 12V18L6 20H2L0 18V12L2 10L0 8V2ZM2 10H6'],
  9: [8, 'M0 16V18L2 20H6L8 18V2L6 0H2L0 2V9L2 11H8'],
  '-': [4, 'M0 10H4'],
  ':': [0, 'M0 6V6.1M0 15V15.1'],
  "'": [0, 'M0 0V3'],
  ' ': [3, ''],
};

/**
 * Strokes are centred on their paths, so half of this, 1.85 units, sticks out on each side of a
 * glyph.
 */
const STROKE = 3.7;
const GAP = 1.7;
/** Glyph height including the stroke. */
const HEIGHT = 20 + STROKE;

export interface Lettering {
  /** `x` is the position of the anchor, `y` of the top edge. */
  x: number;
  /**
   * Stays fixed when maxWidth shrinks the word, so the space gained is below it.
   */
  y: number;
  height: number;
  colour: string;
  anchor?: 'start' | 'middle' | 'end';
  /** Longer words are scaled down to fit. */
  maxWidth?: number;
  opacity?: number;
}

/**
 * NFD splits an accented letter into its base and a mark. The mark has no glyph and is dropped, so
 * "é" is drawn as E; other unknown characters also vanish without taking up space.
 */
const toGlyphs = (text: string) =>
  [...text.normalize('NFD').toUpperCase()].flatMap(letter => {
    const glyph = glyphs[letter];
    return glyph ? [glyph] : [];
  });

/**
 * Starting at -GAP cancels the gap after the last glyph: "KO" is 8 + 3.7 + 1.7 + 8 + 3.7 = 25.1
 * units wide. Text without glyphs gives -1.7, which fitHeight raises to 1 before it divides.
 */
const measure = (text: string): number =>
  toGlyphs(text).reduce((width, [advance]) => width + advance + STROKE + GAP, -GAP);

/** The largest text height that fits the given width. */
export const fitHeight = (text: string, width: number): number =>
  (width / Math.max(1, measure(text))) * HEIGHT;

export function drawWord(text: string, lettering: Lettering): string {
  const {
    anchor = 'start',
    colour,
    maxWidth = Number.POSITIVE_INFINITY,
    opacity,
    x,
    y,
  } = lettering;
  // Without maxWidth the fitted height is infinite and the requested one wins. For "KO" at height
  // 120 and maxWidth 100, the fit is 100 / 25.1 * 23.7 = 94.4, so the word is drawn 94.4 high and
  // exactly 100 wide.
  const height = Math.min(lettering.height, fitHeight(text, maxWidth));
  const scale = height / HEIGHT;
  const width = measure(text) * scale;
  const left = x - (anchor === 'middle' ? width / 2 : anchor === 'end' ? width : 0);
  // Half a stroke in, so that the left edge of the ink, not the centre of the stroke, lies on the
  // anchor.
  let pen = STROKE / 2;
  const paths = toGlyphs(text).map(([advance, path]) => {
    // A space has an empty path and adds no element, but the pen still moves on below.
    const drawn = path && `<path transform="translate(${pen.toFixed(1)})" d="${path}"/>`;
    pen += advance + STROKE + GAP;
    return drawn;
  });
  // Transforms apply from right to left: the half stroke is added in glyph units, then scaled,
  // then moved into place. This puts the ink's top edge at y.
  const place = `translate(${left.toFixed(1)} ${y.toFixed(1)}) scale(${scale.toFixed(3)}) translate(0 ${STROKE / 2})`;
  // Square caps lengthen open ends by half a stroke, which also turns the colon's tiny strokes
  // into visible dots.
  return `<g transform="${place}" fill="none" stroke="${colour}" stroke-width="${STROKE}" stroke-linecap="square" stroke-miterlimit="3"${opacity ? ` opacity="${opacity}"` : ''}>${paths.join('')}</g>`;
}
