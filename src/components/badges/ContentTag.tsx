import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

interface ContentTagProps {
  text: string;
  /** Omits the trailing margin for the last tag in a row. */
  isLast?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A small light tag with short text, such as a duration or rating. */
export function ContentTag({ text, isLast = false, containerStyle, textStyle }: ContentTagProps) {
  const theme = useRealm()?.theme;
  return (
    <View style={[styles.tag, !isLast && styles.beforeNext, containerStyle]}>
      <QORText
        style={[
          styles.text,
          {
            color: theme?.colors.background ?? Style.BLACK_COLOR,
            fontFamily: theme?.fonts.secondaryName,
          },
          textStyle,
        ]}
      >
        {text}
      </QORText>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Style.GUTTER_XX_SMALL,
    paddingVertical: Style.GUTTER_XX_SMALL / 2,
    borderRadius: 3,
    backgroundColor: Style.LIGHT_GREY_COLOR,
  },
  beforeNext: { marginEnd: Style.GUTTER_SMALL },
  text: { fontSize: Style.FONT_SIZE_SMALLER, textAlign: 'center' },
});
