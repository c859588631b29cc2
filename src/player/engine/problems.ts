import type { ContentItem } from '#/content/types';

export const PlaybackErrorKind = {
  NO_ACCESS: 'NO_ACCESS',
  /** There is nothing that this device can play. */
  NO_STREAM: 'NO_STREAM',
  PLAYBACK: 'PLAYBACK',
} as const;
export type PlaybackErrorKind = (typeof PlaybackErrorKind)[keyof typeof PlaybackErrorKind];

/** No other try would bring anything else. */
export class FatalPlaybackError extends Error {
  constructor(
    readonly kind: PlaybackErrorKind,
    /** What the web service says of the video. */
    readonly record?: ContentItem,
  ) {
    super(kind);
  }
}
