/** Until then, the page looks like the splash, by the style sheet of `settings/launchStyle.js`. */
export const launchScreen = {
  keep(): void {},
  hide(): void {
    document.body.classList.add('launched');
  },
};
