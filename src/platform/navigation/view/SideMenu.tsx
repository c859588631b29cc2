import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useObservable } from '#/lib/useObservable';
import { skippedByTab } from '#/platform/focus';
import { afterFirstScreen } from '#/platform/idle/firstScreen';
import type { Drawer } from '../core/Drawer';
import { host } from '../index';
import { getBarHeights } from '../metrics';
import { DrawerSwipe } from './DrawerSwipe';
import { fill } from './fill';
import { Layer } from './Layer';
import { ScreenInstanceView } from './ScreenInstanceView';
import { useIsRTL } from './useIsRTL';

const DURATION = 250;
const DEFAULT_WIDTH = 280;
/** Keeps part of the screen tappable beside the open menu. */
const FREE_SPACE = 56;
const EDGE_WIDTH = 20;
const DARKEST = 0.6;
/** Velocity, in points per second, above which a swipe counts regardless of its distance. */
const FLING = 500;
const easing = Easing.bezier(0.4, 0, 0.2, 1);

/** The drawer panel: tracks the gesture and dims the content behind it. */
function Panel({ drawer }: { drawer: Drawer }) {
  const { isOpen } = useObservable(drawer);
  const options = useObservable(host.tree.centre, ({ sideMenu }) => sideMenu?.[drawer.side]) ?? {};
  const window = useWindowDimensions();
  const isRTL = useIsRTL();
  const [isOnScreen, setIsOnScreen] = useState(false);
  const openness = useSharedValue(0);
  const openAtStart = useSharedValue(0);

  const close = () => host.moveSideMenu(false);
  const width = Math.min(options.width ?? DEFAULT_WIDTH, window.width - FREE_SPACE);
  const isOnLeft = drawer.side === 'left';
  const inwards = isOnLeft ? 1 : -1;
  const edge = isOnLeft === isRTL ? styles.atEnd : styles.atStart;

  function rest() {
    setIsOnScreen(drawer.isOpen);
    drawer.settle(drawer.get());
  }

  function moveTo(end: number) {
    openness.set(
      withTiming(end, { duration: DURATION, easing }, finished => {
        'worklet';
        if (finished) scheduleOnRN(rest);
      }),
    );
  }

  function letGo(opens: boolean) {
    if (opens === drawer.isOpen) moveTo(opens ? 1 : 0);
    else host.moveSideMenu(opens);
  }

  const animateTo = useEffectEvent((opens: boolean) => {
    if (opens) setIsOnScreen(true);
    moveTo(opens ? 1 : 0);
  });
  useEffect(() => animateTo(isOpen), [isOpen]);

  const onStart = () => {
    'worklet';
    openAtStart.set(openness.get());
    scheduleOnRN(setIsOnScreen, true);
  };
  const onUpdate = (translationX: number) => {
    'worklet';
    const moved = openAtStart.get() + (inwards * translationX) / width;
    openness.set(Math.min(Math.max(moved, 0), 1));
  };
  const onEnd = (velocityX: number) => {
    'worklet';
    const speed = inwards * velocityX;
    const isFling = Math.abs(speed) > FLING;
    scheduleOnRN(letGo, isFling ? speed > 0 : openness.get() > 0.5);
  };
  const swipe = { onStart, onUpdate, onEnd };

  const shade = useAnimatedStyle(() => ({ opacity: openness.get() * DARKEST }));
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: inwards * (openness.get() - 1) * width }],
  }));

  return (
    <>
      {options.enabled !== false && !isOpen && (
        <DrawerSwipe {...swipe} style={[styles.edge, edge]} />
      )}
      <Layer isVisible={isOpen || isOnScreen} isActive={isOpen}>
        <DrawerSwipe {...swipe} pointerEvents="box-none" style={fill}>
          <Animated.View style={[fill, styles.shade, shade]}>
            <Pressable
              {...skippedByTab}
              aria-label={options.closeLabel}
              // iPhones would send a touch to the centre, where the menu may be.
              onAccessibilityTap={close}
              onPress={close}
              role="button"
              style={fill}
            />
          </Animated.View>
          <Animated.View
            onAccessibilityEscape={close}
            role="navigation"
            style={[styles.menu, edge, { width }, place]}
          >
            <ScreenInstanceView component={drawer.menu} />
          </Animated.View>
        </DrawerSwipe>
      </Layer>
    </>
  );
}

/** Wraps the tabs in the side menu drawer. */
export function SideMenu({ drawer, children }: { drawer: Drawer; children: ReactNode }) {
  const { isOpen } = useObservable(drawer);
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    void afterFirstScreen().then(() => setIsReady(true));
  }, []);
  return (
    <View style={fill}>
      <Layer returnsFocus isActive={!isOpen}>
        {children}
      </Layer>
      {(isReady || isOpen) && <Panel drawer={drawer} />}
    </View>
  );
}

const { topBarHeight, bottomTabsHeight } = getBarHeights();

const styles = StyleSheet.create({
  atStart: { start: 0 },
  atEnd: { end: 0 },
  /** Stays clear of the buttons in both bars. */
  edge: { position: 'absolute', top: topBarHeight, bottom: bottomTabsHeight, width: EDGE_WIDTH },
  shade: { backgroundColor: '#000000' },
  menu: { position: 'absolute', top: 0, bottom: 0 },
});
