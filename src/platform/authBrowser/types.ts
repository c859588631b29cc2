/** An in-app browser for web-based sign-in. */
export interface AuthBrowser {
  isAvailable(): Promise<boolean>;
  /** Closes any open sign-in session. */
  close(): void;
  /**
   * Shows the page until it reaches the redirect URL. Resolves to the final URL, or to undefined if
   * the OS delivers it as a deep link or the user closed the page.
   */
  open(url: string, redirectUrl: string): Promise<string | undefined>;
}
