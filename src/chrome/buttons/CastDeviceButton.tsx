import { View } from 'react-native';
import { isIos } from '#/base/deviceType';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { ComponentIds } from '#/navigation/ComponentIds';
import { isCastDeviceButtonEnabled } from '#/navigation/isCastDeviceButtonEnabled';
import { trackNavigationBarButtonClick } from '#/navigation/trackNavigationBarButtonClick';
import { CastButton } from '#/platform/player/CastButton';
import { RNCastButtonView } from '#/player/sdk/RNCastButtonView';
import { Style } from '#/theme/Style';
import { NavbarIconContainer } from './NavbarIconContainer';

const size = { width: 28, height: 28 };
const tintColor = Style.WHITE_COLOR;
const config = isIos ? { tintColor, activeColor: tintColor } : { tintColor };

export function CastDeviceButton({ isFirst = false }: { isFirst?: boolean }) {
  if (!CastButton || !isCastDeviceButtonEnabled()) return null;
  return (
    <NavbarIconContainer isFirst={isFirst}>
      <View accessible accessibilityLabel={getLabel(LABELS.chromeCast)} role="button">
        <RNCastButtonView
          config={config}
          onTapEvent={() => trackNavigationBarButtonClick(ComponentIds.CAST_DEVICE_BUTTON)}
          style={size}
        />
      </View>
    </NavbarIconContainer>
  );
}
