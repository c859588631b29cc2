import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { FightText } from '#/athletes/components/FightText';
import { Matchup } from '#/athletes/components/Matchup';
import { MUTED_COLOR, RULE_COLOR, usePrimaryColor } from '#/athletes/components/metrics';
import type { Figure } from '#/athletes/types';
import { isTablet } from '#/base/deviceType';
import { getLabel } from '#/labels/getLabel';
import { gradientFrom } from '#/lib/colors/gradientFrom';
import { LinearGradient } from '#/platform/gradient';
import { Style } from '#/theme/Style';
import { AnimatedText } from './AnimatedText';
import { compareFigures } from './compareFigures';

interface LiveStatRowProps {
  /** A label key. */
  label: string;
  leftValue?: Figure | null;
  rightValue?: Figure | null;
  /** With both colours, the bar takes the leader's. */
  homeTeamColour?: string;
  awayTeamColour?: string;
  isPercentage?: boolean;
  hideSpoilers?: boolean;
}

const VALUE_SIZE = isTablet ? 28 : Style.FONT_SIZE_BIG;
/** How far the bar slides from the centre, as a percentage of the track. */
const SLIDE = 32;

/** `lead` is -1 for the left corner, 1 for the right, and 0 for neither. */
function LeadBar({ lead, color }: { lead: number; color: string }) {
  const position = useSharedValue(lead);
  useEffect(() => position.set(withTiming(lead, { duration: 450 })), [lead, position]);
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateX: `${position.get() * SLIDE}%` }],
  }));
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.slider, slide]}>
        <LinearGradient
          colors={gradientFrom(color, [0, 1, 1, 1, 0])}
          end={{ x: 1, y: 0 }}
          start={{ x: 0, y: 0 }}
          style={styles.bar}
        />
      </Animated.View>
    </View>
  );
}

/** One statistic of both corners. Memoised, so that an update renders only the rows it changes. */
export const LiveStatRow = memo(function LiveStatRow(props: LiveStatRowProps) {
  const { label, leftValue, rightValue, homeTeamColour, awayTeamColour, hideSpoilers } = props;
  const primary = usePrimaryColor();
  const lead = compareFigures(leftValue, rightValue);
  const teamColors = [homeTeamColour, Style.MEDIUM_GREY_COLOR, awayTeamColour];
  const color = (homeTeamColour && awayTeamColour && teamColors[lead + 1]) || primary;
  const [left = '', right = ''] = [leftValue, rightValue].map(value =>
    hideSpoilers ? ' - ' : `${value || 0}${props.isPercentage ? ' %' : ''}`,
  );
  const text = getLabel(label);
  return (
    <View
      accessibilityLabel={`${text}: ${left}, ${right}`}
      accessible
      role="img"
      testID={`STAT_${label}`}
    >
      <Matchup
        blue={<AnimatedText size={VALUE_SIZE} text={right} variant="figure" />}
        red={<AnimatedText size={VALUE_SIZE} text={left} variant="figure" />}
        style={styles.values}
      >
        <FightText
          align="center"
          color={MUTED_COLOR}
          size={isTablet ? Style.FONT_SIZE : undefined}
          style={styles.label}
        >
          {text}
        </FightText>
      </Matchup>
      {!hideSpoilers && <LeadBar color={color} lead={lead} />}
    </View>
  );
});

const styles = StyleSheet.create({
  values: { paddingTop: isTablet ? 18 : 16, paddingBottom: 10 },
  label: { width: isTablet ? '50%' : '54%' },
  track: { height: 3, overflow: 'hidden', borderRadius: 2, backgroundColor: RULE_COLOR },
  slider: { flex: 1, alignItems: 'center' },
  bar: { flex: 1, width: '60%' },
});
