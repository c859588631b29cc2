/** What the user pastes elsewhere. */
export interface Clipboard {
  /** Rejects where the system lets nothing be copied. */
  setText(text: string): Promise<void>;
}
