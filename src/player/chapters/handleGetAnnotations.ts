import { transport } from '#/platform/transport';
import type { StreamInfo } from '../video/types';
import { type ChapterCue, getAnnotations } from './getAnnotations';

/** The playback waits for its chapters, so they may not take long. */
const TIMEOUT_MS = 4000;

/** Reads a video's chapters, their starts in whole seconds; null when they can't be had. */
export async function handleGetAnnotations(
  files?: StreamInfo['annotations'],
): Promise<ChapterCue[] | null> {
  if (!files) return null;
  try {
    const cues = await getAnnotations(
      { chaptersUrl: files.titles, thumbnailsUrl: files.thumbnails },
      // Not the client of the web service: its headers are nothing for whoever keeps the files.
      url => transport(url, { timeout: TIMEOUT_MS }),
    );
    return (cues ?? []).map(cue => ({ ...cue, start: Math.trunc(cue.start / 1000) }));
  } catch {
    return null;
  }
}
