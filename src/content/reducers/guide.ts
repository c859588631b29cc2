import { union } from '#/lib/arrays';
import { patch } from '#/lib/patch';
import type { NowPlayingMessage, ProgrammingUpdate } from '../actions';
import { getProgrammeFromMessage, type MessageProgramme } from '../programmes';
import type { FavouriteChannelRequest, ProgrammesResponse } from '../requests';
import { contentKey } from '../transformers/normalizeContent';
import { normalizeData } from '../transformers/normalizeData';
import {
  mergeProgrammingInfo,
  normalizeEPGProgrammeResponse,
  normalizeEPGProgrammes,
} from '../transformers/programmes';
import type {
  ContentId,
  ContentItem,
  ContentKey,
  ContentState,
  ProgrammingInfo,
  ServiceBucket,
  ServiceProgramme,
} from '../types';
import { EContentType, isContentEPG, isContentLive } from '../vocabulary';
import { patchBucket, storeRecords } from './changes';

const liveKey = (id: ContentId) => contentKey(EContentType.LIVE, id);

/** Adds a window of programmes to the channels of a guide row. */
export function extendGuideRow(
  state: ContentState,
  response: ProgrammesResponse & { bucketId: string },
): ContentState {
  const { bucketId, channels, maxProgrammeWindow, maxProgrammeWindowSecs } = response;
  const extended = normalizeEPGProgrammeResponse(state, channels, bucketId);
  return patchBucket(storeRecords(state, extended), bucketId, {
    ...(maxProgrammeWindow && { maxProgrammeWindow }),
    ...(maxProgrammeWindowSecs && { maxProgrammeWindowSecs }),
    isFetchingNext: false,
    isFetchingNextProgrammes: false,
  });
}

/** Adds channels to the guide row that matches the response's exid. */
export function addGuideChannels(state: ContentState, bucket: ServiceBucket): ContentState {
  const { allIds, byId } = normalizeData([bucket]).contents;
  const exid = String(bucket.exid);
  const stored = Object.values(state.buckets).find(row => row.exid && String(row.exid) === exid);
  const bucketId = stored?.bucketId ?? exid;
  return patchBucket(storeRecords(state, byId), bucketId, {
    contentList: union(state.buckets[bucketId]?.contentList ?? [], allIds),
    isFetchingNext: false,
    isFetchingNextProgrammes: false,
  });
}

export function setFavouriteChannels(
  state: ContentState,
  { channelIds, shouldFavourite }: FavouriteChannelRequest,
): ContentState {
  const chosen = new Set(channelIds.map(String));
  const changed: Record<ContentKey, ContentItem> = {};
  for (const [key, record] of Object.entries(state.contents)) {
    if (isContentEPG(record) && chosen.has(String(record.channelId))) {
      changed[key] = patch(record, { favourite: shouldFavourite });
    } else if (isContentLive(record) && chosen.has(String(record.programmingInfo?.channelId))) {
      changed[key] = patch(record, { favouriteChannel: shouldFavourite });
    }
  }
  return storeRecords(state, changed);
}

const patchProgrammingInfo = (
  record: ContentItem,
  changes: Partial<ProgrammingInfo>,
): ContentItem => ({ ...record, programmingInfo: { ...record.programmingInfo, ...changes } });

/** Merges programmes into one live event, or into several with one list each. */
export function updateProgrammes(state: ContentState, update: ProgrammingUpdate): ContentState {
  const { contentId, programmes } = update;
  const updates: [ContentId, ServiceProgramme[] | undefined][] = Array.isArray(contentId)
    ? contentId.map((id, index) => [id, (programmes as ServiceProgramme[][])[index]])
    : [[contentId, programmes as ServiceProgramme[] | undefined]];

  const changed: Record<ContentKey, ContentItem> = {};
  for (const [id, list] of updates) {
    const record = state.contents[liveKey(id)];
    if (!record?.programmingInfo) continue;
    const merged = mergeProgrammingInfo(
      normalizeEPGProgrammes(list),
      record.programmingInfo.programmes,
    );
    changed[liveKey(id)] = patchProgrammingInfo(record, {
      programmes: merged,
      programmesLoadedFrom: merged[0]?.startDate,
    });
  }
  return storeRecords(state, changed);
}

export function updateLiveProgramme(
  state: ContentState,
  { id, programme }: { id: ContentId; programme: Partial<ProgrammingInfo> },
): ContentState {
  const record = state.contents[liveKey(id)] ?? ({} as ContentItem);
  return storeRecords(state, { [liveKey(id)]: patchProgrammingInfo(record, programme) });
}

/** Merges the current and next programmes into live events and their guide channels. */
export function updateNowPlaying(state: ContentState, message: NowPlayingMessage): ContentState {
  const channels = new Map<string, ContentKey>();
  for (const [key, { channelId }] of Object.entries(state.contents)) {
    if (channelId && !channels.has(String(channelId))) channels.set(String(channelId), key);
  }

  const liveEvents: Record<ContentKey, ContentItem> = {};
  const guideChannels: Record<ContentKey, ContentItem> = {};
  for (const entry of message.programmingInfo) {
    const live = state.contents[liveKey(entry.liveEventId)];
    const channelId = live?.programmingInfo?.channelId;
    if (!live || !channelId) continue;

    const { language, region } = entry.defaultLocale ?? {};
    const locale = message.preferredLocale || `${language}_${region}`;
    const read = (programme?: MessageProgramme) =>
      normalizeEPGProgrammes(programme && [getProgrammeFromMessage(programme, locale)]);
    const [currentProgramme] = read(entry.currentProgramme);
    const [nextProgramme] = read(entry.nextProgramme);

    // A programme that the message omits is left unchanged.
    liveEvents[liveKey(entry.liveEventId)] = patchProgrammingInfo(live, {
      ...(currentProgramme && { currentProgramme }),
      ...(nextProgramme && { nextProgramme }),
    });
    const key = channels.get(String(channelId));
    const channel = key && state.contents[key];
    if (!channel || !nextProgramme) continue;
    const programmes = mergeProgrammingInfo([nextProgramme], channel.programmes);
    guideChannels[key] = { ...channel, programmes };
  }
  return storeRecords(state, { ...liveEvents, ...guideChannels });
}
