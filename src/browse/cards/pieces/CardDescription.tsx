import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import { createCardStyles, useCardTheme } from '../cardTheme';

interface CardDescriptionProps {
  description?: string;
  shouldLimitLines?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

const MAX_LINES = 3;

const getStyles = createCardStyles(({ fonts }) =>
  StyleSheet.create({
    box: { flexShrink: 1 },
    text: {
      marginBottom: Style.BUCKET_CARD_DESCRIPTION_BOTTOM_MARGIN,
      color: Style.BUCKET_CARD_DESCRIPTION_FONT_COLOR,
      fontFamily: fonts.secondaryName,
      fontSize: Style.BUCKET_CARD_DESCRIPTION_FONT_SIZE,
    },
  }),
);

export function CardDescription({
  description,
  shouldLimitLines = true,
  containerStyle,
  textStyle,
}: CardDescriptionProps) {
  const styles = getStyles(useCardTheme());
  return (
    <View style={[styles.box, containerStyle]}>
      <QORText
        ellipsizeMode="tail"
        numberOfLines={shouldLimitLines ? MAX_LINES : undefined}
        style={[styles.text, textStyle]}
      >
        {description}
      </QORText>
    </View>
  );
}
