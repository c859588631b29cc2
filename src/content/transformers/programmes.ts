/*
 * Converts guide programmes to numeric times, merges them by id in start order, and turns recorded
 * ones into videos. Programmes are normalised before they are merged, because a missing id is
 * filled in from the converted start time.
 */
import { sortBy, uniqBy } from '#/lib/arrays';
import { convertISOToUnix } from '../scheduleTimes';
import type {
  ContentItem,
  ContentKey,
  ContentState,
  ProgrammeItem,
  ServiceProgramme,
} from '../types';
import { EContentType } from '../vocabulary';

/** Idempotent: an already normalised programme is returned unchanged. */
function normalizeProgramme(programme: ServiceProgramme | ProgrammeItem): ProgrammeItem {
  // A numeric start marks a programme as done. Converting it again would compare a boolean `live`
  // with 'LIVE' and turn it to false.
  if (typeof programme.startDate === 'number') return programme as ProgrammeItem;
  const startDate = convertISOToUnix(programme.startDate);
  return {
    ...programme,
    id: programme.id || startDate,
    live: programme.live === 'LIVE',
    startDate,
    endDate: convertISOToUnix(String(programme.endDate)),
  };
}

export function normalizeEPGProgrammes(
  programmes?: (ServiceProgramme | ProgrammeItem)[] | null,
): ProgrammeItem[] {
  return (programmes ?? []).map(normalizeProgramme);
}

/** Merges new programmes with stored ones; for duplicate ids the earlier start wins. */
export function mergeProgrammingInfo(
  programmes: ProgrammeItem[] | null | undefined,
  stored: ProgrammeItem[] = [],
): ProgrammeItem[] {
  // Without new programmes the result is empty, even if there are stored ones.
  if (!programmes?.length) return [];
  // Sorting has to come first, since the first entry with an id is the one kept.
  return uniqBy(sortBy([...programmes, ...stored], 'startDate'), 'id');
}

/** Adds programmes to the channels of an EPG row; existing programmes are left unchanged. */
export function normalizeEPGProgrammeResponse(
  { buckets, contents }: ContentState,
  channels: Record<string, ServiceProgramme[]> | null | undefined,
  bucketId: string,
): Record<ContentKey, ContentItem> {
  const extended: Record<ContentKey, ContentItem> = {};
  for (const key of buckets[bucketId]?.contentList ?? []) {
    const channel = contents[key];
    // Keys without a stored item are left out of the result.
    if (!channel) continue;
    const added = normalizeEPGProgrammes(channels?.[String(channel.channelId)]);
    // Here duplicates are removed before sorting, so the channel's own entry wins whatever its
    // start time.
    const programmes = uniqBy([...(channel.programmes ?? []), ...added], 'id');
    extended[key] = { ...channel, programmes: sortBy(programmes, 'startDate') };
  }
  return extended;
}

/** The recordings of a channel's programmes, as videos. */
export function transformEPGContentToVods(channel: ContentItem): ContentItem[] {
  // Entries without a `vodId` are dropped first, which is what lets the cast of `id` below hold.
  const recorded = (channel.programmes ?? []).filter(programme => programme.vodId);
  return uniqBy(recorded, 'vodId').map(programme => ({
    description: programme.description,
    duration: (programme.duration ?? 0) / 1000,
    favourite: false,
    id: programme.vodId as ContentItem['id'],
    thumbnailUrl: programme.thumbnailUrl,
    title: programme.episode,
    type: EContentType.VOD,
  }));
}
