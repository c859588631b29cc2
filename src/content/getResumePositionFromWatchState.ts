import { WatchStatus } from './vocabulary';

/** The resume position; a fully watched video restarts from 0. */
export function getResumePositionFromWatchState(
  progress?: number | null,
  watchStatus?: string,
): number | undefined {
  if (watchStatus === WatchStatus.FULLY_WATCHED) return 0;
  return progress === undefined || progress === null ? undefined : Number(progress);
}
