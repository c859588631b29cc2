import type { ViewInstance, ViewProps } from 'react-native';

export interface ActivityListener {
  /** The user moved the mouse or tabbed through the controls. */
  onActivity(): void;
  /** Returns true if the key was handled. The event may not have targeted any view. */
  onKey(key: string, isInView: boolean): boolean;
}

/** Listens for non-touch user activity around a player. Returns an unsubscribe function. */
export type WatchActivity = (view: ViewInstance | null, listener: ActivityListener) => () => void;

/**
 * Props that make a view a button for a switch, a keyboard or voice control, which can't reach the
 * hidden controls. Screen readers need none: the controls stay while one is on.
 */
export type GetRevealProps = (label: string, onReveal: () => void) => ViewProps;
