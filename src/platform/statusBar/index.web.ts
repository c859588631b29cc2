export const statusBar = {
  setVisible(_visible: boolean, _animation?: 'none' | 'fade'): void {},
  setStyle(_style: 'light' | 'dark'): void {},
  /** Sets the colour of a mobile browser's toolbar. */
  setBackgroundColor(color: string): void {
    document.querySelector('meta[name="theme-color"]')?.setAttribute('content', color);
  },
};
