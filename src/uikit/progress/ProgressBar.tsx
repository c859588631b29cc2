import { View } from 'react-native';
import { QORText } from '#/text/QORText';
import { createThemedStyles } from '../styling/createThemedStyles';
import { useTheme } from '../theme/ThemeProvider';
import { Viewport } from '../theme/vocabulary';
import { getDurationStyles } from './durationStyles';

export const ProgressBarType = {
  DEFAULT: 'default',
  /** A thin strip over the bottom edge of the view above it. */
  SHAPED: 'shaped',
} as const;
export type ProgressBarType = (typeof ProgressBarType)[keyof typeof ProgressBarType];

export interface ProgressBarProps {
  /** In percent. */
  progress?: number;
  type?: ProgressBarType;
  /** Default type only. */
  durationText?: string;
  /** The spoken form of `durationText`. */
  accessibilityLabel?: string;
  fontSizeMultiplier?: number;
  testID?: string;
}

const getStyles = createThemedStyles(theme => ({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  defaultRow: {
    width: theme.progressBarWidth || '100%',
    marginVertical: theme.viewport === Viewport.TV ? theme.gap : undefined,
  },
  shapedRow: { height: 3, top: -3 },
  track: { flex: 1, height: 8, borderRadius: 5, overflow: 'hidden', backgroundColor: '#757575' },
  fill: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    zIndex: 1,
    backgroundColor: theme.colors.primary,
  },
  shapedFill: { borderRadius: 1.5 },
}));

/** Shows how much of a video has been watched. */
export function ProgressBar({
  progress = 0,
  type = ProgressBarType.DEFAULT,
  durationText,
  accessibilityLabel,
  fontSizeMultiplier = 1,
  testID,
}: ProgressBarProps) {
  const theme = useTheme();
  const styles = getStyles(theme);
  const isShaped = type === ProgressBarType.SHAPED;
  const fill = (
    <View
      style={[styles.fill, isShaped && styles.shapedFill, { width: `${progress}%` }]}
      testID={testID && `${testID}_bar_fill`}
    />
  );
  if (type !== ProgressBarType.DEFAULT) {
    return (
      <View style={[styles.row, isShaped && styles.shapedRow]} testID={testID}>
        {fill}
      </View>
    );
  }
  return (
    <View style={[styles.row, styles.defaultRow]} testID={testID}>
      <View style={styles.track} testID={testID && `${testID}_bar_empty`}>
        {fill}
      </View>
      {!!durationText && (
        <QORText
          accessibilityLabel={accessibilityLabel}
          style={getDurationStyles(theme, fontSizeMultiplier).duration}
          testID={testID && `${testID}_duration`}
        >
          {durationText}
        </QORText>
      )}
    </View>
  );
}
