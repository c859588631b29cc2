import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { isIos } from '#/base/deviceType';
import { TestIDs } from '#/base/TestIDs';
import { getSystemActions } from '#/components/accessibility/getSystemActions';
import { AccessibilityActions } from '#/components/accessibility/roles';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { useIsLowWindow } from '#/components/useIsLowWindow';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { useBackPress } from '#/platform/backPress/useBackPress';
import { focus } from '#/platform/focus';
import { keyboard } from '#/platform/keyboard';
import { useIsKeyboardOpen } from '#/platform/keyboard/useIsKeyboardOpen';
import { useKeyboardCover } from '#/platform/keyboard/useKeyboardCover';
import type { ScreenOptions, ScreenProps } from '#/platform/navigation/types';
import { PullDown } from '#/platform/pullDown/PullDown';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';
import { SheetHeader } from './SheetHeader';
import type { SheetComponent, SheetOptions } from './types';
import { useSheetMotion } from './useSheetMotion';

export interface ActionSheetProps extends SheetOptions {
  componentId: string;
  EmbeddedComponent: SheetComponent;
}

/** Height of the drag handle area above the body. */
const BAR_STRIP = 24;
const DRAGGABLE_EDGE = 25;

/**
 * The host screen of every bottom sheet. It embeds one component and owns the open and close
 * animations, the backdrop and all the ways to dismiss the sheet.
 */
export function ActionSheet({
  EmbeddedComponent,
  actionSheetTitle,
  canDragTopEdge = true,
  withCloseButton = false,
  componentId,
  ...props
}: ActionSheetProps) {
  const { onDiscard, reject } = props;
  const backgroundColor = useBackgroundColor();
  const { width } = useWindowDimensions();
  const isLow = useIsLowWindow();
  const isKeyboardOpen = useIsKeyboardOpen();
  // On an iPhone held sideways, the keyboard leaves room for the input and its button alone.
  const hasHeader = !!actionSheetTitle && !(isIos && isLow && isKeyboardOpen);
  const motion = useSheetMotion();
  const [isAtTop, setIsAtTop] = useState(true);
  const isClosing = useRef(false);
  const [isLeaving, setIsLeaving] = useState(false);
  const screen = useRef<ViewInstance>(null);
  const bar = useRef<ViewInstance>(null);
  const focusTarget = useRef<ViewInstance>(null);
  const cover = useKeyboardCover(screen);
  const { top, bottom } = useSafeAreaInsets();
  // The keyboard covers the padding for the home indicator, except for a small margin.
  const padding = Math.max(bottom - Style.GUTTER_SMALL, 0);
  const aboveKeyboard = useAnimatedStyle(() => ({
    transform: [{ translateY: -Math.max(cover.get() - padding, 0) }],
  }));

  /** Closing is final: later calls are ignored. */
  const close = (after?: () => void): boolean => {
    if (isClosing.current) return false;
    isClosing.current = true;
    setIsLeaving(true);
    keyboard.dismiss();
    motion.close(() => {
      NavigationWrapper.dismissOverlay(componentId);
      after?.();
    });
    return true;
  };
  const discard = () => {
    if (close(onDiscard)) reject?.();
  };

  useBackPress(discard);
  useEffect(() => keyboard.dismiss(), []);

  const dialogProps = actionSheetTitle
    ? ({ role: 'dialog', 'aria-modal': true, 'aria-label': actionSheetTitle } as const)
    : {};
  return (
    <View pointerEvents={isLeaving ? 'none' : 'auto'} ref={screen} style={styles.screen}>
      <Animated.View style={[styles.shade, motion.shadeStyle]}>
        <Pressable
          accessible={false}
          aria-hidden
          onPress={discard}
          style={StyleSheet.absoluteFill}
          tabIndex={-1}
        />
      </Animated.View>
      <Animated.View
        pointerEvents="box-none"
        style={[
          styles.stand,
          { paddingTop: top + (isLow ? 0 : Style.NAVI_BAR_HEIGHT) },
          aboveKeyboard,
        ]}
      >
        <Animated.View
          {...dialogProps}
          onAccessibilityEscape={discard}
          onLayout={({ nativeEvent }) =>
            motion.open(nativeEvent.layout.height, () =>
              focus.moveTo(focusTarget.current ?? bar.current),
            )
          }
          style={[styles.sheet, { maxWidth: Style.ACTION_SHEET_TABLET_WIDTH }, motion.sheetStyle]}
        >
          <PullDown
            gripHeight={BAR_STRIP + (canDragTopEdge ? DRAGGABLE_EDGE : 0)}
            isEnabled={isAtTop}
            onRelease={distance => (motion.isPulledOut(distance) ? discard() : motion.springBack())}
            pull={motion.pull}
            style={styles.shrinking}
            threshold={Style.ACTION_SHEET_SWIPE_THRESHOLD}
          >
            <Pressable
              accessible={false}
              hitSlop={{ top: BAR_STRIP }}
              onPress={discard}
              style={styles.barStrip}
              tabIndex={-1}
            >
              <Pressable
                accessibilityActions={getSystemActions(AccessibilityActions.ACTIVATE)}
                accessibilityLabel={getLabel(LABELS.close)}
                hitSlop={{ top: BAR_STRIP }}
                onAccessibilityAction={discard}
                onPress={discard}
                ref={bar}
                role="button"
                style={styles.barButton}
              >
                <Animated.View style={[styles.bar, motion.barStyle]} />
              </Pressable>
            </Pressable>
            <View
              style={[styles.body, { backgroundColor }]}
              testID={TestIDs.ACTION_SHEET_CONTAINER}
            >
              {hasHeader && (
                <SheetHeader
                  hasCloseButton={withCloseButton}
                  onDiscard={discard}
                  title={actionSheetTitle}
                />
              )}
              <EmbeddedComponent
                {...props}
                {...(actionSheetTitle && { accessibilityLabel: actionSheetTitle })}
                componentId={componentId}
                dismiss={(after?: () => void) => void close(after)}
                focusTargetRef={focusTarget}
                onScrollY={(offset: number) => setIsAtTop(offset <= 0)}
                width={width}
              />
              {withCloseButton && (
                <Touchable
                  accessibilityLabel={getLabel(LABELS.close)}
                  hitSlop={Style.hitSlop()}
                  onPress={discard}
                  style={styles.closeButton}
                  testID={TestIDs.ACTION_SHEET_CLOSE_BUTTON}
                >
                  <Icon icon="Close" width={16} height={16} />
                </Touchable>
              )}
            </View>
          </PullDown>
        </Animated.View>
      </Animated.View>
    </View>
  );
}

