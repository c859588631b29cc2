import type { ContentId } from '#/content/types';
import { getSeasonKey, getSeriesId } from '../transformers';
import type { DownloadListEntry, GroupedDownloads } from '../types';

export interface SelectedItem {
  id: ContentId;
  isGroup: boolean;
  seriesId?: ContentId;
  /** A season key; undefined for a whole series. */
  seasonId?: ContentId;
}

/** By entry key, in the order of selection. */
export type Selection = ReadonlyMap<string, SelectedItem>;

export function mapDownloadItemToSelectedItem(entry: DownloadListEntry): SelectedItem {
  const isSeries = entry.isGroupHeader && entry.seasonCount !== undefined;
  return {
    id: entry.id,
    isGroup: entry.isGroupHeader ?? false,
    seriesId: getSeriesId(entry),
    seasonId: isSeries ? undefined : getSeasonKey(entry),
  };
}

/** A header isn't keyed by its id, which is that of whichever episode is downloading. */
export function getEntryKey(entry: DownloadListEntry): string {
  const { id, isGroup, seriesId, seasonId = '' } = mapDownloadItemToSelectedItem(entry);
  return isGroup ? `group-${seriesId}-${seasonId}` : String(id);
}

export const mapContentListToSelectedItems = (entries: DownloadListEntry[]): Selection =>
  new Map(entries.map(entry => [getEntryKey(entry), mapDownloadItemToSelectedItem(entry)]));

/** The ids of all videos that the selected cards stand for. */
export function mapSelectedItemsToIds(
  selection: Selection,
  { organised }: GroupedDownloads,
): ContentId[] {
  const ids = [...selection.values()].flatMap(({ id, isGroup, seriesId, seasonId }) => {
    if (!isGroup || seriesId === undefined) return [id];
    const seasons = organised[seriesId] ?? {};
    const records = seasonId === undefined ? Object.values(seasons).flat() : seasons[seasonId];
    return records?.map(record => record.id) ?? [];
  });
  return [...new Set(ids)];
}
