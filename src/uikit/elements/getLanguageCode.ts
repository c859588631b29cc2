/** "en-GB" gives "EN"; what has no hyphen is the code as a whole. */
export function getLanguageCode(locale: string): string {
  const [language = ''] = locale.split('-');
  return language.toUpperCase();
}
