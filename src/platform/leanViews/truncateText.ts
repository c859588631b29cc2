import { weakMapMemoize } from 'reselect';

const canvas = document.createElement('canvas').getContext('2d');

function measure(font: string, text: string): number {
  if (!canvas) return 0;
  canvas.font = font;
  return canvas.measureText(text).width;
}

/** Cached, because the same titles come into view again and again. */
const truncate = weakMapMemoize((text: string, font: string, room: number): string => {
  if (measure(font, text) <= room) return text;
  // Half of a surrogate pair would render as a replacement character.
  const cut = (length: number) => `${text.slice(0, length).replace(/[\s\uD800-\uDBFF]+$/, '')}…`;
  let [fitting, tooLong] = [0, text.length];
  while (tooLong - fitting > 1) {
    const middle = (fitting + tooLong) >> 1;
    if (measure(font, cut(middle)) <= room) fitting = middle;
    else tooLong = middle;
  }
  return cut(fitting);
});

/**
 * Truncates a line of text to a width. Returns undefined while that can't be measured: without a
 * canvas, or before the fonts have loaded.
 */
export function truncateText(
  text: string,
  { fontFamily, fontSize }: { fontFamily?: string; fontSize?: number },
  room: number,
): string | undefined {
  if (!canvas || !fontFamily || !fontSize || document.fonts.status !== 'loaded') return undefined;
  return truncate(text, `${fontSize}px ${JSON.stringify(fontFamily)}`, Math.floor(room));
}
