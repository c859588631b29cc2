import type { ContentId } from '#/content/types';
import type { Athlete, SelectedAthlete } from '../types';

/** `error`, `isFetching` and `isFetchingNext` belong to the list. */
export interface AthleteState {
  canFetchMore?: boolean;
  data: Record<ContentId, Athlete>;
  error: boolean;
  ids: ContentId[];
  /** The selected athlete or more of their videos failed to load. */
  hasAthleteError: boolean;
  isFetching: boolean;
  isFetchingAthlete: boolean;
  isFetchingNext: boolean;
  isFetchingNextVideos: boolean;
  isFetchingVideos: boolean;
  lastSeen?: ContentId | null;
  selectedAthlete: SelectedAthlete;
}
