/** Something that is heard, so many seconds after the beginning. */
export interface Noise {
  at: number;
  kind: 'blow' | 'bell' | 'cheer' | 'step' | 'flash';
}

/** What one camera shows for a while. */
export interface Shot {
  seconds: number;
  /** The picture so many seconds after the shot's beginning. */
  draw: (time: number) => string;
  noises?: readonly Noise[];
}

export interface Film {
  shots: readonly Shot[];
  /** How loud the people are around it, from 0 to 1. */
  crowd: number;
}

export const getLength = (shots: readonly Shot[]): number =>
  shots.reduce((sum, { seconds }) => sum + seconds, 0);
