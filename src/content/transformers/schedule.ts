import type { RootState } from '#/app/rootReducer';
import { isBucketNormalized } from '../endpoints';
import { getFormatedStartDate, getScheduleBucketSubSection } from '../scheduleTimes';
import type { ContentBucket, ContentItem, ContentKey, ContentRow } from '../types';
import { contentKey } from './normalizeContent';

const SUB_SECTIONS = ['liveThisWeek', 'nextWeek', 'later'] as const;
type SubSection = (typeof SUB_SECTIONS)[number];

function getFirstKey(bucket: ContentBucket | ContentRow): ContentKey | undefined {
  if (isBucketNormalized(bucket)) return bucket.contentList[0];
  const [first] = (bucket as ContentRow).contentList;
  return first && contentKey(first.type, first.id);
}

/** The rows before which the schedule names a new band of time, by their ids. */
export function getScheduleSubSections(
  state: RootState,
  buckets: (ContentBucket | ContentRow)[],
): Record<string, { label: SubSection }> {
  const firstBuckets = new Map<SubSection, string>();
  for (const bucket of buckets) {
    const key = getFirstKey(bucket);
    if (!key) continue;
    const subSection = getScheduleBucketSubSection(state.content.contents[key]?.startDate ?? 0);
    if (!firstBuckets.get(subSection)) firstBuckets.set(subSection, bucket.bucketId);
  }

  const labels: Record<string, { label: SubSection }> = {};
  for (const label of SUB_SECTIONS) labels[firstBuckets.get(label) ?? ''] ??= { label };
  return labels;
}

/** The day of a schedule row, in full. */
export function getScheduleBucketTitle(locale: string, records: ContentItem[]): string | null {
  const startDate = records.find(record => record.startDate !== undefined)?.startDate;
  return startDate ? getFormatedStartDate(locale, startDate) : null;
}
