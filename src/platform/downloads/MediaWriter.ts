import type { DownloadPlan } from './planDownload';
import type { Bytes } from './types';

/** How much of a video is safely stored. */
export interface Checkpoint {
  /** The number of leading segments. */
  segments: number;
  /** In the `mp4` format: the file's length and its last fragment number. */
  bytes?: number;
  sequence?: number;
}

/** Stores a plan's segments in a format that the platform can play. */
export interface MediaWriter {
  readonly checkpoint: Checkpoint;
  /** Whether `write` must be called in segment order. */
  readonly isSequential: boolean;
  /** Continues from as much of a saved checkpoint as the files confirm. */
  restore(saved: Checkpoint): Promise<void>;
  /** Starts the video from its tracks' initialization segments. */
  begin(inits: Bytes[], plan: DownloadPlan): Promise<void>;
  write(index: number, segment: Bytes, plan: DownloadPlan): Promise<void>;
  finish(plan: DownloadPlan): Promise<void>;
}
