import { StyleSheet, View } from 'react-native';
import { Loader } from '#/components/Loader';
import { Touchable } from '#/components/Touchable';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

interface DestructiveButtonProps {
  text: string;
  onPress: () => void;
  isLoading?: boolean;
  testID?: string;
}

/** A red text button at the end of a list, for deleting or unlinking. */
export function DestructiveButton({ text, isLoading = false, ...props }: DestructiveButtonProps) {
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  const { bottom } = useSafeAreaInsets();
  const style = [styles.button, { marginBottom: bottom + Style.GUTTER_BIG }];
  if (isLoading) {
    return (
      <View style={style}>
        <Loader isImmediate />
      </View>
    );
  }
  return (
    <Touchable accessibilityLabel={text} {...props} style={style}>
      <QORText style={[styles.text, { fontFamily }]}>{text}</QORText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    justifyContent: 'center',
    minWidth: 160,
    minHeight: 3 * Style.FONT_SIZE,
    marginTop: Style.GUTTER_SMALL,
    paddingHorizontal: Style.GUTTER,
  },
  text: { color: Style.LIGHT_ERROR_COLOR, fontSize: Style.FONT_SIZE_SMALL, textAlign: 'center' },
});
