import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { Style } from '#/theme/Style';
import { ControlText } from './ControlText';
import { useAreControlsHidden } from './PlayerContext';

interface ControlButtonProps {
  icon: string;
  /** The accessibility label. */
  label: string;
  onPress: () => void;
  size?: number;
  /** Rendered inside the icon. */
  caption?: string;
  isExpanded?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const TOUCH_SIZE = 44;
const ICON_SIZE = 24;

export function ControlButton({
  icon,
  label,
  onPress,
  size = ICON_SIZE,
  caption,
  isExpanded,
  disabled,
  style,
  testID,
}: ControlButtonProps) {
  const isBare = useAreControlsHidden();
  return (
    <Touchable
      accessibilityLabel={caption ? `${label} ${caption}` : label}
      aria-expanded={isExpanded}
      disabled={disabled || isBare}
      onPress={onPress}
      style={[styles.button, disabled && styles.disabled, style]}
      testID={testID}
    >
      <Icon fill={Style.WHITE_COLOR} height={size} icon={icon} width={size} />
      {caption && (
        <ControlText aria-hidden isBold maxFontSizeMultiplier={1} style={styles.caption}>
          {caption}
        </ControlText>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: TOUCH_SIZE,
    minHeight: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0.4 },
  caption: { position: 'absolute', fontSize: Style.FONT_SIZE_SMALLEST },
});
