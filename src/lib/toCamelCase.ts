import { capitalizeFirstLetter } from './capitalize';

/** Splits a name into words at separators, case changes and digits. */
export function splitIntoWords(text: string): string[] {
  const words = text.match(/\p{Lu}+(?!\p{Ll})|\p{Lu}?\p{Ll}+|\p{Lo}+|\p{N}+/gu) ?? [];
  return words.map(word => word.toLowerCase());
}

/** "live_stat_events" becomes "liveStatEvents". */
export function toCamelCase(text: string): string {
  return splitIntoWords(text)
    .map((word, index) => (index === 0 ? word : capitalizeFirstLetter(word)))
    .join('');
}
