import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import type { ArtworkProps } from '../IconBase';
import { CheckboxBlank } from './CheckboxBlank';
import { CheckboxFilled } from './CheckboxFilled';

interface CheckboxProps extends Omit<ArtworkProps, 'onPress'> {
  isChecked?: boolean;
  /** Told of the state that was asked for; without it the box can't be pressed. */
  onPress?: (isChecked: boolean) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A box to tick; whoever draws it keeps its state. */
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
