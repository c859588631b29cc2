import type { ContentRow } from '#/content/types';
import { BucketType, EContentType } from '#/content/vocabulary';
import { getLabel } from '#/labels/getLabel';

const ROW_TYPES = new Map<string, string>([
  [EContentType.LIVE_EVENT, BucketType.LIVE],
  ['UPCOMING', BucketType.LIVE],
  [EContentType.VOD_SERIES, BucketType.SERIES],
]);

/** A row of collections with nothing in them counts as empty. */
export function isEmptySearchBucket({ name, contentList }: ContentRow): boolean {
  if (name === 'playlists') return !contentList.some(({ vodCount }) => vodCount);
  if (name === 'series') return !contentList.some(({ seasonsCount }) => seasonsCount);
  return contentList.length === 0;
}

/** Only the partition row can hold several types. */
function getRowType({ contentList }: ContentRow): string {
  const type = contentList[0]?.type;
  if (!type || contentList.some(item => item.type !== type)) return BucketType.DYNAMIC;
  return ROW_TYPES.get(type) ?? type;
}

function prepareRow(row: ContentRow): ContentRow {
  const type = getRowType(row);
  const contentList = row.contentList.map(item =>
    item.type === EContentType.VOD_SERIES ? { ...item, seasonCount: item.seasonsCount } : item,
  );
  return { ...row, type, contentList, name: row.name && getLabel(row.name) };
}

/** Drops empty rows, and gives the others their title and the type that selects their cards. */
export const prepareRows = (rows: ContentRow[]): ContentRow[] =>
  rows.filter(row => !isEmptySearchBucket(row)).map(prepareRow);
