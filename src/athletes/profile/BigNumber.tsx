import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { getLabel } from '#/labels/getLabel';
import { Style } from '#/theme/Style';
import { FightText } from '../components/FightText';
import { MISSING } from '../format';
import type { Figure } from '../types';

interface BigNumberProps {
  /** A label key. */
  label: string;
  value?: Figure;
  style?: StyleProp<ViewStyle>;
}

export function BigNumber({ label, value = MISSING, style }: BigNumberProps) {
  const text = getLabel(label);
  return (
    <View
      accessibilityLabel={`${text}: ${value}`}
      accessible
      role="img"
      style={[styles.box, style]}
    >
      <FightText align="center" variant="label">
        {text}
      </FightText>
      <FightText size={Style.FONT_SIZE_BIGGER * (isTablet ? 1.5 : 1)} variant="figure">
        {value}
      </FightText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'space-between' },
});
