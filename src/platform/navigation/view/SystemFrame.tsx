import { NavigationBar } from 'expo-navigation-bar';
import { type ReactNode, useEffect, useLayoutEffect } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { useObservable } from '#/lib/useObservable';
import { orientation } from '#/platform/orientation';
import type { OrientationLock } from '#/platform/orientation/types';
import { useSafeAreaInsets, windowInsets } from '#/platform/safeArea';
import { statusBar } from '#/platform/statusBar';
import { host } from '../index';
import type { ScreenOptions } from '../types';
import { useIsRTL } from './useIsRTL';

const isAndroid = Platform.OS === 'android';

const hidesNavigationBar = ({ navigationBar }: ScreenOptions): boolean =>
  navigationBar?.visible === false;

function getOrientationLock({ layout }: ScreenOptions): OrientationLock | 'none' | undefined {
  const allowed = layout?.orientation;
  if (!allowed?.length) return undefined;
  const isPortrait = allowed.includes('portrait');
  if (allowed.includes('sensor') || (isPortrait && allowed.length > 1)) return 'none';
  return isPortrait ? 'portrait' : 'landscape';
}

/** Applies the front screen's status bar, navigation bar and orientation options. */
function useSystemBars(): void {
  const bars = useObservable(host.tree.front, options => options.statusBar) ?? {};
  const isNavigationBarHidden = useObservable(host.tree.front, hidesNavigationBar);
  const lock = useObservable(host.tree.front, getOrientationLock);

  useEffect(() => statusBar.setVisible(bars.visible !== false, 'fade'), [bars.visible]);
  useEffect(() => statusBar.setStyle(bars.style ?? 'light'), [bars.style]);
  useEffect(() => {
    if (isAndroid) NavigationBar.setHidden(isNavigationBarHidden);
  }, [isNavigationBarHidden]);
  useEffect(() => {
    if (lock === 'none') orientation.unlock();
    else if (lock) orientation.lock(lock);
  }, [lock]);
}

/**
 * Keeps `windowInsets` up to date. On Android the app is padded by the system bars, so its children
 * see zero insets.
 */
function Window({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  useLayoutEffect(() => windowInsets.set(insets), [insets]);
  const bars = useObservable(host.tree.front, options => options.statusBar) ?? {};
  const isNavigationBarHidden = useObservable(host.tree.front, hidesNavigationBar);
  if (!isAndroid) return children;

  const padding: ViewStyle = {
    backgroundColor: bars.backgroundColor,
    paddingTop: bars.drawBehind || bars.visible === false ? 0 : insets.top,
    paddingBottom: isNavigationBarHidden ? 0 : insets.bottom,
  };
  return (
    <View style={[styles.window, padding]}>
      <SafeAreaProvider initialMetrics={WITHOUT_INSETS}>{children}</SafeAreaProvider>
    </View>
  );
}

/** The app's root wrapper on native. */
export function SystemFrame({ children }: { children: ReactNode }) {
  const backgroundColor = useObservable(host.tree.front, ({ layout }) => layout?.backgroundColor);
  const direction = useIsRTL() ? 'rtl' : 'ltr';
  useSystemBars();
  return (
    <GestureHandlerRootView style={[styles.window, { backgroundColor, direction }]}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics ?? WITHOUT_INSETS}>
        <Window>{children}</Window>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const WITHOUT_INSETS = {
  frame: { x: 0, y: 0, width: 0, height: 0 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

const styles = StyleSheet.create({ window: { flex: 1 } });
