import { type Cue, parseWebVtt } from '#/lib/parseWebVtt';

/** A chapter with its thumbnail URL. */
export interface ChapterCue extends Cue {
  thumbnailUrl: string | null;
}

interface ChapterFiles<Fallback> {
  chaptersUrl?: string;
  thumbnailsUrl?: string;
  /** Its result becomes the result of the call. If omitted, a failure rejects. */
  errorHandler?: (failure: unknown) => Fallback | Promise<Fallback>;
}

type Fetch = (url: string, options: object) => Promise<{ text(): Promise<string> }>;

async function readCues(fetch: Fetch, url?: string): Promise<Cue[]> {
  if (!url) throw new Error('A chapter file has no URL');
  const response = await fetch(url, {});
  return parseWebVtt(await response.text());
}

/** Joins a video's chapters with their thumbnails, which come from a separate file. */
export async function getAnnotations<Fallback = never>(
  { chaptersUrl, thumbnailsUrl, errorHandler }: ChapterFiles<Fallback>,
  fetch: Fetch,
): Promise<ChapterCue[] | Fallback> {
  try {
    const [chapters, thumbnails] = await Promise.all([
      readCues(fetch, chaptersUrl),
      readCues(fetch, thumbnailsUrl),
    ]);
    return chapters.map(chapter => ({
      ...chapter,
      thumbnailUrl: thumbnails.find(({ start }) => start === chapter.start)?.part[0] ?? null,
    }));
  } catch (failure) {
    if (!errorHandler) throw failure;
    return errorHandler(failure);
  }
}
