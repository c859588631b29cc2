import { getContentType, type PlaybackKind } from '#/content/contentKinds';
import { isContentTypeVod } from '#/content/vocabulary';

/** Maps a content type, including season episodes, to its playback kind. */
export function getPlaybackKind(type?: string): PlaybackKind | undefined {
  return getContentType(type) ?? (isContentTypeVod(type) ? 'VOD' : undefined);
}
