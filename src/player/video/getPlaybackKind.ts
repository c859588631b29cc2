import { getContentType, type PlaybackKind } from '#/content/contentKinds';
import { isContentTypeVod } from '#/content/vocabulary';

/** The kind as which the player treats a content type, the episodes of a season among them. */
export function getPlaybackKind(type?: string): PlaybackKind | undefined {
  return getContentType(type) ?? (isContentTypeVod(type) ? 'VOD' : undefined);
}
