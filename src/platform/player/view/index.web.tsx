import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { BrowserStream } from './BrowserStream';
import { loadHls } from './hlsLibrary';
import type { PlayerPlatform } from './types';

const Picture: PlayerPlatform['Picture'] = ({ stream, style }) => {
  const frame = useRef<View>(null);
  useLayoutEffect(() => {
    // In a browser a view is its element.
    const place = frame.current as unknown as HTMLElement | null;
    if (place && stream instanceof BrowserStream) place.append(stream.element);
  }, [stream]);
  return <View ref={frame} style={style} />;
};

/** The browser's own element, fed piece by piece. */
export const playerPlatform: PlayerPlatform = {
  canLimitQuality: true,
  isPictureInPictureSupported: () => document.pictureInPictureEnabled,
  prepare: () => {
    // Opening the stream tells when it can't be had.
    loadHls().catch(() => {});
  },
  open: (request, listener) => new BrowserStream(request, listener),
  Picture,
};
