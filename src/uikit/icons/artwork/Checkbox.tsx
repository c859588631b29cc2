import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import type { ArtworkProps } from '../IconBase';
import { CheckboxBlank } from './CheckboxBlank';
import { CheckboxFilled } from './CheckboxFilled';

interface CheckboxProps extends Omit<ArtworkProps, 'onPress'> {
  isChecked?: boolean;
  /** Called with the requested state; without it the checkbox is disabled. */
  onPress?: (isChecked: boolean) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A controlled checkbox. */
export function Checkbox({
  isChecked = false,
  onPress,
  containerStyle,
  accessibilityLabel,
  testID,
  ...iconProps
}: CheckboxProps) {
  const Box = isChecked ? CheckboxFilled : CheckboxBlank;
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      aria-checked={isChecked}
      disabled={!onPress}
      onPress={() => onPress?.(!isChecked)}
      role="checkbox"
      style={({ pressed }) => [containerStyle, pressed && { opacity: 0.6 }]}
      testID={testID}
    >
      <Box {...iconProps} />
    </Pressable>
  );
}
