/** "en-GB" gives "EN"; a locale without a hyphen is used whole. */
export function getLanguageCode(locale: string): string {
  const [language = ''] = locale.split('-');
  return language.toUpperCase();
}
