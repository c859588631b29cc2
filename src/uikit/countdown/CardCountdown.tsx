import { View } from 'react-native';
import { useLabels } from '#/labels/useLabels';
import { Colors } from '#/lib/colors/Colors';
import { QORText } from '#/text/QORText';
import { getDays, getHours, getMinutes, getSeconds } from '../dates/durations';
import { createThemedStyles } from '../styling/createThemedStyles';
import { useTheme } from '../theme/ThemeProvider';
import { Direction } from '../theme/vocabulary';
import { useCountdownClock } from './useCountdownClock';

interface CardCountdownProps {
  date: number | string | Date;
  fontSizeMultiplier?: number;
  /** Called on the first tick at or after `date`. */
  onExpire?: () => void;
}

const UNITS = ['days', 'hours', 'minutes', 'seconds'] as const;

/** The time left until `date`; `days` is undefined on the last day. Negative after `date`. */
export function formatDateCountdown(date: number | string | Date, now = Date.now()) {
  const remaining = new Date(date).getTime() - now;
  const days = getDays(remaining, true);
  return {
    days: days ? String(days) : undefined,
    hours: String(getHours(remaining, true)),
    minutes: String(getMinutes(remaining, true)),
    seconds: String(getSeconds(remaining, true)),
  };
}

const getStyles = createThemedStyles(({ fonts, direction }, scale: number) => {
  const text = {
    color: Colors.WHITE,
    fontFamily: fonts.secondaryBoldName || fonts.secondaryName,
    fontWeight: 500,
    textAlign: 'center',
  } as const;
  return {
    block: { width: '100%', marginVertical: 16, borderRadius: 1 },
    caption: {
      ...text,
      fontSize: 11 * scale,
      // Letter spacing breaks up joined scripts such as Arabic.
      letterSpacing: direction === Direction.RTL ? 0 : 2,
      textTransform: 'uppercase',
    },
    heading: { marginBottom: 10 },
    units: { flexDirection: 'row', justifyContent: 'center', minHeight: 40 },
    unit: { flexShrink: 1 },
    value: {
      ...text,
      marginBottom: 5,
      marginHorizontal: 6,
      fontSize: 37 * scale,
      fontVariant: ['tabular-nums'],
    },
    label: { marginHorizontal: 4 },
  };
});

/** Counts down to the start of an event, over a card's image. */
export function CardCountdown({ date, fontSizeMultiplier = 1, onExpire }: CardCountdownProps) {
  const styles = getStyles(useTheme(), fontSizeMultiplier);
  const labels = useLabels(['eventStartsIn', ...UNITS]);
  const target = new Date(date).getTime();
  const now = useCountdownClock(target, onExpire);
  const parts = formatDateCountdown(target, Math.min(now, target));
  return (
    <View style={styles.block}>
      <QORText numberOfLines={1} style={[styles.caption, styles.heading]}>
        {labels.eventStartsIn.value}
      </QORText>
      <View style={styles.units}>
        {UNITS.filter(unit => parts[unit]).map(unit => (
          <View key={unit} style={styles.unit}>
            <QORText style={styles.value}>{parts[unit]}</QORText>
            <QORText numberOfLines={1} style={[styles.caption, styles.label]}>
              {labels[unit].value}
            </QORText>
          </View>
        ))}
      </View>
    </View>
  );
}
