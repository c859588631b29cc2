/**
 * Makes the formatter of a language once: making one takes far longer than using it, and cards ask
 * for it while they scroll in.
 */
export function onePerLanguage<Formatter>(make: (language: string) => Formatter) {
  const made = new Map<string, Formatter>();
  return (language: string): Formatter => {
    const formatter = made.get(language) ?? make(language);
    made.set(language, formatter);
    return formatter;
  };
}
