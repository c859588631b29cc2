import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getSystemActions } from '#/components/accessibility/getSystemActions';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { LeftToRight } from '#/platform/textDirection/LeftToRight';
import { LLButton } from '../LLButton';
import { useLLTheme } from '../themeStore';
import type { WidgetBodyProps, WidgetProps } from './types';
import { WidgetFrame } from './WidgetFrame';
import { WidgetNote } from './WidgetNote';

const THUMB_SIZE = 40;
const STEP = 0.1;
/** By key and by screen reader action. */
const STEPS = new Map([
  ...['ArrowRight', 'ArrowUp', 'increment'].map(name => [name, STEP] as const),
  ...['ArrowLeft', 'ArrowDown', 'decrement'].map(name => [name, -STEP] as const),
]);

const clamp = (value: number) => Math.min(Math.max(value, 0), 1);
const toPercent = (value: number) => `${Math.round(clamp(value) * 100)}%` as const;

function Slider({ widget, canAnswer, isOver, pending, submit }: WidgetBodyProps) {
  const { answer, options, results, title } = widget;
  const theme = useLLTheme();
  const [chosen, setChosen] = useState(0.5);
  const track = useRef({ left: 0, width: 1 });
  const isOpen = canAnswer && !answer && !pending;
  const value = clamp(answer?.value ?? chosen);
  const average = answer || isOver ? results.average : undefined;
  const emoji = options[Math.min(Math.floor(value * options.length), options.length - 1)]?.label;

  const moveTo = (pageX: number) =>
    setChosen(clamp((pageX - track.current.left) / track.current.width));
  const step = (name: string) => {
    const change = isOpen ? STEPS.get(name) : undefined;
    if (change) setChosen(clamp(chosen + change));
    return !!change;
  };
  // Only the browser has key events, and React Native's types don't declare them.
  const keys: object = {
    onKeyDown: (event: { key: string; preventDefault(): void }) =>
      step(event.key) && event.preventDefault(),
  };

  return (
    <>
      <LeftToRight
        {...keys}
        accessibilityActions={getSystemActions('increment', 'decrement')}
        accessible
        aria-disabled={!isOpen}
        aria-label={title}
        aria-valuemax={100}
        aria-valuemin={0}
        aria-valuenow={Math.round(value * 100)}
        onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName)}
        onLayout={({ nativeEvent }) => {
          track.current.width = Math.max(nativeEvent.layout.width - THUMB_SIZE, 1);
        }}
        onResponderGrant={({ nativeEvent: { locationX, pageX } }) => {
          track.current.left = pageX - locationX + THUMB_SIZE / 2;
          moveTo(pageX);
          // On Android this keeps the surrounding list from taking the gesture.
          return true;
        }}
        onResponderMove={({ nativeEvent }) => moveTo(nativeEvent.pageX)}
        onResponderTerminationRequest={() => false}
        onStartShouldSetResponder={() => isOpen}
        accessibilityRole="adjustable"
        style={styles.slider}
        tabIndex={0}
        testID="widgetSlider"
      >
        <View
          pointerEvents="none"
          style={[styles.track, { backgroundColor: theme.widgetSelectedOption }]}
        >
          <View
            style={[
              styles.fill,
              { width: toPercent(value), backgroundColor: theme.primaryButtonBackground },
            ]}
          >
            <Text
              allowFontScaling={false}
              selectable={false}
              style={[styles.thumb, { color: theme.text, backgroundColor: theme.widgetOption }]}
            >
              {emoji}
            </Text>
          </View>
          {average !== undefined && (
            <View style={[styles.averageOffset, { width: toPercent(average) }]}>
              <View style={[styles.average, { backgroundColor: theme.text }]} />
            </View>
          )}
        </View>
      </LeftToRight>
      {average === undefined ? (
        <LLButton
          disabled={!isOpen}
          onPress={() => submit({ value })}
          testID="widgetSubmit"
          text={getLabel(LABELS.engagementSend)}
        />
      ) : (
        <WidgetNote text={getLabel(LABELS.engagementAverage, { value: toPercent(average) })} />
      )}
    </>
  );
}

export function LLEmojiSliderWidget(props: WidgetProps) {
  return <WidgetFrame {...props} Body={Slider} caption={LABELS.engagementSlider} />;
}

const styles = StyleSheet.create({
  slider: { justifyContent: 'center', height: 48, paddingHorizontal: THUMB_SIZE / 2 },
  track: { height: 8, borderRadius: 4 },
  fill: { alignItems: 'flex-end', justifyContent: 'center', zIndex: 1, height: 8, borderRadius: 4 },
  thumb: {
    flexShrink: 0,
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    overflow: 'hidden',
    borderRadius: THUMB_SIZE / 2,
    fontSize: 26,
    lineHeight: THUMB_SIZE,
    textAlign: 'center',
    transform: [{ translateX: THUMB_SIZE / 2 }],
  },
  averageOffset: { position: 'absolute', top: -6, alignItems: 'flex-end' },
  average: { width: 3, height: 20, borderRadius: 2 },
});
