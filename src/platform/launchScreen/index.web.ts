/** A browser shows the page's own background until the first drawing. */
export const launchScreen = {
  keep(): void {},
  hide(): void {},
};
