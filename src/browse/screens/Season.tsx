import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import type { SelectionOption } from '#/components/sheets/ActionSheetSelection';
import { changeSeason } from '#/content/changeSeason';
import type { ContentId, WatchContext } from '#/content/types';
import { CtaLinkTypes, EContentType, WatchContextType } from '#/content/vocabulary';
import { SeasonActions } from '#/flows/season/actions';
import { SeasonSelectors } from '#/flows/season/selectors';
import type { Season as SeasonRecord } from '#/flows/season/types';
import { SeriesActions } from '#/flows/series/actions';
import { SeriesSelectors } from '#/flows/series/selectors';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { asText } from '#/lib/untrusted';
import { showActionSheet } from '#/navigation/overlays';
import { ActionSheetSeriesSelection } from '#/pages/composed/ActionSheetSeriesSelection';
import { Style } from '#/theme/Style';
import type { CtaData } from '../heroes/cta';
import { VideoCollection } from '../rows/VideoCollection';
import { useFirstFetch } from '../useFirstFetch';
import { useMissingSeries } from '../useMissingSeries';
import { SeasonPicker } from './SeasonPicker';

interface SeasonProps {
  componentId: string;
  seasonId: ContentId;
  seriesId?: ContentId;
  contentContext?: WatchContext[];
}

const SEASONS_PER_PAGE = 20;

function getPlayButton(season?: SeasonRecord): CtaData | undefined {
  const [first] = season?.episodes ?? [];
  return (
    first && {
      ctaText: getLabel(LABELS.play),
      link: {
        type: CtaLinkTypes.CONTENT,
        event: { seasonId: season?.id, id: first.id, type: EContentType.VOD },
      },
    }
  );
}

/** Loads the selected season and its series, side by side if the series is known. */
function useSeason(initialId: ContentId, initialSeriesId?: ContentId) {
  const dispatch = useDispatch<AppDispatch>();
  const [seasonId, setSeasonId] = useState(initialId);
  const [seriesId, setSeriesId] = useState<ContentId>();
  const seasons = useSelector(SeasonSelectors.getState);
  const allSeries = useSelector(SeriesSelectors.getState);
  const season = seasons.data[seasonId];
  const series = seriesId === undefined ? undefined : allSeries.data[seriesId];

  const fetch = (id = seasonId) =>
    dispatch(SeasonActions.fetchRequest({ seasonId: id, rpp: Style.RESULTS_PER_BUCKET }));
  const hasRequested = useFirstFetch(() => fetch());

  const ownSeriesId = season?.series?.seriesId ?? initialSeriesId;
  const fetchSeries = (id: ContentId) =>
    dispatch(SeriesActions.fetchRequest({ seriesId: id, rpp: SEASONS_PER_PAGE }));
  const fetchFirstSeries = useEffectEvent((id: ContentId) => {
    if (seriesId !== undefined) return;
    setSeriesId(id);
    fetchSeries(id);
  });
  useEffect(() => {
    if (ownSeriesId) fetchFirstSeries(ownSeriesId);
  }, [ownSeriesId]);
  const isSeriesComing = useMissingSeries(ownSeriesId, fetchSeries);

  return {
    season,
    series,
    seriesId,
    isFetching: season ? isSeriesComing : seasons.isFetching || !hasRequested,
    isFetchingNext: seasons.isFetchingNext,
    hasFailed: !season && seasons.error,
    fetch: () => fetch(),
    choose: (id: ContentId) => {
      if (String(id) === String(seasonId)) return;
      setSeasonId(id);
      fetch(id);
    },
    fetchNext: () => {
      if (seasons.isFetchingNext || !season?.paging?.moreDataAvailable) return;
      dispatch(SeasonActions.fetchNextRequest({ seasonId, rpp: Style.RESULTS_PER_BUCKET }));
    },
    fetchMoreSeasons: () => {
      if (seriesId === undefined || !series?.paging?.moreDataAvailable) return;
      dispatch(SeriesActions.fetchNextRequest({ seriesId, rpp: SEASONS_PER_PAGE }));
    },
  };
}

function SeasonPage({ componentId, seasonId, seriesId, contentContext }: SeasonProps) {
  const { season, series, ...shown } = useSeason(seasonId, seriesId);
  const rating = asText(season?.contentRating?.rating);

  const chooseSeason = () =>
    showActionSheet(ActionSheetSeriesSelection, {
      canDragTopEdge: false,
      onChange: ({ value }: SelectionOption) => shown.choose(Number(value)),
      onEndReached: shown.fetchMoreSeasons,
      seriesId: shown.seriesId,
      value: String(season?.id),
    });
  const isOtherSeason = season && String(season.id) !== String(seasonId);
  const hasPicker = season?.seasonNumber && (series?.seasons.length ?? 0) > 1;

  return (
    <VideoCollection
      adConfig={{ iuLevelFour: series?.ssai?.neighbourhood }}
      componentId={componentId}
      content={season?.episodes}
      contentContext={
        isOtherSeason ? changeSeason(contentContext, String(season.id)) : contentContext
      }
      coverUrl={series?.coverUrl}
      cta={getPlayButton(season)}
      description={series?.description}
      HeaderComponent={hasPicker ? <SeasonPicker onPress={chooseSeason} season={season} /> : null}
      isFetching={shown.isFetching}
      isFetchingNext={shown.isFetchingNext}
      noResults={
        shown.hasFailed ? { title: LABELS.sorrySomethingWentWrong, action: shown.fetch } : undefined
      }
      onEndReached={shown.fetchNext}
      relatedVideoPayload={{ type: WatchContextType.SEASON, id: String(season?.id ?? seasonId) }}
      seasonId={season?.id}
      tags={rating ? [rating] : undefined}
      title={series?.title}
    />
  );
}

export const Season = withScreenWrapper(SeasonPage, { testID: TestIDs.SEASON_SCREEN });
