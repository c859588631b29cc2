import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTextColorOn } from '#/lib/colors/highlight';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

interface ScreenBannerProps {
  text: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A thin full-width status banner. */
export function ScreenBanner({ text, style, testID }: ScreenBannerProps) {
  const theme = useRealm()?.theme;
  const background = StyleSheet.flatten(style)?.backgroundColor ?? theme?.colors.primary;
  return (
    <View
      style={[
        {
          width: '100%',
          height: Style.SCREEN_BANNER_HEIGHT,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: theme?.colors.primary,
        },
        style,
      ]}
    >
      <QORText
        allowTextTransform
        testID={testID}
        style={{
          marginVertical: 1,
          color: getTextColorOn(String(background)),
          fontFamily: theme?.fonts.secondaryBoldName,
          fontSize: Style.FONT_SIZE_SMALLER,
        }}
      >
        {text}
      </QORText>
    </View>
  );
}
