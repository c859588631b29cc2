import type { OriginalBucketType } from '#/content/vocabulary';
import { getTrialGuideRow } from '../guide/guideRows';
import { plain } from '../labels/translate';
import type { CatalogView } from './CatalogView';
import type { Card, Row } from './rows';
import type { Section } from './sections';

const GRID = /^trial-(\d{1,5})x(\d{1,3})$/;

function makeGrid({ catalogue, video }: CatalogView, rows: number, cards: number): Section {
  const videos = catalogue.getReleased();
  return {
    rows: Array.from({ length: rows }, (_, index): Row => {
      // Rows overlap only slightly, as in a real library.
      const start = (index * 11) % (videos.length - cards);
      return {
        exid: `trial-${index + 1}`,
        type: 'VOD_VIDEO',
        title: plain(`Row ${index + 1}`),
        cards: videos.slice(start, start + cards).map(video),
      };
    }),
  };
}

/** Cards with missing fields. */
function makeSparse({ catalogue, video }: CatalogView): Section {
  const cards = catalogue
    .getReleased()
    .slice(0, 12)
    .map((entry, index): Card => {
      const { key, present } = video(entry);
      const { id, title, type, thumbnailUrl } = present();
      const some = [{}, { title }, { thumbnailUrl }, { title, thumbnailUrl }];
      return { key, present: () => ({ id, type, ...some[index % some.length] }) };
    });
  return { rows: [{ exid: 'trial-sparse', type: 'VOD_VIDEO', cards }] };
}

/**
 * Test sections that no menu links to: "trial-empty", "trial-guide",
 * "trial-sparse", "trial-unknown", and grids of
 * any size such as "trial-60x40" (rows x cards).
 */
export function getTrialSection(catalog: CatalogView, name: string): Section | undefined {
  if (name === 'trial-empty') return { rows: [] };
  if (name === 'trial-guide') return { rows: [getTrialGuideRow(catalog)] };
  if (name === 'trial-sparse') return makeSparse(catalog);
  if (name === 'trial-unknown') {
    const [row] = makeGrid(catalog, 1, 8).rows;
    return { rows: row ? [{ ...row, type: 'HOLOGRAM' as OriginalBucketType }] : [] };
  }
  const [, rows, cards] = GRID.exec(name) ?? [];
  return rows && cards ? makeGrid(catalog, Number(rows), Math.min(Number(cards), 200)) : undefined;
}
