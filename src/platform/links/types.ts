import type { Subscription } from '#/lib/Subscription';

/** Addresses on their way out of the application and into it. */
export interface Links {
  /** Hands an address to the system; rejects when nothing opens it. */
  open(url: string): Promise<void>;
  canOpen(url: string): Promise<boolean>;
  /** The address that started the application. */
  getInitialUrl(): Promise<string | null>;
  /** Takes a used link's values out of the page's address, where anybody could read them. */
  forgetQuery(): void;
  /** Hears every address that arrives while the application runs. */
  addListener(listener: (url: string) => void): Subscription;
  /** The system's page of settings for this application. */
  openSettings(): Promise<void>;
}
