import { glyphs } from '../../src/uikit/icons/glyphs/glyphs';
import { box, circle, type Glyph, line, solid } from '../../src/uikit/icons/glyphs/shapes';

const filledCalendar = solid(
  `M7 2h2v3h6V2h2v3h2a2 2 0 0 1 2 2v13a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V7a2 2 0 0 1 2-2h2zM5.5 10.5v2h13v-2z`,
);

/** Tab icons: outlined, and filled for the active tab. */
export const tabImages: Record<string, Glyph> = {
  browse: glyphs.Browse,
  browseFilled: [
    solid(
      box(3, 3, 8, 8, 1.5) + box(13, 3, 8, 8, 1.5) + box(3, 13, 8, 8, 1.5) + box(13, 13, 8, 8, 1.5),
    ),
  ],
  catalog: glyphs.Catalog,
  epg: glyphs.EPG,
  epgFilled: [
    solid(box(2, 4, 6, 4.5, 1) + box(9.5, 4, 12.5, 4.5, 1) + box(2, 10, 11, 4.5, 1)),
    solid(box(14.5, 10, 7.5, 4.5, 1) + box(2, 16, 5, 4.5, 1) + box(8.5, 16, 13.5, 4.5, 1)),
  ],
  epgVideo: glyphs.Episode,
  glove: glyphs.Glove,
  gloveFilled: glyphs.Glove.map(({ path }) => solid(path)),
  home: glyphs.Home,
  homeFilled: [
    solid(
      'M11.4 2.8a1 1 0 0 1 1.2 0l9 7.2-1.3 1.6-.8-.6V20a1 1 0 0 1-1 1H14.5v-6h-5v6h-4a1 1 0 0 1-1-1v-9l-.8.6L2.4 10z',
    ),
  ],
  liveStat: glyphs.Stats,
  liveStatFilled: [
    solid(box(3, 12, 4.5, 9, 1) + box(9.7, 4, 4.5, 17, 1) + box(16.5, 8, 4.5, 13, 1)),
  ],
  news: [line(box(4, 3, 16, 18, 2)), line('M8 7.5h8M8 12h8M8 16.5h4')],
  newsFilled: [solid(`${box(3, 2, 18, 20, 2)}M7 6.5v2h10v-2zM7 11v2h10v-2zM7 15.5v2h6v-2z`)],
  schedule: glyphs.Calendar,
  scheduleFilled: [filledCalendar],
  search: glyphs.Search,
  searchFilled: [
    { path: circle(10.5, 10.5, 6.5), isLine: true, lineWidth: 3.2 },
    { path: 'M15.5 15.5L20.5 20.5', isLine: true, lineWidth: 3.2 },
  ],
  standings: glyphs.Leaderboard,
  standingsFilled: [solid('M9 4h6v5h6.5v12h-19v-9H9z')],
  watch: glyphs.PlayCircle,
  watchFilled: [
    solid(
      `${circle(12, 12, 10)}M9.5 8v8a.6.6 0 0 0 .9.5l6.5-4a.6.6 0 0 0 0-1l-6.5-4a.6.6 0 0 0-.9.5z`,
    ),
  ],
};
