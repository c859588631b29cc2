import { StyleSheet, type SwitchProps as SystemProps, Switch as SystemSwitch } from 'react-native';
import { isAndroid } from '#/base/deviceType';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

interface SwitchProps extends SystemProps {
  /** Mirrors the switch, for content that is right-to-left on its own. */
  forceRTL?: boolean;
}

/** A black track disappears on the dark panels. */
const OFF_COLOR = '#5a5a5e';
const thumbColor = isAndroid ? Style.WHITE_COLOR : undefined;
/** The browser otherwise uses its own thumb colour when the switch is on. */
const browserColors = { activeThumbColor: thumbColor };

/** A themed on/off switch. */
export function Switch({ forceRTL = false, style, ...systemProps }: SwitchProps) {
  const primary = useRealm()?.theme.colors.primary;
  return (
    <SystemSwitch
      {...browserColors}
      ios_backgroundColor={OFF_COLOR}
      thumbColor={thumbColor}
      trackColor={{ false: OFF_COLOR, true: primary }}
      {...systemProps}
      style={[styles.switch, forceRTL && styles.mirrored, style]}
    />
  );
}

const styles = StyleSheet.create({
  switch: { alignSelf: 'flex-end' },
  mirrored: { transform: [{ rotateY: '180deg' }] },
});