/** The caller can set the orientation or hide the system bars while the sheet is open. */
ActionSheet.options = (props: ScreenProps): ScreenOptions => {
  const { orientation, statusBar, navigationBar } = props as SheetOptions;
  return { layout: { backgroundColor: 'transparent', orientation }, statusBar, navigationBar };
};

const fill = { ...StyleSheet.absoluteFill } as const;

const styles = StyleSheet.create({
  screen: { ...fill, overflow: 'hidden' },
  shade: { ...fill, backgroundColor: Style.BLACK_COLOR },
  stand: {
    ...fill,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  sheet: { width: '100%', flexShrink: 1 },
  shrinking: { flexShrink: 1 },
  barStrip: { height: BAR_STRIP, alignItems: 'center' },
  /** Sized to the visible handle, so that the keyboard focus ring fits it. */
  barButton: {
    width: 64,
    height: BAR_STRIP,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BAR_STRIP / 2,
  },
  bar: { width: 40, height: 4, borderRadius: 2, backgroundColor: Style.GREY_COLOR },
  body: {
    flexShrink: 1,
    overflow: 'hidden',
    // Keeps the edge visible when the sheet is as dark as the screen behind it.
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: 'rgba(255, 255, 255, 0.24)',
    borderTopStartRadius: 3 * Style.BORDER_RADIUS,
    borderTopEndRadius: 3 * Style.BORDER_RADIUS,
  },
  closeButton: {
    position: 'absolute',
    top: 6,
    end: Style.ACTION_SHEET_PADDING - 10,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
