/** A browser shows the page background until the first render. */
export const launchScreen = {
  keep(): void {},
  hide(): void {},
};
