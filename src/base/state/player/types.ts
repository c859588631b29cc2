export interface PlayerState {
  /** The player shows as a bar at the bottom; screens leave room for it. */
  isMiniBarVisible: boolean;
  isPlayerActive: boolean;
}
