import { useEffect, useEffectEvent, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
} from 'react-native';
import { isTablet } from '#/base/deviceType';
import { isE2E } from '#/base/environment';
import { TestIDs } from '#/base/TestIDs';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

interface CountdownProps {
  /** Epoch milliseconds. */
  startDate?: number;
  onExpiry?: () => void;
  headerStyle?: StyleProp<TextStyle>;
}

/** What the units take at full size, with three digits of days. */
const FULL_WIDTH = 330;
const GAP = isTablet ? 2 * Style.PADDING : Style.PADDING;

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** Time left in whole days, hours, minutes and seconds; all zero once the start has passed. */
function getTimeLeft(startDate: number | undefined) {
  const left = Math.max(0, (startDate ?? 0) - Date.now());
  return [
    { label: LABELS.days, count: Math.floor(left / DAY) },
    { label: LABELS.hours, count: Math.floor((left % DAY) / HOUR) },
    { label: LABELS.minutes, count: Math.floor((left % HOUR) / MINUTE) },
    { label: LABELS.seconds, count: Math.floor((left % MINUTE) / SECOND) },
  ];
}

/** Counts down to the start of an event, then calls `onExpiry`. */
export function Countdown({ startDate, onExpiry, headerStyle }: CountdownProps) {
  const { primaryName, secondaryName } = useRealm()?.theme.fonts ?? {};
  const { width } = useWindowDimensions();
  const scale = Math.min((width - 2 * Style.CONTENT_PADDING) / FULL_WIDTH, 1);
  const [timeLeft, setTimeLeft] = useState(() => getTimeLeft(startDate));
  const expire = useEffectEvent(() => onExpiry?.());
  const tick = useEffectEvent((): boolean => {
    setTimeLeft(getTimeLeft(startDate));
    return Date.now() > (startDate ?? 0);
  });
  const isTicking = startDate !== undefined && !isE2E();

  useEffect(() => {
    if (!isTicking) return undefined;
    const timer = setInterval(() => {
      if (!tick()) return;
      clearInterval(timer);
      expire();
    }, SECOND);
    return () => clearInterval(timer);
  }, [isTicking]);

  return (
    <View>
      <QORText
        allowTextTransform
        style={[styles.heading, { fontFamily: secondaryName }, headerStyle]}
        testID={TestIDs.EVENT_STARTS_IN_TEXT}
      >
        {getLabel(LABELS.eventStartsIn)}
      </QORText>
      <View style={[styles.units, { gap: GAP * scale }]}>
        {timeLeft.map(({ label, count }) => {
          const number = String(count).padStart(2, '0');
          const unit = getLabel(label);
          return (
            <View
              accessibilityLabel={`${number} ${unit}`}
              accessible
              key={label}
              role="img"
              style={[styles.unit, { minWidth: 65 * scale }]}
            >
              <QORText
                style={[
                  styles.number,
                  { fontFamily: primaryName, fontSize: 50 * scale, lineHeight: 62 * scale },
                ]}
              >
                {number}
              </QORText>
              <QORText style={[styles.label, { fontFamily: secondaryName }]}>{unit}</QORText>
            </View>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {
    marginBottom: Style.GUTTER_X_SMALL,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_SMALL,
  },
  units: { flexDirection: 'row', maxWidth: 400 },
  unit: { alignItems: 'center' },
  number: {
    marginBottom: -Style.GUTTER_X_SMALL,
    color: Style.WHITE_COLOR,
  },
  label: { marginTop: 4, color: Style.TEXT_COLOR, fontSize: Style.FONT_SIZE_SMALLER },
});
