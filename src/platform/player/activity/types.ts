import type { View } from 'react-native';

export interface ActivityListener {
  /** The viewer moves the pointer, or walks through the controls with the keyboard. */
  onActivity(): void;
  /** True when the key has done something. It may have been meant for no view at all. */
  onKey(key: string, isInView: boolean): boolean;
  onScreenReaderChange(isOn: boolean): void;
}

/** What a viewer does around a player besides touching it. Gives the way to stop listening. */
export type WatchActivity = (view: View | null, listener: ActivityListener) => () => void;
