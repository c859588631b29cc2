import { ComponentIds } from '#/navigation/ComponentIds';
import { trackNavigationBarButtonClick } from '#/navigation/trackNavigationBarButtonClick';
import { cast } from '#/platform/cast';
import { RNCastButtonView } from '#/player/sdk/RNCastButtonView';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { Style } from '#/theme/Style';
import { NavbarIconContainer } from './NavbarIconContainer';

/** Narrow enough for both buttons to fit beside the logo on a small iPhone. */
const size = { width: 34, height: 44 };
/** The native buttons centre an icon of about 26 points in the touch target. */
const INSET = 4;
const config = { tintColor: Style.WHITE_COLOR, activeColor: Style.WHITE_COLOR };

export function CastDeviceButton({ isFirst = false }: { isFirst?: boolean }) {
  // Feature flags aren't props.
  'use no memo';
  const { enableAirplay, enableChromecast } = SupportedFeatures.dynamic;
  if (!(enableAirplay && cast.AirPlayButton) && !(enableChromecast && cast.CastButton)) return null;
  return (
    <NavbarIconContainer inset={INSET} isFirst={isFirst}>
      <RNCastButtonView
        config={config}
        isAirplayEnabled={enableAirplay}
        isChromecastEnabled={enableChromecast}
        onTapEvent={() => trackNavigationBarButtonClick(ComponentIds.CAST_DEVICE_BUTTON)}
        style={size}
      />
    </NavbarIconContainer>
  );
}
