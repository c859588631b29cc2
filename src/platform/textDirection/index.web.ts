let rightToLeft = false;

/** A browser's runtime has no settable flag, so this one is read by all chrome and turns the page. */
export const textDirection = {
  get isRTL(): boolean {
    return rightToLeft;
  },
  set(isRTL: boolean): void {
    rightToLeft = isRTL;
    document.documentElement.dir = isRTL ? 'rtl' : 'ltr';
  },
};
