import { useSelector } from 'react-redux';
import { isAndroid } from '#/base/deviceType';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { Icon } from '#/components/images/Icon';
import type { TopBarPosition } from '#/navigation/navigationBar';
import { Style } from '#/theme/Style';
import { BarPressable, TOUCH_SIZE } from './BarPressable';
import { NavbarIconContainer } from './NavbarIconContainer';

interface NavbarIconButtonProps extends TopBarPosition {
  accessibilityHint?: string;
  accessibilityLabel?: string;
  fill?: string;
  height?: number;
  width?: number;
  hideWhenOffline?: boolean;
  icon: string;
  onPress?: () => void;
  testID?: string;
}

export function NavbarIconButton({
  accessibilityHint,
  accessibilityLabel,
  fill = Style.WHITE_COLOR,
  height = 24,
  width = 24,
  hideWhenOffline = false,
  icon,
  isFirst = false,
  isLeftSide = false,
  onPress,
  testID,
}: NavbarIconButtonProps) {
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const place = { isFirst, isLeftSide, inset: (TOUCH_SIZE - width) / 2 };
  if (isOffline && hideWhenOffline && isFirst && isAndroid) {
    return <NavbarIconContainer {...place} />;
  }
  return (
    <NavbarIconContainer {...place}>
      <BarPressable
        accessibilityHint={accessibilityHint}
        accessibilityLabel={accessibilityLabel}
        onPress={onPress}
        testID={testID}
      >
        <Icon icon={icon} fill={fill} height={height} width={width} />
      </BarPressable>
    </NavbarIconContainer>
  );
}
