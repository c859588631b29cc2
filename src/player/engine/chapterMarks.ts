import { decodeHTMLEntities } from '#/lib/decodeHTMLEntities';
import { parseWebVtt } from '#/lib/parseWebVtt';
import { transport } from '#/platform/transport';
import type { StreamInfo } from '../video/types';
import type { ChapterMark, PlayerState } from './PlayerState';

const TIMEOUT = 10_000;

/** Returns no marks on failure; the seek bar works without them. */
async function readMarks(url?: string): Promise<ChapterMark[]> {
  if (!url) return [];
  try {
    const response = await transport(url, { timeout: TIMEOUT });
    return parseWebVtt(await response.text()).map(({ start, part: [text = ''] }) => ({
      position: start / 1000,
      text: decodeHTMLEntities(text),
    }));
  } catch {
    return [];
  }
}

/** Loads a video's chapters and seek preview thumbnails. */
export async function findMarks(
  files: StreamInfo['annotations'],
): Promise<Pick<PlayerState, 'chapters' | 'thumbnails'>> {
  const [chapters, thumbnails] = await Promise.all([
    readMarks(files?.titles),
    readMarks(files?.thumbnails),
  ]);
  return { chapters, thumbnails };
}

/** The last mark at or before the position. */
export const findMark = (marks: ChapterMark[], position: number): ChapterMark | undefined =>
  marks.findLast(mark => mark.position <= position);
