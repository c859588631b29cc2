import type { Subscription } from '#/lib/Subscription';

/** Outgoing and incoming links. */
export interface Links {
  /** Opens a URL through the OS; rejects if nothing can open it. */
  open(url: string): Promise<void>;
  canOpen(url: string): Promise<boolean>;
  /** The URL that launched the app. */
  getInitialUrl(): Promise<string | null>;
  /** Removes a consumed link's params from the page URL, where anyone could read them. */
  forgetQuery(): void;
  /** Listens for URLs received while the app is running. */
  addListener(listener: (url: string) => void): Subscription;
  /** Opens the app's page in the system settings. */
  openSettings(): Promise<void>;
}
