export interface BackgroundWork {
  title: string;
  /** From 0 to 1. */
  progress: number;
}

/** Keeps the app running while it is in the background, until it is called without any work. */
export type SetBackgroundWork = (work?: BackgroundWork) => void;
