import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { toReadable } from '#/lib/colors/toReadable';
import { Emitter } from '#/lib/Emitter';
import { isPage } from '#/navigation/isPage';
import { dismissOverlay } from '#/navigation/overlays';
import { useOverlayTransition } from '#/navigation/useOverlayTransition';
import { useTabBarHeight } from '#/navigation/useTabBarHeight';
import { useAnnouncement } from '#/platform/announcement';
import { appState } from '#/platform/appState';
import { navigation } from '#/platform/navigation';
import { isAppCovered } from '#/platform/navigation/isAppCovered';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { CloseButton } from '../CloseButton';
import { useTimeLimit } from '../useTimeLimit';
import { useSnackbarSlot } from './useSnackbarSlot';

interface SnackbarOverlayProps {
  componentId: string;
  description: string;
  /** Undoes the change that the snackbar describes. */
  action?: () => void;
  actionText?: string;
  /** Runs once the snackbar is gone, unless the action was pressed. */
  callback?: () => void;
}

const snackbarShown = new Emitter();
const STAY = 4000;
const SLIDE = 200;
const HIDDEN_OFFSET = 50;
const MIN_HEIGHT = 56;

/** Describes a change and offers undo; the change isn't committed until the snackbar closes. */
export function SnackbarOverlay({
  componentId,
  description,
  action,
  actionText,
  callback,
}: SnackbarOverlayProps) {
  const theme = useRealm()?.theme;
  const { progress, leave } = useOverlayTransition(SLIDE);
  const tabBarHeight = useTabBarHeight();
  const { bottom } = useSafeAreaInsets();
  const surface = useSurfaceColor();
  const slot = useSnackbarSlot();
  const [height, setHeight] = useState(MIN_HEIGHT);
  useAnnouncement([description, action && actionText].filter(Boolean).join(', '));
  const paddingBottom = bottom + tabBarHeight + slot * (height + Style.GUTTER_X_SMALL);

  /** The press or the timeout wins, whichever comes first. */
  function close(consequence?: () => void) {
    if (leave(() => dismissOverlay(componentId))) consequence?.();
  }

  const runOut = useEffectEvent(() => close(callback));
  const { isOff: isWaiting, focusProps } = useTimeLimit(STAY, !!action, () => runOut());
  useEffect(() => {
    // Android suspends timers in the background, and may end the app there.
    const subscription = appState.addListener(state => state === 'background' && runOut());
    return () => subscription.remove();
  }, []);

  const endWaiting = useEffectEvent(() => isWaiting && runOut());
  useEffect(() => {
    // Snackbars that wait to be closed would pile up.
    snackbarShown.emit();
    const subscriptions = [
      snackbarShown.on(() => endWaiting()),
      navigation.onComponentDidAppear(event => isPage(event) && endWaiting()),
      // The player is no page, and a sheet would cover the button.
      navigation.onCommandCompleted(() => isAppCovered() && endWaiting()),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);

  const handleRemoval = useEffectEvent(() => {
    if (leave(() => {})) callback?.();
  });
  // A new root removes all overlays.
  useEffect(() => () => handleRemoval(), []);

  const motion = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: (1 - progress.get()) * HIDDEN_OFFSET }],
  }));
  return (
    <View pointerEvents="box-none" style={[styles.window, { paddingBottom }]}>
      <Animated.View
        {...focusProps}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        role="status"
        style={[styles.bar, { backgroundColor: surface }, motion]}
      >
        <QORText style={[styles.text, { fontFamily: theme?.fonts.secondaryName }]}>
          {description}
        </QORText>
        {action && (
          <Pressable
            onPress={() => close(action)}
            role="button"
            style={({ pressed }) => [styles.action, pressed && styles.pressed]}
          >
            <QORText
              style={[
                styles.actionText,
                {
                  color: toReadable(theme?.colors.primary ?? Style.WHITE_COLOR, surface),
                  fontFamily: theme?.fonts.secondaryBoldName,
                },
              ]}
            >
              {actionText}
            </QORText>
          </Pressable>
        )}
        {isWaiting && <CloseButton onPress={() => close(callback)} />}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: Style.GUTTER_SMALL,
  },
  bar: {
    width: '100%',
    maxWidth: 560,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: MIN_HEIGHT,
    marginBottom: Style.GUTTER_SMALL,
    paddingStart: Style.GUTTER,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.12)',
    borderRadius: Style.BORDER_RADIUS,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.4)',
  },
  text: { flex: 1, paddingVertical: 14, color: Style.GREY_COLOR, fontSize: Style.FONT_SIZE },
  action: { minHeight: 44, justifyContent: 'center', paddingHorizontal: Style.GUTTER },
  pressed: { opacity: 0.5 },
  actionText: { fontSize: Style.FONT_SIZE, textTransform: 'uppercase' },
});
