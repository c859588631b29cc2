import type { RootState } from '#/base/store';
import { isBucketNormalized } from '../contentKinds';
import {
  getFormatedStartDate,
  getScheduleBucketSubSection,
  type ScheduleBand,
} from '../scheduleTimes';
import type { ContentBucket, ContentItem, ContentKey, ContentRow } from '../types';
import { contentKey } from './normalizeContent';

const BANDS: ScheduleBand[] = ['liveThisWeek', 'nextWeek', 'later'];

function getFirstKey(bucket: ContentBucket | ContentRow): ContentKey | undefined {
  if (isBucketNormalized(bucket)) return bucket.contentList[0];
  const [first] = (bucket as ContentRow).contentList;
  return first && contentKey(first.type, first.id);
}

/** The rows that start a new schedule band, keyed by row id. */
export function getScheduleSubSections(
  state: RootState,
  buckets: (ContentBucket | ContentRow)[],
): Record<string, { label: ScheduleBand }> {
  const firstBuckets = new Map<ScheduleBand, string>();
  for (const bucket of buckets) {
    const key = getFirstKey(bucket);
    if (!key) continue;
    const band = getScheduleBucketSubSection(state.content.contents[key]?.startDate ?? 0);
    if (!firstBuckets.has(band)) firstBuckets.set(band, bucket.bucketId);
  }

  const labels: Record<string, { label: ScheduleBand }> = {};
  // The first band without a row is stored under the empty id; the others are dropped.
  for (const label of BANDS) labels[firstBuckets.get(label) ?? ''] ??= { label };
  return labels;
}

/** The full date of a schedule row. */
export function getScheduleBucketTitle(locale: string, records: ContentItem[]): string | null {
  const startDate = records.find(record => record.startDate !== undefined)?.startDate;
  return startDate ? getFormatedStartDate(locale, startDate) : null;
}
