import type { ContentItem } from '#/content/types';

export const PlaybackErrorKind = {
  NO_ACCESS: 'NO_ACCESS',
  /** No stream is playable on this device. */
  NO_STREAM: 'NO_STREAM',
  PLAYBACK: 'PLAYBACK',
} as const;
export type PlaybackErrorKind = (typeof PlaybackErrorKind)[keyof typeof PlaybackErrorKind];

/** An error that retrying can't fix. */
export class FatalPlaybackError extends Error {
  constructor(
    readonly kind: PlaybackErrorKind,
    /** The video's metadata from the API. */
    readonly record?: ContentItem,
  ) {
    super(kind);
  }
}
