export interface PlayerState {
  /** The player is minimised to a bottom bar, for which screens reserve space. */
  isMiniBarVisible: boolean;
  isPlayerActive: boolean;
}
