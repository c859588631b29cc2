import {
  type Role,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { QORText } from '#/text/QORText';
import { getLineHeightByLanguage } from '#/theme/lineHeights';
import { Style } from '#/theme/Style';
import { createCardStyles, useCardTheme } from '../cardTheme';
import { textShadow } from '../textShadow';

interface CardTitleProps {
  title?: string;
  numberOfLines?: number;
  /** For cards in a double row. */
  half?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  accessibilityRole?: Role;
}

const getStyles = createCardStyles(({ fonts, language, titleScale }) => {
  const text = { ...textShadow, color: Style.WHITE_COLOR, fontFamily: fonts.primaryName };
  const fullSize = Style.BUCKET_CARD_TITLE_FONT_SIZE;
  const fullLine = Style.BUCKET_CARD_TITLE_LINE_HEIGHT_MULTIPLIER;
  return StyleSheet.create({
    full: {
      ...text,
      fontSize: fullSize,
      lineHeight: fullLine && getLineHeightByLanguage(language, fullSize, fullLine),
    },
    half: {
      ...text,
      fontSize: Style.FONT_SIZE_SMALLER * titleScale,
      lineHeight: getLineHeightByLanguage(language, Style.FONT_SIZE * titleScale, 1.2),
    },
  });
});

export function CardTitle({
  title,
  numberOfLines = 2,
  half = false,
  containerStyle,
  textStyle,
  accessibilityLabel,
  accessibilityRole,
}: CardTitleProps) {
  const styles = getStyles(useCardTheme());
  const text = (
    <QORText
      accessibilityLabel={accessibilityLabel}
      ellipsizeMode="tail"
      numberOfLines={numberOfLines}
      role={accessibilityRole}
      style={[half ? styles.half : styles.full, textStyle]}
    >
      {title}
    </QORText>
  );
  return containerStyle ? <View style={containerStyle}>{text}</View> : text;
}
