import {
  type AccessibilityState,
  type Role,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { Style } from '#/theme/Style';
import { useIconColor } from './useIconColor';

export interface ButtonIconProps {
  icon: string;
  onPress?: () => void;
  width?: number;
  height?: number;
  fill?: string;
  selected?: boolean;
  /** Shows a dot in the corner to indicate an active setting. */
  showIndicator?: boolean;
  disabled?: boolean;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  accessibilityRole?: Role;
  accessibilityState?: AccessibilityState;
  importantForAccessibility?: 'auto' | 'yes' | 'no' | 'no-hide-descendants';
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const SIZE = 24;
const TOUCH_MARGIN = 10;
const DOT_SIZE = 6;

export function ButtonIcon({
  icon,
  width = SIZE,
  height = SIZE,
  fill,
  selected = false,
  showIndicator = false,
  accessibilityRole = 'button',
  accessibilityState = {},
  importantForAccessibility = 'yes',
  ...touchableProps
}: ButtonIconProps) {
  const color = useIconColor(fill, selected);
  return (
    <Touchable
      {...touchableProps}
      // In the browser, only the aria props expose these states.
      aria-checked={accessibilityState.checked}
      aria-expanded={accessibilityState.expanded}
      aria-selected={accessibilityState.selected}
      accessibilityState={accessibilityState}
      hitSlop={Style.touchSlop(height, TOUCH_MARGIN)}
      importantForAccessibility={importantForAccessibility}
      role={accessibilityRole}
    >
      <Icon
        fill={color}
        height={height}
        icon={icon}
        style={styles.icon}
        tintColor={color}
        width={width}
      />
      {showIndicator && <View style={styles.dot} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  icon: { padding: 0 },
  dot: {
    position: 'absolute',
    top: -4,
    end: -4,
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: Style.ERROR_COLOR,
  },
});
