import { VideoAirPlayButton } from 'expo-video';
import { lazy, Suspense } from 'react';
import { Platform, View } from 'react-native';
import { settings } from '#/platform/settings';
import { disconnect, stopVideo } from './leaveReceiver';
import { subscribeToReceiver } from './subscribeToReceiver';
import type { Cast, RouteButtonProps } from './types';

const NativeCastButton = lazy(async () => ({
  default: (await import('react-native-google-cast')).CastButton,
}));

function CastButton({ activeColor, onPress, style, ...props }: RouteButtonProps) {
  // The native button has no press event.
  return (
    <View onTouchEnd={onPress} style={style}>
      <Suspense>
        <NativeCastButton {...props} style={{ flex: 1 }} />
      </Suspense>
    </View>
  );
}

function AirPlayButton({ activeColor, onPress, tintColor, ...props }: RouteButtonProps) {
  return (
    <VideoAirPlayButton
      {...props}
      activeTint={activeColor}
      onBeginPresentingRoutes={onPress}
      tint={tintColor}
    />
  );
}

// Fire tablets have no Play services.
const hasGoogleCast = settings.switches.CHROMECAST_ENABLED && !settings.isAmazonDevice;

export const cast: Cast = {
  ...(hasGoogleCast && { subscribe: subscribeToReceiver, stopVideo, disconnect, CastButton }),
  ...(Platform.OS === 'ios' && { AirPlayButton }),
};
