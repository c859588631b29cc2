import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { Style } from '#/theme/Style';
import { useCardTheme } from '../cardTheme';

/** Clips its children to rounded corners, on a translucent background. */
export function ClippingView({ style, ...viewProps }: ViewProps) {
  return <View {...viewProps} style={[styles.overlay, style]} />;
}

/** A hairline along the edges of its parent. */
export function InnerBorder({ style, ...viewProps }: ViewProps) {
  return <View {...viewProps} style={[styles.border, style]} />;
}

interface CardBorderProps {
  /** Omits the border regardless of the realm's card style. */
  disable?: boolean;
  style?: StyleProp<ViewStyle>;
  'aria-hidden'?: boolean;
  children?: ReactNode;
}

/** The border of small cards. Regular cards have none. */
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
  overlay: {
    overflow: 'hidden',
    borderRadius: Style.BORDER_RADIUS_L,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
    backgroundImage:
      'linear-gradient(to top left, rgba(255, 255, 255, 0.04), rgba(255, 255, 255, 0.15), rgba(255, 255, 255, 0.04))',
  },
  border: {
    ...StyleSheet.absoluteFill,
    borderWidth: 0.5,
    borderColor: 'rgba(255, 255, 255, 0.2)',
    borderRadius: Style.BORDER_RADIUS_L,
  },
});
