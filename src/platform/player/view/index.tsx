import { isPictureInPictureSupported, VideoView } from 'expo-video';
import { type ComponentProps, useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { useObservable } from '#/lib/useObservable';
import { PhoneStream } from './PhoneStream';
import type { PlayerPlatform } from './types';

interface StreamViewProps {
  stream: PhoneStream;
  style: ComponentProps<PlayerPlatform['Surface']>['style'];
  isFloating: boolean;
  onFloatingChange(isFloating: boolean): void;
}

function StreamView({ stream, isFloating, onFloatingChange, style }: StreamViewProps) {
  const isActive = useObservable(stream.isActive);
  const report = (isStarted: boolean) => {
    onFloatingChange(isStarted);
    stream.reportPictureInPicture(isStarted);
  };
  return (
    <VideoView
      allowsPictureInPicture={stream.allowsPictureInPicture}
      // An iPhone would mark the text in a paused frame, such as a scoreboard.
      allowsVideoFrameAnalysis={false}
      nativeControls={false}
      onPictureInPictureStart={() => report(true)}
      onPictureInPictureStop={() => report(false)}
      player={stream.player}
      ref={view => {
        stream.view = view;
      }}
      // Android would also open the window for a paused video.
      startsPictureInPictureAutomatically={
        stream.allowsPictureInPicture && (isActive || isFloating)
      }
      style={style}
      // Of two surfaces that overlap, Android shows the newer one: a preview over the mini player.
      surfaceType={stream.isPreview ? 'textureView' : 'surfaceView'}
    />
  );
}

/** In picture in picture, the view of a closed stream stays for the next one. */
const Surface: PlayerPlatform['Surface'] = ({ stream, style }) => {
  const [isFloating, setFloating] = useState(false);
  const [last, setLast] = useState<PhoneStream>();
  const current = stream instanceof PhoneStream ? stream : undefined;
  if (current && current !== last) setLast(current);
  useEffect(() => () => last?.leavePictureInPicture(), [last]);

  const shown = current ?? (isFloating ? last : undefined);
  if (!shown) return null;
  return (
    <StreamView
      isFloating={isFloating}
      onFloatingChange={setFloating}
      stream={shown}
      style={style}
    />
  );
};

/** Android looks it up through the activity, which a player that outlived the last one may precede. */
function supportsPictureInPicture(): boolean {
  try {
    return isPictureInPictureSupported();
  } catch {
    return true;
  }
}

/** The native player. */
export const playerPlatform: PlayerPlatform = {
  canPlayDash: Platform.OS === 'android',
  isPictureInPictureSupported: supportsPictureInPicture,
  prepare: () => {},
  open: (request, listener) => new PhoneStream(request, listener),
  Surface,
};
