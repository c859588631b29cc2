/** The system clipboard. */
export interface Clipboard {
  /** Rejects if the system denies clipboard access. */
  setText(text: string): Promise<void>;
}
