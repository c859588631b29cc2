import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Touchable } from '#/components/Touchable';
import { Colors } from '#/uikit/colors/Colors';

interface CheckboxProps {
  isChecked: boolean;
  /** Told the new state; without it the box only shows one. */
  onPress?: (isChecked: boolean) => void;
  containerStyle?: StyleProp<ViewStyle>;
  fill?: string;
  size?: number;
}

const BLANK =
  'M19 5v14H5V5h14m0-2H5a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h14a2 2 0 0 0 2-2V5a2 2 0 0 0-2-2Z';
const FILLED =
  'M19 3H5a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h14a2 2 0 0 0 2-2V5a2 2 0 0 0-2-2Zm-9 14-5-5 1.4-1.4 3.6 3.6 7.6-7.6L19 8l-9 9Z';

export function Checkbox({
  isChecked,
  onPress,
  containerStyle,
  fill = Colors.GREY,
  size = 24,
}: CheckboxProps) {
  const box = (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Path d={isChecked ? FILLED : BLANK} fill={fill} />
    </Svg>
  );
  if (!onPress) return <View style={containerStyle}>{box}</View>;
  return (
    <Touchable
      aria-checked={isChecked}
      onPress={() => onPress(!isChecked)}
      role="checkbox"
      style={containerStyle}
    >
      {box}
    </Touchable>
  );
}
