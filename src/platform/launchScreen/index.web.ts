/** The page has the splash's colour until then, by the style sheet of `settings/launchStyle.js`. */
export const launchScreen = {
  keep(): void {},
  hide(): void {
    document.body.classList.add('launched');
  },
};
