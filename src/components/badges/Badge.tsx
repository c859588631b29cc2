import type { ReactNode } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Icon } from '#/components/images/Icon';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { getTextColorOn } from '#/lib/colors/highlight';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

type Edge = 'top' | 'bottom' | 'left' | 'right';

export interface BadgeProps {
  /** An icon name or a short string; "live" (case-insensitive) has its own style. */
  icon: string;
  children?: ReactNode;
  /** The corner of the parent to position it in. */
  position?: `${Edge}-${Edge}`;
  primary?: boolean;
  secondary?: boolean;
  premiere?: boolean;
  useAlternativeSecondaryBackground?: boolean;
  iconFill?: string;
  /** Size of an image icon. */
  iconSize?: number;
  iconStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** Left and right map to start and end, to support RTL. */
const EDGES = { top: 'top', bottom: 'bottom', left: 'start', right: 'end' } as const;

function getCorner(position: string): ViewStyle {
  const edges = (position.split('-') as Edge[]).map(edge => [
    EDGES[edge],
    Style.CARD_COMPONENT_CONTENT_PADDING,
  ]);
  return { position: 'absolute', ...Object.fromEntries(edges) };
}

/** Live takes precedence over every other variant. */
function getBackground(badge: BadgeProps, primaryColor?: string): string | undefined {
  if (badge.icon.toLowerCase() === 'live') return Style.ERROR_COLOR;
  if (badge.premiere) return Style.PREMIERE_BADGE_COLOR;
  if (badge.primary) return primaryColor;
  if (!badge.secondary) return undefined;
  return badge.useAlternativeSecondaryBackground
    ? Style.DARK_GREY_COLOR
    : hexToRGBA(Style.BLACK_COLOR, 0.6);
}

/** A small label on or beside artwork. */
export function Badge(badge: BadgeProps) {
  const { icon, iconFill, iconSize, iconStyle, textStyle, accessibilityLabel } = badge;
  const backgroundColor = getBackground(badge, useRealm()?.theme.colors.primary);
  return (
    <View
      {...(accessibilityLabel && { accessible: true, accessibilityLabel, role: 'img' })}
      onLayout={badge.onLayout}
      style={[
        styles.badge,
        badge.position && getCorner(badge.position),
        { backgroundColor },
        badge.containerStyle,
      ]}
    >
      <Icon
        icon={icon}
        fill={iconFill}
        height={iconSize}
        width={iconSize}
        style={iconStyle}
        textStyle={[
          { fontSize: Style.BADGE_TEXT_FONT_SIZE },
          badge.primary && { color: getTextColorOn(backgroundColor) },
          textStyle,
        ]}
      />
      {badge.children}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'baseline',
    justifyContent: 'center',
    borderRadius: Style.BORDER_RADIUS,
  },
});
