import type { ContentId } from '#/content/types';
import type { Athlete, SelectedAthlete } from '../types';

/** The list and the selected athlete share `isFetching` and `error`. */
export interface AthleteState {
  canFetchMore?: boolean;
  data: Record<ContentId, Athlete>;
  error: boolean;
  ids: ContentId[];
  isFetching: boolean;
  isFetchingNext: boolean;
  isFetchingNextVideos: boolean;
  isFetchingVideos: boolean;
  lastSeen?: ContentId | null;
  selectedAthlete: SelectedAthlete;
}
