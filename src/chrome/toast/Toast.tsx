import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import { Icon } from '#/components/images/Icon';
import { LanguageSelectors } from '#/labels/language/selectors';
import { tint } from '#/lib/colors/tint';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import type { ToastRequest } from '#/navigation/overlays';
import { useOverlayTransition } from '#/navigation/useOverlayTransition';
import { useTabBarHeight } from '#/navigation/useTabBarHeight';
import { useAnnouncement } from '#/platform/announcement';
import { keyboard } from '#/platform/keyboard';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { QORText } from '#/text/QORText';
import { getLineHeightByLanguage } from '#/theme/lineHeights';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { CloseButton } from '../CloseButton';
import { useTimeLimit } from '../useTimeLimit';

interface ToastProps extends ToastRequest {
  componentId: string;
  /** Distance from the bottom of the window, or from the keyboard. */
  bottomOffset?: number;
}

const FADE = 300;
const HIDDEN_OFFSET = 80;
/** A short bounce on entry. */
const SPRING = { stiffness: 385, damping: 23.4, mass: 1 };
const SHORT_DURATION = 1500;
const LONG_DURATION = 3000;
const ICON_SIZE = 16;
const SPACE_ABOVE_TABS = 16;
const LINE_HEIGHT = 1.4;

function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const subscriptions = [keyboard.onShow(setHeight), keyboard.onHide(() => setHeight(0))];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return height;
}

function useMessageStyle() {
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  const [language = ''] = useSelector(LanguageSelectors.getLanguage).split('_');
  const lineHeight = getLineHeightByLanguage(language, Style.FONT_SIZE_SMALL, LINE_HEIGHT);
  return { fontFamily, lineHeight };
}

/** A short message that slides in and dismisses itself after a delay. */
export function Toast({
  componentId,
  message,
  duration = 'SHORT',
  icon,
  onClose,
  shouldShowClose = false,
  bottomOffset = 32,
}: ToastProps) {
  const { progress, leave } = useOverlayTransition(FADE);
  const offset = useSharedValue(HIDDEN_OFFSET);
  const keyboardHeight = useKeyboardHeight();
  const tabBarHeight = useTabBarHeight();
  const { bottom } = useSafeAreaInsets();
  // The keyboard covers the tab bar.
  const hasTabs = tabBarHeight > 0 && !keyboardHeight;
  const aboveTabs = hasTabs ? bottom + tabBarHeight + SPACE_ABOVE_TABS : 0;
  const messageStyle = useMessageStyle();
  const surface = useSurfaceColor();
  const isPersistent = duration === 'PERSISTENT';
  const hasClose = isPersistent || shouldShowClose || !!onClose;
  useAnnouncement(message);

  function hide(): boolean {
    offset.set(withSpring(HIDDEN_OFFSET, SPRING));
    return leave(() => NavigationWrapper.dismissOverlay(componentId));
  }

  useEffect(() => offset.set(withSpring(0, SPRING)), [offset]);
  const { focusProps } = useTimeLimit(
    FADE + (duration === 'SHORT' ? SHORT_DURATION : LONG_DURATION),
    hasClose,
    () => {
      if (!isPersistent) hide();
    },
  );

  function close() {
    if (hide()) onClose?.();
  }

  const motion = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: offset.get() }],
  }));
  return (
    <View
      pointerEvents="box-none"
      style={[styles.window, { bottom: Math.max(bottomOffset, aboveTabs) + keyboardHeight }]}
    >
      <Animated.View
        {...focusProps}
        role="status"
        style={[styles.box, { backgroundColor: tint(surface) }, motion]}
      >
        {!!icon && <Icon height={ICON_SIZE} icon={icon} style={styles.icon} width={ICON_SIZE} />}
        <QORText style={[styles.message, messageStyle]}>{message}</QORText>
        {hasClose && (
          <View style={styles.close}>
            <CloseButton onPress={close} />
          </View>
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { position: 'absolute', start: 16, end: 16, alignItems: 'center' },
  box: {
    width: '100%',
    maxWidth: 560,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.12)',
    borderRadius: Style.BORDER_RADIUS_XL,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.4)',
  },
  icon: { padding: 0 },
  message: {
    flex: 1,
    paddingVertical: 14,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_SMALL,
  },
  close: { marginEnd: -12 },
});
