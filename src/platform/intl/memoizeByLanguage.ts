/**
 * Caches one formatter per language: creating one is far slower than using it, and cards need it
 * while scrolling.
 */
export function memoizeByLanguage<Formatter>(make: (language: string) => Formatter) {
  const made = new Map<string, Formatter>();
  return (language: string): Formatter => {
    const formatter = made.get(language) ?? make(language);
    made.set(language, formatter);
    return formatter;
  };
}
