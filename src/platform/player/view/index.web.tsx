import { useLayoutEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { BrowserReader } from './BrowserReader';
import { BrowserStream } from './BrowserStream';
import type { PlayerPlatform } from './types';

const Surface: PlayerPlatform['Surface'] = ({ stream, style }) => {
  const frame = useRef<ViewInstance>(null);
  useLayoutEffect(() => {
    // On web a view ref is the DOM element.
    const place = frame.current as unknown as HTMLElement | null;
    if (place && stream instanceof BrowserStream) place.append(stream.element);
  }, [stream]);
  return <View ref={frame} style={style} />;
};

/** An HTML video element fed with HLS segments. */
export const playerPlatform: PlayerPlatform = {
  canPlayDash: false,
  isPictureInPictureSupported: () => document.pictureInPictureEnabled,
  prepare: BrowserReader.prepare,
  open: (request, listener) => new BrowserStream(request, listener),
  Surface,
};
