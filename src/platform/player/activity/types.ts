import type { ViewInstance } from 'react-native';

export interface ActivityListener {
  /** The user moved the mouse or tabbed through the controls. */
  onActivity(): void;
  /** Returns true if the key was handled. The event may not have targeted any view. */
  onKey(key: string, isInView: boolean): boolean;
  onScreenReaderChange(isOn: boolean): void;
}

/** Listens for non-touch user activity around a player. Returns an unsubscribe function. */
export type WatchActivity = (view: ViewInstance | null, listener: ActivityListener) => () => void;
