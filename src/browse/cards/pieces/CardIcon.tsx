import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { Style } from '#/theme/Style';

export interface CardIconProps {
  icon: string;
  accessibilityLabel?: string;
  /** Smaller and in the corner instead of centred. */
  half?: boolean;
  scale?: number;
  /** The style of the circle. */
  iconStyles?: StyleProp<ViewStyle>;
  containerStyles?: StyleProp<ViewStyle>;
}

/** The circle's diameter as a multiple of the icon size. */
const DISC = 2.5;

export const getCardIconSize = (half: boolean, scale = 1): number =>
  (half ? Style.FONT_SIZE_SMALLER : Style.FONT_SIZE_TITLE) * scale;

/** In a double row, the distance from the card's start edge to the far edge of the circle. */
export const HALF_CARD_ICON_END =
  Style.CARD_COMPONENT_CONTENT_PADDING + DISC * Style.FONT_SIZE_SMALLER;

/** An icon in a dark circle, over a card's image. */
export function CardIcon({
  icon,
  accessibilityLabel,
  half = false,
  scale = 1,
  iconStyles,
  containerStyles,
}: CardIconProps) {
  const size = getCardIconSize(half, scale);
  const disc = { width: DISC * size, height: DISC * size, borderRadius: 2 * size };
  return (
    <View
      {...(accessibilityLabel && { accessible: true, accessibilityLabel, role: 'img' })}
      pointerEvents="none"
      style={[half ? styles.corner : styles.middle, containerStyles]}
    >
      <View style={[styles.disc, disc, iconStyles]}>
        <Icon
          fill={Style.DEFAULT_ICON_COLOR}
          height={size}
          icon={icon}
          style={styles.icon}
          tintColor={Style.DEFAULT_ICON_COLOR}
          width={size}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: Style.CARD_COMPONENT_CONTENT_PADDING,
    start: Style.CARD_COMPONENT_CONTENT_PADDING,
  },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  icon: { padding: 0 },
});
