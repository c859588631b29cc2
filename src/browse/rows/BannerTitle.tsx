import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { QORText } from '#/text/QORText';
import { convertAlignmentToFlex } from '#/theme/deviceLayout';
import { Style } from '#/theme/Style';
import { toTextAlign } from '#/uikit/hero/toTextAlign';
import { createCardStyles, useCardTheme } from '../cards/cardTheme';
import { textShadow } from '../cards/textShadow';

interface BannerTitleProps {
  title?: string;
  /** A `HorizontalAlignment` value. */
  textAlign?: string;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

const getStyles = createCardStyles(({ fonts }) =>
  StyleSheet.create({
    box: { marginBottom: Style.GUTTER_SMALL },
    text: {
      ...textShadow,
      paddingTop: Style.GUTTER_X_SMALL,
      color: Style.WHITE_COLOR,
      fontFamily: fonts.primaryName,
      fontSize: Style.BUCKET_TITLE_FONT_SIZE,
    },
  }),
);

/** The title of a featured row. */
export function BannerTitle({ title, textAlign, containerStyle, textStyle }: BannerTitleProps) {
  const styles = getStyles(useCardTheme());
  return (
    <View style={[styles.box, { alignItems: convertAlignmentToFlex(textAlign) }, containerStyle]}>
      <QORText
        allowTextTransform
        role="heading"
        style={[styles.text, { textAlign: toTextAlign(textAlign) }, textStyle]}
      >
        {title}
      </QORText>
    </View>
  );
}
