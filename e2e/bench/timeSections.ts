/** Runs in the browser, like the app, because JS engines differ in what is slow. */
import type { RootState } from '#/base/store';
import { ContentActions } from '#/content/actions';
import { contentReducer } from '#/content/reducer';
import type { SectionPage } from '#/content/requests';
import { ContentSelectors } from '#/content/selectors';
import type { ContentItem } from '#/content/types';
import { ContentSection, OriginalBucketType } from '#/content/vocabulary';

const RECORDS_PER_ROW = 20;
/** Every run processes and retains the same number of records, so memory pressure is equal. */
const RECORDS_PER_RUN = 10_000;
const WARM_UP_RUNS = 10;
const RUNS = 100;

const range = (length: number): number[] => Array.from({ length }, (_, index) => index);

/** A video with every field that the API returns. */
const createVideo = (id: number): ContentItem => ({
  id,
  type: 'VOD',
  title: `Video ${id}`,
  description: 'How the last round went, blow by blow.',
  thumbnailUrl: `https://pictures.example/${id}/wide.jpg`,
  posterUrl: `https://pictures.example/${id}/poster.jpg`,
  coverUrl: `https://pictures.example/${id}/hero.jpg`,
  smallCoverUrl: `https://pictures.example/${id}/cover.jpg`,
  accessLevel: 'GRANTED',
  duration: 600,
  favourite: false,
  watchlists: [],
  publishedDate: '2026-01-01T00:00:00.000Z',
  contentDownload: { permission: 'ALLOWED' },
  maxHeight: 1080,
  audioOnly: false,
  onlinePlayback: 'AVAILABLE',
  watchProgress: 0,
  computedReleases: [
    { type: 'GENERAL', computedState: 'PAST', scheduledAt: '2026-01-01T00:00:00.000Z' },
  ],
});

/** Creates sections with the same total number of records, whatever their size. */
function createSections(size: number): SectionPage[] {
  const rowCount = size / RECORDS_PER_ROW;
  return range(RECORDS_PER_RUN / size).map(section => ({
    section: ContentSection.HOME,
    paging: { lastSeen: null, moreDataAvailable: false },
    buckets: range(rowCount).map(at => {
      const row = section * rowCount + at;
      const contentList = range(RECORDS_PER_ROW).map(card =>
        createVideo(row * RECORDS_PER_ROW + card),
      );
      return { exid: `row-${row}`, type: OriginalBucketType.VOD_VIDEO, contentList };
    }),
  }));
}

/** Stores each API response in an empty store and selects it back as a screen would. */
function storeAndRead(pages: SectionPage[]) {
  const getRows = ContentSelectors.makeGetSectionBucketsDenormalized();
  return pages.map(page => {
    const content = contentReducer(undefined, ContentActions.fetchContentSuccess(page));
    const state = { content, heartbeats: {} } as RootState;
    return getRows(state, page.section, true, true, false);
  });
}

/** Returns microseconds per record. */
function timeRun(pages: SectionPage[]): number {
  const start = performance.now();
  const sections = storeAndRead(pages);
  const milliseconds = performance.now() - start;
  const count = sections.flat().reduce((sum, { contentList }) => sum + contentList.length, 0);
  if (count !== RECORDS_PER_RUN) throw new Error(`${count} records came back`);
  return (milliseconds * 1000) / count;
}

/** Returns the run times for each size, in microseconds per record. */
function timeSections(sizes: number[]): number[][] {
  const sections = sizes.map(size => ({
    pages: createSections(size),
    times: [] as number[],
  }));
  for (const run of range(WARM_UP_RUNS + RUNS)) {
    // Rotate the order of the sizes so that noise affects them equally.
    for (const at of range(sizes.length)) {
      const section = sections[(run + at) % sizes.length];
      const time = section && timeRun(section.pages);
      if (time && run >= WARM_UP_RUNS) section.times.push(time);
    }
  }
  return sections.map(({ times }) => times);
}

Object.assign(globalThis, { timeSections });
