import { contentKey } from '#/content/transformers/normalizeContent';
import type { ContentId } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import type { DownloadRecord, GroupedDownloads } from './types';

/** Same key as the video's content item. */
export const downloadKey = (id: ContentId): string => contentKey(EContentType.VOD, id);

export const getSeriesId = ({ extraData }: Pick<DownloadRecord, 'extraData'>) =>
  extraData?.episodeInformation?.seriesInformation?.id;

/** The season's id. The episodes of a series that have no season share a key of their own. */
export function getSeasonKey(record: Pick<DownloadRecord, 'extraData'>): ContentId | undefined {
  const seriesId = getSeriesId(record);
  const season = record.extraData?.episodeInformation?.season;
  return season ?? (seriesId ? `series-${seriesId}` : undefined);
}

export function normalizeData(records: DownloadRecord[]) {
  const entries = records.map(record => [downloadKey(record.id), record] as const);
  return { ids: entries.map(([key]) => key), entities: Object.fromEntries(entries) };
}

/** Series and seasons are in ascending order of id, as integer keys always are. */
export function groupDownloadsBySeriesAndSeason(records: DownloadRecord[]): GroupedDownloads {
  const organised: GroupedDownloads['organised'] = Object.create(null);
  const unorganised: DownloadRecord[] = [];
  for (const record of records) {
    const seriesId = getSeriesId(record);
    if (!seriesId) {
      unorganised.push(record);
      continue;
    }
    const season = String(getSeasonKey(record));
    const seasons = organised[seriesId] ?? Object.create(null);
    seasons[season] = [...(seasons[season] ?? []), record];
    organised[seriesId] = seasons;
  }
  return { organised, unorganised };
}

/** Whether two lists have the same downloads in the same states, in any order. */
export function downloadDataEquality(a: DownloadRecord[], b: DownloadRecord[]): boolean {
  if (a === b) return true;
  if (a.length !== b.length) return false;
  const { entities } = normalizeData(b);
  return a.every(({ id, downloadState, downloadTime, progress }) => {
    const other = entities[downloadKey(id)];
    return (
      other?.downloadState === downloadState &&
      other.downloadTime === downloadTime &&
      other.progress === progress
    );
  });
}

export const DownloadTransformers = {
  normalizeData,
  groupDownloadsBySeriesAndSeason,
  downloadDataEquality,
};
