import { StyleSheet, View } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { Button, type ButtonProps } from '#/components/Button';
import { gradientFrom } from '#/lib/colors/gradientFrom';
import { LinearGradient } from '#/platform/gradient';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { ButtonType } from '#/theme/ButtonType';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';

export const BUTTON_BAR_HEIGHT = 90;

/** The editor's main button, floating over the end of the form. */
export function EditorButtonBar(props: ButtonProps) {
  const background = useBackgroundColor();
  const { bottom } = useSafeAreaInsets();
  return (
    <View pointerEvents="box-none" style={styles.bar}>
      <LinearGradient
        colors={gradientFrom(background, [0, 1, 1, 1])}
        pointerEvents="none"
        style={StyleSheet.absoluteFill}
      />
      <View
        pointerEvents="box-none"
        style={[styles.box, { paddingBottom: Math.max(Style.PADDING, bottom) }]}
      >
        <Button
          fullWidth
          hitSlop={Style.hitSlop(16)}
          style={styles.button}
          testID={TestIDs.SAVE_PROFILE_BUTTON}
          type={ButtonType.PRIMARY}
          {...props}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', bottom: 0, start: 0, end: 0, alignItems: 'center' },
  box: {
    width: '100%',
    maxWidth: 440,
    paddingHorizontal: 0.75 * Style.PADDING,
    paddingTop: Style.GUTTER + Style.GUTTER_SMALL,
  },
  button: { marginHorizontal: 0, marginTop: 0, marginBottom: 0 },
});
