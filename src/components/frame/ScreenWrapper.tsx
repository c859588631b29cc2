import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { isAndroid, isIos, isTablet } from '#/base/deviceType';
import { PerformanceMonitor } from '#/base/performance/PerformanceMonitor';
import type { RootState } from '#/base/store';
import { ContentSelectors } from '#/content/selectors';
import { gradientFrom, type Opacities } from '#/lib/colors/gradientFrom';
import { type OrientationEvent, OrientationManager } from '#/navigation/OrientationManager';
import { LinearGradient } from '#/platform/gradient';
import { keyboard } from '#/platform/keyboard';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';
import { BottomBars } from './BottomBars';
import { TopBarBackdrop } from './TopBarBackdrop';
import { useFrameNavigation } from './useFrameNavigation';

export interface ScreenFrameProps {
  componentId?: string;
  /** The content section whose background colour the screen uses. */
  section?: string;
  isBottomTab?: boolean;
  showOfflineBar?: boolean;
  topbarOverlay?: boolean;
  topbarGradient?: boolean;
  /** For screens with no image behind the top bar: content scrolls out of sight below it. */
  topbarOpaque?: boolean;
  enableEdgeSwipe?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

const UNCOVER_DELAY = 400;

/** Covers the underlying screen while the player rotates an iPhone to or from full screen. */
function useCoverWhileRotating(): boolean {
  const [isCovered, setCovered] = useState(false);
  useEffect(() => {
    if (!isIos || isTablet) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const onTurn = ({ shouldReset, isFullScreen }: OrientationEvent) => {
      clearTimeout(timer);
      if (shouldReset) setCovered(false);
      else if (isFullScreen) setCovered(true);
      else timer = setTimeout(() => setCovered(false), UNCOVER_DELAY);
    };
    OrientationManager.startListener(onTurn);
    return () => {
      clearTimeout(timer);
      OrientationManager.endListener(onTurn);
    };
  }, []);
  return isCovered;
}

function useKeyboardVisible(): boolean {
  const [isVisible, setVisible] = useState(false);
  useEffect(() => {
    if (!isAndroid) return undefined;
    const subscriptions = [
      keyboard.onShow(() => setVisible(true)),
      keyboard.onHide(() => setVisible(false)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return isVisible;
}

/**
 * Opacity stops from the top of the window to below the top bar: dark behind the buttons, with no
 * hard edge over an image.
 */
const TOP_BAR_SCRIM: Opacities = [0.9, 0.78, 0.6, 0.35, 0.12, 0];

/** The strip behind the transparent top bar, which keeps its buttons readable over any content. */
function TopBarStrip({ color, hasGradient }: { color: string; hasGradient: boolean }) {
  const { top } = useSafeAreaInsets();
  const height = top + (hasGradient ? Style.SCREEN_PADDING_TOP : 0);
  return (
    <View pointerEvents="none" style={[styles.topStrip, { height }]}>
      {isIos && <View style={{ height: top, backgroundColor: color }} />}
      {hasGradient && (
        <LinearGradient colors={gradientFrom(color, TOP_BAR_SCRIM)} style={styles.topGradient} />
      )}
    </View>
  );
}

/**
 * Wraps nearly every screen with the background, top strip, side-menu swipe edge and bottom bars.
 */
export function ScreenWrapper({
  componentId,
  section,
  isBottomTab = false,
  showOfflineBar = true,
  topbarOverlay = true,
  topbarGradient = true,
  topbarOpaque = false,
  enableEdgeSwipe = false,
  containerStyle,
  testID,
  children,
}: ScreenFrameProps & { children?: ReactNode }) {
  const sectionColor = useSelector((state: RootState) =>
    section ? ContentSelectors.getSection(state, section).background?.colour : undefined,
  );
  const themeBackground = useBackgroundColor();
  const color = sectionColor ?? themeBackground;
  const isCovered = useCoverWhileRotating();
  const isKeyboardVisible = useKeyboardVisible();
  useFrameNavigation({ componentId, isBottomTab, color: sectionColor });
  useEffect(() => {
    PerformanceMonitor.measureStartupTime();
  }, []);

  return (
    <View
      // Otherwise a phone sorts every zIndex in the screen among the views around it: the strip would
      // cover the top bar, and a background image would end up behind the background colour.
      collapsable={false}
      testID={testID}
      style={[styles.screen, { backgroundColor: color }, containerStyle]}
    >
      {topbarOverlay && <TopBarStrip color={color} hasGradient={topbarGradient} />}
      <View style={styles.content}>
        {(isBottomTab || enableEdgeSwipe) && <View style={styles.menuEdge} />}
        {children}
        {topbarOpaque && <TopBarBackdrop color={color} />}
      </View>
      <BottomBars
        isBottomTab={isBottomTab}
        showOfflineBar={showOfflineBar}
        isKeyboardVisible={isKeyboardVisible}
      />
      {isIos && !isTablet && (
        <View
          pointerEvents="none"
          style={[
            StyleSheet.absoluteFill,
            { backgroundColor: isCovered ? themeBackground : 'transparent' },
          ]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flex: 1, backgroundColor: 'transparent' },
  topStrip: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10 },
  topGradient: { flex: 1 },
  menuEdge: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    width: Style.PADDING,
    zIndex: 1000,
  },
});
