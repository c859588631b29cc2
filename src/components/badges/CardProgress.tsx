import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTextColorOn } from '#/lib/colors/highlight';
import { textDirection } from '#/platform/textDirection';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { Badge } from './Badge';

interface CardProgressProps {
  /** Total length, in the same unit as `watchProgress`. */
  duration?: number;
  watchProgress?: number;
  /** Defaults to the realm's primary colour. */
  color?: string;
  /** The bar's thickness. */
  height?: number;
  roundEdge?: boolean;
  /** Shows a live badge that moves with the fill. */
  withBadge?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A whole percentage, rounded down; 0 when there is no duration. */
function getPercent(watchProgress: number, duration = 0): number {
  const percent = Math.floor((watchProgress / duration) * 100);
  return Number.isFinite(percent) ? Math.max(percent, 0) : 0;
}

function LiveBadge({
  percent,
  isOver,
  color,
}: {
  percent: number;
  isOver: boolean;
  color?: string;
}) {
  const [width, setWidth] = useState(0);
  const towardsStart = textDirection.isRTL ? 1 : -1;
  return (
    <Badge
      icon="Live"
      containerStyle={{
        position: 'absolute',
        zIndex: 11,
        start: `${percent}%`,
        backgroundColor: color,
        transform: [{ translateX: (towardsStart * width * percent) / 100 }],
      }}
      iconStyle={{ backgroundColor: isOver ? Style.MEDIUM_DARK_GREY_COLOR : color }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      textStyle={!isOver && { color: getTextColorOn(color) }}
    />
  );
}

/** A bar along the bottom edge of its parent that shows watched or elapsed time. */
export function CardProgress({
  duration,
  watchProgress = 0,
  color,
  height = 2,
  roundEdge = false,
  withBadge = false,
  containerStyle,
}: CardProgressProps) {
  const primary = useRealm()?.theme.colors.primary;
  const percent = getPercent(watchProgress, duration);
  const shown = Math.min(percent, 100);
  const bar = { height, borderRadius: roundEdge ? Style.BORDER_RADIUS : 0 };
  const fill = color ?? primary;
  return (
    <View style={[styles.place, containerStyle]}>
      <View style={[styles.track, bar]}>
        <View style={[bar, { width: `${shown}%`, backgroundColor: fill }]} />
      </View>
      {withBadge && <LiveBadge color={fill} isOver={percent > 100} percent={shown} />}
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    zIndex: 10,
    justifyContent: 'center',
  },
  track: { width: '100%', backgroundColor: Style.DARK_GREY_COLOR },
});
