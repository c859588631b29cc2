import { transport } from '#/platform/transport';
import type { StreamInfo } from '../video/types';
import { type ChapterCue, getAnnotations } from './getAnnotations';

/** Short, because playback waits for the chapters. */
const TIMEOUT_MS = 4000;

/** Loads a video's chapters, with start times in whole seconds; null if unavailable. */
export async function handleGetAnnotations(
  files?: StreamInfo['annotations'],
): Promise<ChapterCue[] | null> {
  if (!files) return null;
  try {
    const cues = await getAnnotations(
      { chaptersUrl: files.titles, thumbnailsUrl: files.thumbnails },
      // Bypasses the API client: its headers must not be sent to the file host.
      url => transport(url, { timeout: TIMEOUT_MS }),
    );
    return cues.map(cue => ({ ...cue, start: Math.trunc(cue.start / 1000) }));
  } catch {
    return null;
  }
}
