import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { QORText } from '#/text/QORText';
import { convertAlignmentToFlex } from '#/theme/deviceLayout';
import { getLineHeightMultiplierByLanguage } from '#/theme/lineHeights';
import { Style } from '#/theme/Style';
import { toTextAlign } from '#/uikit/hero/toTextAlign';
import { createCardStyles, useCardTheme } from '../cards/cardTheme';
import { textShadow } from '../cards/textShadow';

interface BannerDescriptionProps {
  description: string;
  /** A `HorizontalAlignment` value. */
  textAlign?: string;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

const MAX_LINES = 6;

const getStyles = createCardStyles(({ fonts, language }) =>
  StyleSheet.create({
    box: { marginBottom: Style.FONT_SIZE },
    text: {
      ...textShadow,
      color: Style.TEXT_COLOR,
      fontFamily: fonts.primaryName,
      fontSize: Style.FONT_SIZE_SMALL,
      lineHeight: Style.FONT_SIZE_SMALL * getLineHeightMultiplierByLanguage(language, 1.3),
    },
  }),
);

export function BannerDescription({
  description,
  textAlign,
  containerStyle,
  textStyle,
}: BannerDescriptionProps) {
  const styles = getStyles(useCardTheme());
  return (
    <View style={[styles.box, { alignItems: convertAlignmentToFlex(textAlign) }, containerStyle]}>
      <QORText
        numberOfLines={MAX_LINES}
        style={[styles.text, { textAlign: toTextAlign(textAlign) }, textStyle]}
      >
        {description}
      </QORText>
    </View>
  );
}
