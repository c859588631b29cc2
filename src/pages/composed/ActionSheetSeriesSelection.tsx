import { useSelector } from 'react-redux';
import type { RootState } from '#/base/store';
import {
  ActionSheetSelection,
  type ActionSheetSelectionOptions,
} from '#/components/sheets/ActionSheetSelection';
import type { SheetProps } from '#/components/sheets/types';
import type { ContentId } from '#/content/types';
import { SeriesSelectors } from '#/flows/series/selectors';
import { getSeasonLabel } from '#/labels/getLanguageAppropriateCountLabel';

interface SeriesSelectionProps
  extends SheetProps,
    Pick<ActionSheetSelectionOptions, 'onChange' | 'onEndReached'> {
  seriesId?: ContentId;
  /** The selected season's id, as a string. */
  value?: string;
}

/** Season picker for a series; seasons that load while the sheet is open are added. */
export function ActionSheetSeriesSelection({ seriesId, ...sheet }: SeriesSelectionProps) {
  const series = useSelector((state: RootState) => SeriesSelectors.getSeriesById(state, seriesId));
  const options = (series?.seasons ?? [])
    .filter(({ episodeCount }) => episodeCount)
    .map(season => ({ label: getSeasonLabel(season), value: String(season.id) }));
  return <ActionSheetSelection {...sheet} options={options} />;
}
