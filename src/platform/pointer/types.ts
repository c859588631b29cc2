/** What rests on an element before it presses it: a mouse does, a finger can't. */
export interface Pointer {
  /** False where no element ever hears of one. */
  readonly isPossible: boolean;
  canHover(): boolean;
}
