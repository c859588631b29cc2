import type { ContentItem } from '#/content/types';

export const ProblemKind = {
  NO_ACCESS: 'NO_ACCESS',
  /** There is nothing that this device can play. */
  NO_STREAM: 'NO_STREAM',
  PLAYBACK: 'PLAYBACK',
} as const;
export type ProblemKind = (typeof ProblemKind)[keyof typeof ProblemKind];

/** No other try would bring anything else. */
export class FinalProblem extends Error {
  constructor(
    readonly kind: ProblemKind,
    /** What the web service says of the video. */
    readonly record?: ContentItem,
  ) {
    super(kind);
  }
}
