/** What a built-in document takes from the settings of the build. */
export interface DocumentInputs {
  /** Where the realm's images and fonts lie. */
  assetsRoot: string;
  facebookClientToken?: string;
}
