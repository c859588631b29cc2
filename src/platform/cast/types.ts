import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';
import type { Subscription } from '#/lib/Subscription';
import type { OpenStream, StreamListener, StreamRequest } from '#/platform/player/view/types';

export interface CastVideo {
  id: string;
  isLive: boolean;
}

/** A receiver that the user has connected to. */
export interface CastReceiver {
  name?: string;
  /** What it was already playing when the app reconnected to it. */
  resumedVideo?: CastVideo;
  /** Plays a stream on the receiver. The first request for `resumedVideo` joins its playback. */
  open(request: StreamRequest, listener: StreamListener, video: CastVideo): OpenStream;
  /** Lets the open video play on without this phone. */
  leave(): void;
}

export interface RouteButtonProps extends ViewProps {
  tintColor?: string;
  /** The color while connected; AirPlay only. */
  activeColor?: string;
  onPress?: () => void;
}

/** Playback on another screen. A member is undefined where the build or the device lacks it. */
export interface Cast {
  /** Emits the current receiver and each change; undefined means disconnected. */
  subscribe?(listener: (receiver: CastReceiver | undefined) => void): Subscription;
  /** Stops what the receiver plays, even if no player has opened it. Never rejects. */
  stopVideo?(): Promise<void>;
  /** Ends the connection, and the receiver's app with it. Never rejects. */
  disconnect?(): Promise<void>;
  /** Opens the system's list of Google Cast devices. */
  CastButton?: ComponentType<RouteButtonProps>;
  /** Opens the system's list of AirPlay devices. */
  AirPlayButton?: ComponentType<RouteButtonProps>;
}
