import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { gradientFrom, type Opacities } from '#/lib/colors/gradientFrom';
import { LinearGradient } from '#/platform/gradient';
import { textDirection } from '#/platform/textDirection';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';

interface ImageGradientProps {
  gradientLeft?: boolean;
  gradientTop?: boolean;
  gradientRight?: boolean;
  gradientBottom?: boolean;
  /** Defaults to the realm's background colour, so that the image blends into the screen. */
  color?: string;
  /** Opacity stops from the inner end of a strip to the image's edge. */
  opacity?: Opacities;
  /** Height of the side strips. */
  height?: number;
  gradientWidth?: number;
  gradientHeight?: number;
  gradientLeftStyle?: StyleProp<ViewStyle>;
  gradientTopStyle?: StyleProp<ViewStyle>;
  gradientRightStyle?: StyleProp<ViewStyle>;
  gradientBottomStyle?: StyleProp<ViewStyle>;
}

const LEFT = { x: 0, y: 0.5 };
const RIGHT = { x: 1, y: 0.5 };
const TOP = { x: 0.5, y: 0 };
const BOTTOM = { x: 0.5, y: 1 };

/** Overlays gradients on the edges of its parent image. */
export function ImageGradient({
  gradientLeft,
  gradientTop,
  gradientRight,
  gradientBottom,
  color,
  opacity,
  height,
  gradientWidth = Style.GRADIENT_SIZE,
  gradientHeight = Style.GRADIENT_SIZE,
  ...edgeStyles
}: ImageGradientProps) {
  // Window width and text direction aren't props, so the React Compiler would cache their first
  // values.
  'use no memo';
  const background = useBackgroundColor();
  const colors = gradientFrom(color ?? background, opacity);
  const { isRTL } = textDirection;
  const [start, end] = isRTL ? [RIGHT, LEFT] : [LEFT, RIGHT];
  const upright = { width: gradientWidth, height };
  const lying = { width: Style.DEVICE_WIDTH, height: gradientHeight };

  const strips = [
    {
      isOn: gradientLeft,
      from: end,
      to: start,
      place: { start: 0, ...upright },
      style: edgeStyles.gradientLeftStyle,
    },
    {
      isOn: gradientTop,
      from: BOTTOM,
      to: TOP,
      place: { top: 0, ...lying },
      style: edgeStyles.gradientTopStyle,
    },
    {
      isOn: gradientRight,
      from: start,
      to: end,
      place: { end: 0, ...upright },
      style: edgeStyles.gradientRightStyle,
    },
    {
      isOn: gradientBottom,
      from: TOP,
      to: BOTTOM,
      place: { bottom: 0, ...lying },
      style: edgeStyles.gradientBottomStyle,
    },
  ];
  return strips.map(({ isOn, from, to, place, style }, index) =>
    isOn ? (
      <LinearGradient
        colors={colors}
        end={to}
        // biome-ignore lint/suspicious/noArrayIndexKey: the order of the four edges is fixed.
        key={index}
        pointerEvents="none"
        start={from}
        style={[styles.strip, place, style]}
      />
    ) : null,
  );
}

const styles = StyleSheet.create({ strip: { position: 'absolute', zIndex: 0 } });
