import { View } from 'react-native';
import { isIos } from '#/app/deviceType';
import { Style } from '#/components/Style';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { CastButton } from '#/platform/player/CastButton';
import { RNCastButtonView } from '#/player/sdk/RNCastButtonView';
import { ComponentIds } from '../ComponentIds';
import { isCastDeviceButtonEnabled } from '../isCastDeviceButtonEnabled';
import { trackNavigationBarButtonClick } from '../trackNavigationBarButtonClick';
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
