import type { ViewStyle } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { parseToNumber } from '#/uikit/elements/parseToNumber';
import type { ElementProps } from '#/uikit/elements/types';
import type { IconState } from '#/uikit/icons/vocabulary';
import { getPageText } from './getPageText';

type ComposedIconProps = ElementProps<{
  icon?: string;
  state?: IconState;
  color?: string;
  size?: number;
  /** A label key. */
  accessibilityLabel?: string;
}>;

/** An icon from the app's set, or else from the UI kit's. */
export function ComposedIcon(props: ComposedIconProps) {
  const { accessibilityLabel: label, color, icon, size, state } = props;
  const { width, height, ...style } = props.style ?? {};
  if (typeof icon !== 'string' || !icon) return null;
  return (
    <Icon
      accessibilityLabel={{ value: getPageText({ label }) || undefined }}
      fill={color}
      height={parseToNumber(height) ?? size}
      icon={icon}
      shouldFallbackToUIKit
      style={style as ViewStyle}
      uikitProps={props}
      variant={state}
      width={parseToNumber(width) ?? size}
    />
  );
}
