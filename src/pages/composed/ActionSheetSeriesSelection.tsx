import { useSelector } from 'react-redux';
import type { RootState } from '#/base/store';
import {
  ActionSheetSelection,
  type ActionSheetSelectionInputs,
} from '#/components/sheets/ActionSheetSelection';
import type { SheetProps } from '#/components/sheets/types';
import type { ContentId } from '#/content/types';
import { SeriesSelectors } from '#/flows/series/selectors';
import { getSeasonLabel } from '#/labels/getLanguageAppropriateCountLabel';

interface SeriesSelectionProps
  extends SheetProps,
    Pick<ActionSheetSelectionInputs, 'onChange' | 'onEndReached'> {
  seriesId?: ContentId;
  /** The id of the season on show, as text. */
  value?: string;
}

/** The seasons of a series to choose from; those that come while the sheet is open join in. */
export function ActionSheetSeriesSelection({ seriesId, ...sheet }: SeriesSelectionProps) {
  const series = useSelector((state: RootState) => SeriesSelectors.getSeriesById(state, seriesId));
  const options = (series?.seasons ?? [])
    .filter(({ episodeCount }) => episodeCount)
    .map(season => ({ label: getSeasonLabel(season), value: String(season.id) }));
  return <ActionSheetSelection {...sheet} options={options} />;
}
