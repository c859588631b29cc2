import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { unbuilt } from '#/app/unbuilt';
import type { IconState } from '#/uikit/icons/vocabulary';

export interface IconProps {
  /** Of the icon set, a key of the built-in pictures, "live", or a short text to show as an icon. */
  icon: string;
  width?: number;
  height?: number;
  fill?: string;
  keepOriginalColors?: boolean;
  tintColor?: string;
  variant?: IconState;
  /** As the label lookup gives it. */
  accessibilityLabel?: { value?: string };
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
  allowTextTransformOnIcon?: boolean;
  shouldFallbackToUIKit?: boolean;
  uikitProps?: Record<string, unknown>;
}

export function Icon(_props: IconProps) {
  return unbuilt('Icon');
}
