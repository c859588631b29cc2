import { StyleSheet, type SwitchProps as SystemProps, Switch as SystemSwitch } from 'react-native';
import { isAndroid } from '#/base/deviceType';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

interface SwitchProps extends SystemProps {
  /** Draws it mirrored, for content that reads right to left by itself. */
  forceRTL?: boolean;
}

const thumbColor = isAndroid ? Style.WHITE_COLOR : undefined;
/** A browser colours the thumb of a switch that is on by itself. */
const browserColors = { activeThumbColor: thumbColor };

/** Something that is on or off. */
export function Switch({ forceRTL = false, style, ...systemProps }: SwitchProps) {
  const primary = useRealm()?.theme.colors.primary;
  return (
    <SystemSwitch
      {...browserColors}
      thumbColor={thumbColor}
      trackColor={{ false: Style.BLACK_COLOR, true: primary }}
      {...systemProps}
      style={[styles.switch, forceRTL && styles.mirrored, style]}
    />
  );
}

const styles = StyleSheet.create({
  switch: { alignSelf: 'flex-end' },
  mirrored: { transform: [{ rotateY: '180deg' }] },
});
