export interface ThemeState {
  /** True while the app waits for the realm's images and fonts to download. */
  setupInProgress: boolean;
}
