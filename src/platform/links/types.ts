import type { Subscription } from '#/lib/Subscription';

/** Outgoing and incoming links. */
export interface Links {
  /** Opens a URL through the OS; rejects if nothing can open it. */
  open(url: string, options?: { isFromPage?: boolean }): Promise<void>;
  /** The URL that launched the app. */
  getInitialUrl(): Promise<string | null>;
  /** A link leaves the page URL on arrival; this puts its path back, for a reload or a bookmark. */
  restorePath(): void;
  /**
   * Listens for URLs received while the app is running. Android also returns those that a page in
   * the app has opened.
   */
  addListener(listener: (url: string, isFromPage?: boolean) => void): Subscription;
  /** Opens the app's page in the system settings. */
  openSettings(): Promise<void>;
}
