import type { DownloadGrouping } from '#/realm/vocabulary';
import { getContentList, getSeriesContentList } from '../listEntries';
import { groupDownloadsBySeriesAndSeason } from '../transformers';
import type { DownloadListEntry, DownloadRecord } from '../types';
import { getEntryKey, mapContentListToSelectedItems, mapSelectedItemsToIds } from './selection';

/** The id is also the download time. */
const video = (id: number, episodeInformation?: object): DownloadRecord => ({
  id,
  type: 'VOD',
  downloadState: 'DOWNLOADED',
  downloadTime: id,
  extraData: { episodeInformation },
});
const episode = (id: number, seasonNumber?: number, episodeNumber?: number) =>
  video(id, {
    seriesInformation: { id: 9 },
    season: seasonNumber && 100 - seasonNumber,
    seasonNumber,
    episodeNumber,
  });
const run = (record: DownloadRecord): DownloadRecord => ({
  ...record,
  downloadState: 'DOWNLOADING',
});

const records = [episode(1, 1, 2), run(episode(2, 2, 1)), video(3), episode(4, 1, 1), episode(5)];
const summarise = (entries: DownloadListEntry[]) =>
  entries.map(entry => (entry.isGroupHeader ? `${entry.episodeCount} from ${entry.id}` : entry.id));

test.each<[DownloadGrouping, boolean, unknown[]]>([
  ['UNGROUPED', true, [2, 5, 4, 3, 1]],
  ['GROUPED_SEASON', true, ['1 from 2', '1 from 5', '2 from 1', 3]],
  ['GROUPED_SERIES', true, ['4 from 2', 3]],
  ['GROUPED_SERIES', false, [3]],
])('lists %s (full screen: %s)', (mode, isFullScreen, expected) => {
  expect(summarise(getContentList(records, mode, undefined, isFullScreen))).toEqual(expected);
});

test('lists a series by season and episode number, with the seasonless episodes last', () => {
  const expected = ['2 from 1', 4, 1, '1 from 2', 2, '1 from 5', 5];
  expect(summarise(getSeriesContentList(records, '9'))).toEqual(expected);
});

test('the card of the seasonless episodes deletes only those', () => {
  const cards = getContentList(records, 'GROUPED_SEASON', undefined, true);
  const selection = mapContentListToSelectedItems(cards.filter(({ id }) => id === 5 || id === 3));
  expect(mapSelectedItemsToIds(selection, groupDownloadsBySeriesAndSeason(records))).toEqual([
    5, 3,
  ]);
});

test('a group keeps its key when its running download ends', () => {
  const getKeys = (second: DownloadRecord) =>
    getContentList([episode(1, 1), second], 'GROUPED_SEASON', undefined, true).map(getEntryKey);
  expect(getKeys(run(episode(2, 1)))).toEqual(getKeys(episode(2, 1)));
});
