import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { retryEvent } from '#/base/retryEvent';
import { Loader } from '#/components/Loader';
import { useIsLowWindow } from '#/components/useIsLowWindow';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { toReadable } from '#/lib/colors/toReadable';
import { useAnnouncement } from '#/platform/announcement';
import { Style } from '#/theme/Style';
import { LLButton } from '../LLButton';
import { LLText } from '../LLText';
import { SendFailure } from '../SendFailure';
import { useLLTheme } from '../themeStore';
import { NewsContext } from './NewsContext';
import type { WidgetBodyProps, WidgetProps } from './types';
import { useWidget } from './useWidget';

interface WidgetFrameProps extends WidgetProps {
  /** The label key that names the kind of widget. */
  caption: string;
  Body: ComponentType<WidgetBodyProps>;
}

function TimeBar({ duration, secondsLeft }: { duration: number; secondsLeft: number }) {
  const { primaryButtonBackground: backgroundColor } = useLLTheme();
  const share = useSharedValue(Math.min(secondsLeft / duration, 1));
  useEffect(() => {
    // The bar shows information, so it also runs with reduced motion.
    const timing = { easing: Easing.linear, reduceMotion: ReduceMotion.Never };
    share.set(withTiming(0, { ...timing, duration: secondsLeft * 1000 }));
  }, [share, secondsLeft]);
  // A transform, so that no frame needs a layout pass while the video plays.
  const scale = useAnimatedStyle(() => ({ transform: [{ scaleX: share.get() }] }));
  return <Animated.View style={[styles.timeBar, { backgroundColor }, scale]} />;
}

/** What all widgets share: the title, the time bar, and the loading and failure states. */
export function WidgetFrame({ caption, Body, ...props }: WidgetFrameProps) {
  const theme = useLLTheme();
  const { hasFailed, hasSendFailed, retry, secondsLeft, widget, ...state } = useWidget(props);
  const color = toReadable(theme.secondaryText, theme.widgetBackground);
  const isLow = useIsLowWindow();
  const isPopup = !!props.onInteractiveTimeout;
  const isLoaded = !!widget;
  const [isSettled, setSettled] = useState(false);
  useEffect(() => setSettled(isLoaded), [isLoaded]);
  useAnnouncement(isPopup && widget ? widget.title : '');

  const renderContent = () => {
    if (widget) {
      return (
        <>
          <LLText role="heading" style={styles.centred} variant="title">
            {widget.title}
          </LLText>
          <NewsContext value={isPopup || isSettled}>
            <Body {...state} widget={widget} />
          </NewsContext>
          {hasSendFailed && <SendFailure />}
        </>
      );
    }
    if (!hasFailed) {
      return (
        <View style={styles.placeholder}>
          <Loader size={28} />
        </View>
      );
    }
    return (
      <>
        <LLText style={styles.centred}>{getLabel(LABELS.sorrySomethingWentWrong)}</LLText>
        <LLButton
          onPress={() => {
            retry();
            retryEvent.emit();
          }}
          text={getLabel(LABELS.retryButton)}
        />
      </>
    );
  };

  return (
    <View
      style={[styles.frame, isLow && styles.low, { backgroundColor: theme.widgetBackground }]}
      testID={`widget-${props.widgetKind}`}
    >
      {!!widget?.duration && !!secondsLeft && (
        <TimeBar duration={widget.duration} secondsLeft={secondsLeft} />
      )}
      <LLText allowTextTransform style={[styles.caption, { color }]} variant="bold">
        {getLabel(caption)}
        {state.isOver && !!widget?.options.length && ` · ${getLabel(LABELS.engagementClosed)}`}
      </LLText>
      {renderContent()}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    gap: 8,
    overflow: 'hidden',
    padding: Style.GUTTER_SMALL,
    borderRadius: Style.BORDER_RADIUS_L,
  },
  // Fits three options between the player's controls.
  low: { gap: 4, paddingVertical: 8 },
  timeBar: { position: 'absolute', top: 0, start: 0, end: 0, height: 3 },
  // Leaves room on both sides for a pop-up's close button.
  caption: { marginHorizontal: 28, fontSize: Style.FONT_SIZE_SMALLER, textAlign: 'center' },
  centred: { textAlign: 'center' },
  placeholder: { height: 120 },
});
