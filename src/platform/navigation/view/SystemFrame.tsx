import { NavigationBar } from 'expo-navigation-bar';
import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { type ReactNode, useEffect } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import {
  initialWindowMetrics,
  SafeAreaProvider,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { useSlice } from '#/platform/slice/useSlice';
import { statusBar } from '#/platform/statusBar';
import { host } from '../index';
import type { ScreenOptions } from '../types';
import { useIsRTL } from './useIsRTL';

const isAndroid = Platform.OS === 'android';

function getOrientationLock({ layout }: ScreenOptions): OrientationLock | undefined {
  const allowed = layout?.orientation;
  if (!allowed?.length) return undefined;
  if (allowed.includes('sensor')) return OrientationLock.ALL;
  const isPortrait = allowed.includes('portrait');
  if (isPortrait && allowed.length > 1) return OrientationLock.DEFAULT;
  return isPortrait ? OrientationLock.PORTRAIT_UP : OrientationLock.LANDSCAPE;
}

/** Gives the system's own bars, and the phone's turning, the form that the front screen asks for. */
function useSystemBars(): void {
  const bars = useSlice(host.tree.front, options => options.statusBar) ?? {};
  const isNavigationBarHidden = useSlice(
    host.tree.front,
    ({ navigationBar }) => navigationBar?.visible === false,
  );
  const lock = useSlice(host.tree.front, getOrientationLock);

  useEffect(() => statusBar.setVisible(bars.visible !== false, 'fade'), [bars.visible]);
  useEffect(() => statusBar.setStyle(bars.style ?? 'light'), [bars.style]);
  useEffect(() => {
    if (isAndroid) NavigationBar.setHidden(isNavigationBarHidden);
  }, [isNavigationBarHidden]);
  useEffect(() => {
    // A phone that refuses to turn shows the screen as it is held.
    if (lock !== undefined) lockAsync(lock).catch(() => undefined);
  }, [lock]);
}

/** On Android the application ends where the system's bars begin, so nothing inside knows of them. */
function AndroidWindow({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const bars = useSlice(host.tree.front, options => options.statusBar) ?? {};
  const isNavigationBarHidden = useSlice(
    host.tree.front,
    ({ navigationBar }) => navigationBar?.visible === false,
  );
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

/** What surrounds the application on a phone. */
export function SystemFrame({ children }: { children: ReactNode }) {
  const backgroundColor = useSlice(host.tree.front, ({ layout }) => layout?.backgroundColor);
  const direction = useIsRTL() ? 'rtl' : 'ltr';
  useSystemBars();
  return (
    <GestureHandlerRootView style={[styles.window, { backgroundColor, direction }]}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics ?? WITHOUT_INSETS}>
        {isAndroid ? <AndroidWindow>{children}</AndroidWindow> : children}
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const WITHOUT_INSETS = {
  frame: { x: 0, y: 0, width: 0, height: 0 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

const styles = StyleSheet.create({ window: { flex: 1 } });
