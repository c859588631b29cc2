/** Without the class, the page looks like the splash: see `settings/launchStyle.js`. */
export const launchScreen = {
  keep(): void {
    document.body.classList.remove('launched');
  },
  hide(): void {
    document.body.classList.add('launched');
  },
};
