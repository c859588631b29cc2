import type { ContentItem, ContentKey } from '#/content/types';
import type { PlaybackResponse } from './types';

/** The API's responses about one video. */
export interface PlaybackData {
  record: ContentItem;
  /** The streams, unless the record contains them. */
  response?: PlaybackResponse;
}

/** Older responses may be outdated. */
const LIFETIME_MS = 10_000;

let latest: { key: ContentKey; time: number; data: Promise<PlaybackData> } | undefined;

/** Offers what the player is fetching to the video's session, which needs the same responses. */
export function sharePlaybackData(key: ContentKey, data: Promise<PlaybackData>): void {
  latest = { key, time: Date.now(), data };
}

/** The streams depend on the viewer's rights. */
export function forgetPlaybackData(): void {
  latest = undefined;
}

/** Returns undefined if the player has requested nothing, or its requests fail. */
export async function takePlaybackData(key: ContentKey): Promise<PlaybackData | undefined> {
  const entry = latest;
  if (entry?.key !== key || Date.now() - entry.time > LIFETIME_MS) return undefined;
  latest = undefined;
  return entry.data.catch(() => undefined);
}
