import { isPictureInPictureSupported, VideoView } from 'expo-video';
import { Platform } from 'react-native';
import { PhoneStream } from './PhoneStream';
import type { PlayerPlatform } from './types';

const Surface: PlayerPlatform['Surface'] = ({ stream, style }) => {
  if (!(stream instanceof PhoneStream)) return null;
  return (
    <VideoView
      allowsPictureInPicture={stream.allowsPictureInPicture}
      nativeControls={false}
      onPictureInPictureStart={() => stream.reportPictureInPicture(true)}
      onPictureInPictureStop={() => stream.reportPictureInPicture(false)}
      player={stream.player}
      ref={view => {
        stream.view = view;
      }}
      startsPictureInPictureAutomatically={stream.allowsPictureInPicture}
      style={style}
    />
  );
};

/** The native player. */
export const playerPlatform: PlayerPlatform = {
  canPlayDash: Platform.OS === 'android',
  isPictureInPictureSupported,
  prepare: () => {},
  open: (request, listener) => new PhoneStream(request, listener),
  Surface,
};
