/** The build settings that a built-in document uses. */
export interface DocumentParams {
  /** Base URL of the realm's images and fonts. */
  assetsRoot: string;
  facebookClientToken?: string;
}
