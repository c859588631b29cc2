import { StyleSheet, View } from 'react-native';
import { LoggerService } from '#/base/logging/LoggerService';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { cast } from '#/platform/cast';
import type { RouteButtonProps } from '#/platform/cast/types';

interface RNCastButtonViewProps extends Pick<RouteButtonProps, 'style' | 'testID'> {
  /** Only AirPlay shows an active color. */
  config?: Pick<RouteButtonProps, 'activeColor' | 'tintColor'>;
  isAirplayEnabled?: boolean;
  isChromecastEnabled?: boolean;
  onTapEvent?: () => void;
}

/** The AirPlay and Google Cast buttons, where available; the player does the rest. */
export function RNCastButtonView({
  config,
  isAirplayEnabled = false,
  isChromecastEnabled = false,
  onTapEvent,
  ...viewProps
}: RNCastButtonViewProps) {
  const AirPlayButton = isAirplayEnabled ? cast.AirPlayButton : undefined;
  const CastButton = isChromecastEnabled ? cast.CastButton : undefined;
  if (!AirPlayButton && !CastButton) return null;

  const onPress = () => {
    try {
      onTapEvent?.();
    } catch (error) {
      // An error in the app's tap handler must not break the player.
      LoggerService.logError({ message: 'RNCastButtonView', payload: error });
    }
  };
  const props = { ...viewProps, ...config, onPress };
  return (
    <View style={styles.row}>
      {AirPlayButton && <AirPlayButton {...props} />}
      {CastButton && <CastButton {...props} accessibilityLabel={getLabel(LABELS.chromeCast)} />}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
