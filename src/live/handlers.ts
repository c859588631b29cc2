import { ContentActions, type NowPlayingMessage } from '#/content/actions';
import { getProgrammeFromMessage } from '#/content/programmes';
import { sanitizeContent } from '#/content/sanitizeContent';
import type { ContentId, ServiceProgramme } from '#/content/types';
import { LiveEventActions } from '#/flows/liveEvent/actions';
import type { LiveEventMessage } from '#/flows/liveEvent/types';
import type { ChannelHandler } from './WebSocketManager';

/** Whether a live event is the one being played. */
export type LiveEventListener = (id?: ContentId) => boolean;

/** Returns the event being played and the user's locale. */
export type EPGListener = () => { liveEventId?: ContentId; preferredLocale?: string | null };

type Entry = NowPlayingMessage['programmingInfo'][number];

/** Streams lag behind the event, so wait before marking it live. */
const LIVE_DELAY_MS = 10_000;

/** Timers by event id; a later message about the event cancels its timer. */
const pendingAdditions = new Map<string, ReturnType<typeof setTimeout>>();

export const onLiveMessageReceived: ChannelHandler<LiveEventListener> = (
  { message },
  dispatch,
  listener,
) => {
  const content = sanitizeContent(message) as LiveEventMessage | null;
  if (typeof content !== 'object' || !content) return;
  const isLive = content.live === true;
  const key = String(content.id);
  const wasPending = pendingAdditions.has(key);
  clearTimeout(pendingAdditions.get(key));
  pendingAdditions.delete(key);
  const timer = setTimeout(
    () => {
      if (isLive) pendingAdditions.delete(key);
      // Every removal lowers the count, so a cancelled addition must still raise it.
      else if (wasPending)
        dispatch(LiveEventActions.addEvent({ content, shouldUpdateContent: false }));
      // Checked after the delay: the user may have switched to another event.
      const change = { content, shouldUpdateContent: listener?.(content.id) ?? false };
      dispatch(isLive ? LiveEventActions.addEvent(change) : LiveEventActions.removeEvent(change));
    },
    isLive ? LIVE_DELAY_MS : 0,
  );
  if (isLive) pendingAdditions.set(key, timer);
};

function parseNowPlaying(message: unknown): NowPlayingMessage | undefined {
  try {
    const parsed = JSON.parse(String(message));
    return Array.isArray(parsed?.programmingInfo) ? parsed : undefined;
  } catch {
    return undefined;
  }
}

/** A channel's next programme in the user's language, if it has one. */
function getNextProgramme(entry: Entry, preferredLocale?: string | null) {
  const { language, region } = entry.defaultLocale ?? {};
  const locale = preferredLocale ?? `${language}_${region}`;
  return entry.nextProgramme && getProgrammeFromMessage(entry.nextProgramme, locale);
}

export const onEPGMessageReceived: ChannelHandler<EPGListener> = (
  { message },
  dispatch,
  listener,
) => {
  const nowPlaying = parseNowPlaying(message);
  if (!nowPlaying) return;
  const { liveEventId, preferredLocale } = listener?.() ?? {};
  dispatch(ContentActions.updateLocalisedLiveProgramme({ ...nowPlaying, preferredLocale }));

  const contentId: ContentId[] = [];
  const programmes: ServiceProgramme[][] = [];
  for (const entry of nowPlaying.programmingInfo) {
    const isWanted = !liveEventId || entry.liveEventId === liveEventId;
    const programme = isWanted && getNextProgramme(entry, preferredLocale);
    if (!programme) continue;
    contentId.push(entry.liveEventId);
    programmes.push([programme]);
  }
  if (contentId.length) dispatch(ContentActions.updateProgrammingInfo({ contentId, programmes }));
};

/** All channels share one function. */
export const createLiveMessageHandler = () => onLiveMessageReceived;
export const createEPGMessageHandler = () => onEPGMessageReceived;
