/** A sound effect, `at` seconds into the shot. */
export interface Noise {
  at: number;
  kind: 'blow' | 'bell' | 'cheer' | 'step' | 'flash';
}

/** One continuous camera shot. */
export interface Shot {
  seconds: number;
  /** Draws the frame at `time` seconds into the shot. */
  draw: (time: number) => string;
  noises?: readonly Noise[];
}

export interface Film {
  shots: readonly Shot[];
  /** Crowd volume, from 0 to 1. */
  crowd: number;
}

export const getLength = (shots: readonly Shot[]): number =>
  shots.reduce((sum, { seconds }) => sum + seconds, 0);
