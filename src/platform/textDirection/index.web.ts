let rightToLeft = false;

/** A browser's runtime has no settable flag, so this one is read by all chrome and turns the page. */
export const textDirection = {
  get isRTL(): boolean {
    return rightToLeft;
  },
  /** The language tells a screen reader how to pronounce the page. */
  set(isRTL: boolean, language: string): void {
    rightToLeft = isRTL;
    document.documentElement.lang = language;
    document.documentElement.dir = isRTL ? 'rtl' : 'ltr';
  },
};
