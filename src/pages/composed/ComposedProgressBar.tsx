import { StyleSheet, View } from 'react-native';
import { getDurationForAccessibility } from '#/labels/dates/durations';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import type { ElementProps } from '#/uikit/elements/types';
import { useTheme } from '#/uikit/theme/ThemeProvider';

/** Both in seconds. */
type ComposedProgressBarProps = ElementProps<{
  duration?: number;
  progress?: number;
  testID?: string;
}>;

const MIN_PERCENT = 2;

function formatHoursAndMinutes(seconds: number): string {
  const hours = Math.floor(seconds / 3600);
  const minutes = `${Math.floor(seconds / 60) % 60}${getLabel('minutesM')}`;
  return hours ? `${hours}${getLabel('hoursH')} ${minutes}` : minutes;
}

/** How much of a video has been watched, and how much is left. */
export function ComposedProgressBar({
  duration = 1,
  progress = 0,
  language,
  testID = 'progress',
}: ComposedProgressBarProps) {
  const { colors, fonts, progressBarWidth } = useTheme();
  if (!(duration > 0)) return null;

  const percent = Math.round(Math.min(100, Math.max(MIN_PERCENT, (100 * progress) / duration)));
  const remaining = Math.max(0, duration - progress);
  const describe = (time: string) => getLabel(LABELS.remaining, { duration: time });
  const spoken = [
    getLabel(LABELS.percentComplete, { percent: `${percent}%` }),
    describe(getDurationForAccessibility(remaining, getLabel, language, true)),
  ].join(', ');
  return (
    <View
      accessibilityLabel={spoken}
      accessible
      aria-valuemax={100}
      aria-valuemin={0}
      aria-valuenow={percent}
      role="progressbar"
      style={[styles.row, { width: progressBarWidth || '100%' }]}
      testID={testID}
    >
      <View style={styles.track} testID={`${testID}_bar_empty`}>
        <View
          style={[styles.fill, { width: `${percent}%`, backgroundColor: colors.primary }]}
          testID={`${testID}_bar_fill`}
        />
      </View>
      <QORText
        style={[styles.caption, { fontFamily: fonts.secondaryName }]}
        testID={`${testID}_duration`}
      >
        {describe(formatHoursAndMinutes(remaining))}
      </QORText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Style.GUTTER_SMALL },
  track: { flex: 1, height: 8, overflow: 'hidden', borderRadius: 5, backgroundColor: '#757575' },
  fill: { height: '100%' },
  caption: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_SMALLEST },
});
