export const statusBar = {
  height: 0,
  setHidden(_hidden: boolean, _animation?: 'none' | 'fade' | 'slide'): void {},
  setStyle(_style: 'light' | 'dark'): void {},
  /** The bar around the page on a phone's browser takes this colour. */
  setBackgroundColor(color: string): void {
    document.querySelector('meta[name="theme-color"]')?.setAttribute('content', color);
  },
};
