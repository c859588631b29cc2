/** Characters reserved for the ellipsis and the "more" label, allowing for wide glyphs. */
export const getReserve = (more: string): number => (more.length + 4) * 2;

/** Returns the collapsed text, given the content of its first lines; undefined if it all fits. */
export function foldText(text: string, firstLines: string, reserve: number): string | undefined {
  const folded = firstLines.slice(0, Math.max(firstLines.length - reserve, 0));
  return folded && folded.length + reserve < text.length ? folded : undefined;
}

/**
 * Estimates the first lines' content from their share of the height, where line data is
 * unavailable.
 */
export function estimateFirstLines(text: string, lineCount: number, numberOfLines: number): string {
  const part = Math.min(numberOfLines / lineCount, 1);
  return text.slice(0, Math.floor(text.length * part));
}
