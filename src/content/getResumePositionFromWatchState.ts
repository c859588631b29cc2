import { WatchStatus } from './vocabulary';

/** Where a video goes on; what was watched to its end starts anew. */
export function getResumePositionFromWatchState(
  progress?: number | null,
  watchStatus?: string,
): number | undefined {
  if (watchStatus === WatchStatus.FULLY_WATCHED) return 0;
  return progress === undefined || progress === null ? undefined : Number(progress);
}
