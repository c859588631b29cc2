export const statusBar = {
  setVisible(_visible: boolean, _animation?: 'none' | 'fade'): void {},
  setStyle(_style: 'light' | 'dark'): void {},
  /** The bar around the page on a phone's browser takes this colour. */
  setBackgroundColor(color: string): void {
    document.querySelector('meta[name="theme-color"]')?.setAttribute('content', color);
  },
};
