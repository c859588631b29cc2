import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { gradientStyle } from '#/platform/gradient/gradientStyle';
import { Style } from '#/theme/Style';
import { useCardTheme } from '../cardTheme';

/** Rounds off what it holds, on glass with a faint sheen. */
export function ClippingView({ style, ...viewProps }: ViewProps) {
  return <View {...viewProps} style={[styles.glass, style]} />;
}

/** A hairline along the edges of its parent. */
export function InnerBorder({ style, ...viewProps }: ViewProps) {
  return <View {...viewProps} style={[styles.border, style]} />;
}

interface CardBorderProps {
  /** Leaves the frame out whatever the realm's style of cards is. */
  disable?: boolean;
  style?: StyleProp<ViewStyle>;
  'aria-hidden'?: boolean;
  children?: ReactNode;
}

/** The frame of small cards; cards of the regular style have none. */
export function CardBorder({ disable = false, style, children, ...viewProps }: CardBorderProps) {
  const { isSmall } = useCardTheme();
  if (!isSmall || disable) {
    return (
      <View {...viewProps} style={style}>
        {children}
      </View>
    );
  }
  return (
    <ClippingView {...viewProps} style={style}>
      {children}
      <InnerBorder pointerEvents="none" style={style} />
    </ClippingView>
  );
}

const styles = StyleSheet.create({
  glass: {
    overflow: 'hidden',
    borderRadius: Style.BORDER_RADIUS_L,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
    ...gradientStyle(
      'linear-gradient(to top left, rgba(255, 255, 255, 0.04), rgba(255, 255, 255, 0.15), rgba(255, 255, 255, 0.04))',
    ),
  },
  border: {
    ...StyleSheet.absoluteFill,
    borderWidth: 0.5,
    borderColor: 'rgba(255, 255, 255, 0.2)',
    borderRadius: Style.BORDER_RADIUS_L,
  },
});
