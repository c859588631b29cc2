import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import { createCardStyles, useCardTheme } from '../cardTheme';

interface CardSubtitleProps {
  subtitle: string;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

const getStyles = createCardStyles(({ fonts }) =>
  StyleSheet.create({
    box: { position: 'absolute', start: Style.PADDING / 2, bottom: Style.PADDING / 2 },
    text: {
      color: 'rgba(255, 255, 255, 0.7)',
      fontFamily: fonts.primaryName,
      fontSize: Style.FONT_SIZE_SMALLER,
      lineHeight: 1.6 * Style.FONT_SIZE,
    },
  }),
);

export function CardSubtitle({ subtitle, containerStyle, textStyle }: CardSubtitleProps) {
  const styles = getStyles(useCardTheme());
  return (
    <View style={[styles.box, containerStyle]}>
      <QORText ellipsizeMode="tail" numberOfLines={2} style={[styles.text, textStyle]}>
        {subtitle}
      </QORText>
    </View>
  );
}
