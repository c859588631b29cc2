export interface ThemeState {
  /** The application waits while the realm's images and fonts are being fetched. */
  setupInProgress: boolean;
}
