/** Hover support: a mouse can hover, touch can't. */
export interface Pointer {
  /** False on platforms that never emit hover events. */
  readonly isPossible: boolean;
  canHover(): boolean;
}
