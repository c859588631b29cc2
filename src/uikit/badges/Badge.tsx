import { type Role, View } from 'react-native';
import { QORText } from '#/text/QORText';
import { createThemedStyles } from '../styling/createThemedStyles';
import { em } from '../styling/em';
import { useTheme } from '../theme/ThemeProvider';

export interface BadgeRecord {
  text?: string;
  /** Colours default to the theme's CTA colours. */
  backgroundColour?: string;
  borderColour?: string;
  textColour?: string;
}

const getStyles = createThemedStyles(theme => {
  const { colors, fonts } = theme;
  const accent = colors.primaryCtaDefault || colors.primary;
  return {
    box: {
      flexShrink: 0,
      paddingVertical: em(theme, 0.33),
      paddingHorizontal: em(theme, 0.66),
      borderWidth: 1,
      borderRadius: em(theme, 0.25),
      borderColor: accent,
      backgroundColor: accent,
    },
    text: {
      flexShrink: 0,
      color: colors.secondary,
      fontFamily: fonts.secondaryBoldName || fonts.secondaryName,
      fontSize: em(theme, 0.85),
    },
  };
});

/** A word or two in a small coloured box. */
export function Badge({
  text,
  backgroundColour,
  borderColour,
  textColour,
  role,
  testID,
}: BadgeRecord & { role?: Role; testID?: string }) {
  const styles = getStyles(useTheme());
  return (
    <View
      role={role}
      style={[
        styles.box,
        !!backgroundColour && { backgroundColor: backgroundColour },
        !!borderColour && { borderColor: borderColour },
      ]}
      testID={testID}
    >
      <QORText
        style={[styles.text, !!textColour && { color: textColour }]}
        testID={testID && `${testID}_text`}
      >
        {text}
      </QORText>
    </View>
  );
}
