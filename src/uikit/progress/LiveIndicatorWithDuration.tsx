import { StyleSheet, View } from 'react-native';
import { QORText } from '#/text/QORText';
import { useTheme } from '../theme/ThemeProvider';
import { getDurationStyles } from './durationStyles';

interface LiveIndicatorProps {
  durationText?: string;
  fontSizeMultiplier?: number;
  testID?: string;
}

/** The red dot that marks live content, with an optional duration. */
export function LiveIndicatorWithDuration({
  durationText,
  fontSizeMultiplier = 1,
  testID,
}: LiveIndicatorProps) {
  const { duration } = getDurationStyles(useTheme(), fontSizeMultiplier);
  return (
    <View style={styles.row} testID={testID}>
      <View style={styles.dot} />
      {!!durationText && (
        <QORText style={duration} testID={testID && `${testID}_duration`}>
          {durationText}
        </QORText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: '#ff0d0e' },
});
