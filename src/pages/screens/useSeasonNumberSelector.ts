import { useSelector } from 'react-redux';
import type { RootState } from '#/base/store';
import type { ContentId } from '#/content/types';
import { SeriesSelectors } from '#/flows/series/selectors';

export function useSeasonNumberSelector(seriesId?: ContentId, seasonId?: ContentId) {
  return useSelector((state: RootState) => {
    const seasons = SeriesSelectors.getState(state).data[seriesId ?? '']?.seasons;
    return seasons?.find(({ id }) => String(id) === String(seasonId))?.seasonNumber;
  });
}
