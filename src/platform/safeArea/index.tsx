import { type ReactNode, useContext } from 'react';
import {
  type EdgeInsets,
  initialWindowMetrics,
  SafeAreaInsetsContext,
  SafeAreaProvider,
} from 'react-native-safe-area-context';
import { Observable } from '#/lib/Observable';

export { SafeAreaView } from 'react-native-safe-area-context';

const NO_INSETS: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * The window's insets, for code outside components. They change: Android knows none when a push
 * message or a widget started the process, and an iPhone can be launched in landscape.
 */
export const windowInsets = new Observable(initialWindowMetrics?.insets ?? NO_INSETS);

/** What the system's bars cover of a screen. On Android that is nothing: the app is padded by them. */
export const useSafeAreaInsets = (): EdgeInsets => useContext(SafeAreaInsetsContext) ?? NO_INSETS;

/** Measures the insets of its own children; doesn't intercept touches. */
export function SafeArea({ children }: { children: ReactNode }) {
  return <SafeAreaProvider pointerEvents="box-none">{children}</SafeAreaProvider>;
}
