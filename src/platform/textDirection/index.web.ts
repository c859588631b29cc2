let rightToLeft = false;

/**
 * `I18nManager` can't be set on web, so the chrome reads this flag, which also sets the document
 * direction.
 */
export const textDirection = {
  get isRTL(): boolean {
    return rightToLeft;
  },
  /** Screen readers use the language for pronunciation. */
  set(isRTL: boolean, language: string): void {
    rightToLeft = isRTL;
    document.documentElement.lang = language;
    document.documentElement.dir = isRTL ? 'rtl' : 'ltr';
  },
};
