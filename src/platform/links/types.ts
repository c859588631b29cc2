import type { Subscription } from '#/lib/Subscription';

/** Outgoing and incoming links. */
export interface Links {
  /** Opens a URL through the OS; rejects if nothing can open it. */
  open(url: string): Promise<void>;
  /** The URL that launched the app. */
  getInitialUrl(): Promise<string | null>;
  /** A link leaves the page URL on arrival; this puts its path back, for a reload or a bookmark. */
  restorePath(): void;
  /** Listens for URLs received while the app is running. */
  addListener(listener: (url: string) => void): Subscription;
  /** Opens the app's page in the system settings. */
  openSettings(): Promise<void>;
}
