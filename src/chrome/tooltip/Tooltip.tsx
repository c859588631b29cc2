import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { OrientationManager } from '#/navigation/OrientationManager';
import { dismissOverlay } from '#/navigation/overlays';
import { STATUS_BAR_HIDDEN, TOP_BAR_HIDDEN } from '#/navigation/presets';
import { useOverlayTransition } from '#/navigation/useOverlayTransition';
import { useBackPress } from '#/platform/backPress/useBackPress';
import type { ScreenOptions } from '#/platform/navigation/types';
import { textDirection } from '#/platform/textDirection';

interface TooltipProps {
  componentId: string;
  /** The element to show. */
  Component?: ReactNode;
  /** The anchor's rectangle, in window coordinates. */
  x: number;
  y: number;
  width: number;
  height: number;
  onPress?: () => void;
}

const FADE_IN = 400;
const FADE_OUT = 300;

/** A hint shown just above its anchor; any touch closes it. */
export function Tooltip({ componentId, Component, x, y, width, height, onPress }: TooltipProps) {
  const [tooltipWidth, setTooltipWidth] = useState(0);
  const { progress, leave } = useOverlayTransition(FADE_IN, FADE_OUT);
  const fade = useAnimatedStyle(() => ({ opacity: progress.get() }));
  const isRendered = Boolean(Component && x && y && width && height);
  const window = useWindowDimensions();
  const middle = x + width / 2;
  const start = (textDirection.isRTL ? window.width - middle : middle) - tooltipWidth / 2;

  const close = () => leave(() => dismissOverlay(componentId));

  useBackPress(close);
  const onTurned = useEffectEvent(close);
  useEffect(() => {
    const onTurn = () => onTurned();
    OrientationManager.startListener(onTurn);
    return () => OrientationManager.endListener(onTurn);
  }, []);

  // An overlay with nothing to press would block the screen.
  const giveUp = useEffectEvent(() => {
    if (!isRendered) dismissOverlay(componentId);
  });
  useEffect(() => giveUp(), []);

  if (!isRendered) return null;
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.layer, fade]}>
      <Pressable
        accessibilityLabel={getLabel(LABELS.close)}
        onPress={close}
        role="button"
        style={[StyleSheet.absoluteFill, styles.backdrop]}
      />
      <View pointerEvents="box-none" style={[styles.anchor, { height: y }]}>
        <Pressable
          onLayout={({ nativeEvent }) => setTooltipWidth(nativeEvent.layout.width)}
          onPress={() => {
            onPress?.();
            close();
          }}
          role="button"
          style={{ start, opacity: tooltipWidth ? 1 : 0 }}
        >
          {Component}
        </Pressable>
      </View>
    </Animated.View>
  );
}

Tooltip.options = (): ScreenOptions => ({
  ...STATUS_BAR_HIDDEN,
  ...TOP_BAR_HIDDEN,
  layout: { orientation: ['landscape'] },
});

const styles = StyleSheet.create({
  layer: { zIndex: 1 },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  /** Ends at the top of the anchor rectangle and aligns its content to the bottom. */
  anchor: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
  },
});
