import { View } from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import { QORText } from '#/text/QORText';
import { createThemedStyles } from '../styling/createThemedStyles';
import { isLineHeightApplicable } from '../styling/lineHeights';
import { useTheme } from '../theme/ThemeProvider';
import { theme as defaultTheme } from '../theme/theme';
import { Viewport } from '../theme/vocabulary';

interface CountdownProps {
  timeParts: readonly { value: string; label: string }[];
  fontSizeMultiplier?: number;
  testID?: string;
}

const getStyles = createThemedStyles((theme, scale: number) => {
  const hasLineHeight = isLineHeightApplicable(theme.direction);
  const getTextStyle = (size: number) => ({
    color: Colors.WHITE,
    fontFamily: theme.fonts.secondaryName,
    fontSize: size * scale,
    lineHeight: hasLineHeight ? size * scale : undefined,
  });
  return {
    row: { flexDirection: 'row' },
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingVertical: 15,
      paddingHorizontal: 10,
      borderTopWidth: 1,
      borderBottomWidth: 1,
      borderColor: 'rgba(255, 255, 255, 0.2)',
      ...(theme.viewport === Viewport.MOBILE && { width: '100%', justifyContent: 'space-between' }),
    },
    unit: { alignItems: 'center', paddingHorizontal: 10 },
    value: {
      ...getTextStyle(theme.countdownValueFontSize || defaultTheme.countdownValueFontSize),
      fontVariant: ['tabular-nums'],
    },
    label: {
      ...getTextStyle(theme.countdownLabelFontSize || defaultTheme.countdownLabelFontSize),
      marginTop: hasLineHeight ? 5 : undefined,
      textTransform: 'uppercase',
    },
  };
});

/** A bar of time units, each a value over its label. It doesn't tick by itself. */
export function Countdown({ timeParts, fontSizeMultiplier = 1, testID }: CountdownProps) {
  const styles = getStyles(useTheme(), fontSizeMultiplier);
  return (
    <View style={styles.row} testID={testID}>
      <View style={styles.bar}>
        {timeParts.map(({ value, label }, index) => {
          const unitID = testID && `${testID}_${index}`;
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: a unit's label changes with its value.
            <View accessible key={index} style={styles.unit} testID={unitID}>
              <QORText style={styles.value} testID={unitID && `${unitID}_value`}>
                {value}
              </QORText>
              <QORText style={styles.label} testID={unitID && `${unitID}_label`}>
                {label}
              </QORText>
            </View>
          );
        })}
      </View>
    </View>
  );
}
