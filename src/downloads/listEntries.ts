import type { ContentId } from '#/content/types';
import { DownloadGrouping } from '#/realm/vocabulary';
import { groupDownloadsBySeriesAndSeason } from './transformers';
import {
  type DownloadGroupHeader,
  type DownloadListEntry,
  type DownloadRecord,
  DownloadStates,
} from './types';

type Compare = (a: DownloadRecord, b: DownloadRecord) => number;

const isRunning = (record: DownloadRecord) => record.downloadState === DownloadStates.DOWNLOADING;
const getEpisode = (record: DownloadRecord) => record.extraData?.episodeInformation;
const getSeasonNumber = (record: DownloadRecord) =>
  getEpisode(record)?.seasonNumber ?? Number.MAX_SAFE_INTEGER;

const byTime: Compare = (a, b) => (b.downloadTime ?? 0) - (a.downloadTime ?? 0);
const byRecency: Compare = (a, b) => Number(isRunning(b)) - Number(isRunning(a)) || byTime(a, b);
const bySeason: Compare = (a, b) => getSeasonNumber(a) - getSeasonNumber(b);
const byEpisode: Compare = (a, b) => {
  const first = getEpisode(a)?.episodeNumber;
  const second = getEpisode(b)?.episodeNumber;
  return typeof first === 'number' && typeof second === 'number' ? first - second : byTime(a, b);
};

/** A list, because an empty group has no header. */
function createHeader(group: DownloadRecord[], seasonCount?: number): DownloadGroupHeader[] {
  const base = group.find(isRunning) ?? group[0];
  if (!base) return [];
  const latest = Math.max(...group.map(({ downloadTime = 0 }) => downloadTime));
  return [
    {
      ...base,
      isGroupHeader: true,
      episodeCount: group.length,
      hasActiveDownload: isRunning(base),
      downloadTime: latest || base.downloadTime,
      posterUrl: base.extraData?.posterUrl || base.posterUrl,
      seasonCount,
    },
  ];
}

export function getContentList(
  records: DownloadRecord[],
  mode: DownloadGrouping,
  filter: ((record: DownloadRecord) => boolean) | undefined,
  isFullScreen: boolean,
): DownloadListEntry[] {
  if (mode === DownloadGrouping.UNGROUPED) return [...records].sort(byRecency);
  if (filter) return records.filter(filter).sort(byEpisode);
  const { organised, unorganised } = groupDownloadsBySeriesAndSeason(records);
  if (!isFullScreen) return unorganised.sort(byRecency);
  const headers = Object.values(organised).flatMap(series => {
    const seasons = Object.values(series);
    return mode === DownloadGrouping.GROUPED_SERIES
      ? createHeader(seasons.flat(), seasons.length)
      : seasons.flatMap(season => createHeader(season));
  });
  return [...headers, ...unorganised].sort(byRecency);
}

export function getSeriesContentList(
  records: DownloadRecord[],
  seriesId: ContentId,
): DownloadListEntry[] {
  const seasons = groupDownloadsBySeriesAndSeason(records).organised[seriesId] ?? {};
  return Object.values(seasons)
    .flatMap(episodes => createHeader(episodes).map(header => ({ header, episodes })))
    .sort((a, b) => bySeason(a.header, b.header))
    .flatMap(({ header, episodes }) => [header, ...episodes.sort(byEpisode)]);
}
