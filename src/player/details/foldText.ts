/** Room for the dots and the word that follow, however wide its letters are. */
export const getReserve = (more: string): number => (more.length + 4) * 2;

/**
 * The part of a text that stays while it is folded, given what its first lines hold; nothing when
 * they hold all of it.
 */
export function foldText(text: string, firstLines: string, reserve: number): string | undefined {
  const folded = firstLines.slice(0, Math.max(firstLines.length - reserve, 0));
  return folded && folded.length + reserve < text.length ? folded : undefined;
}

/** What the first lines hold where nobody tells it: as much as their part of the whole height. */
export function estimateFirstLines(text: string, lineCount: number, numberOfLines: number): string {
  const part = Math.min(numberOfLines / lineCount, 1);
  return text.slice(0, Math.floor(text.length * part));
}
