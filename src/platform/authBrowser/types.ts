/** A browser inside the application, in which somebody signs in on a web page. */
export interface AuthBrowser {
  isAvailable(): Promise<boolean>;
  /** Closes a sign-in that is still open. */
  close(): void;
  /**
   * Shows the page until it reaches the redirect address. Gives the address reached where the
   * system doesn't hand it to the application as a link by itself; nothing otherwise, nor when the
   * user closed the page.
   */
  open(address: string, redirectUrl: string): Promise<string | undefined>;
}
