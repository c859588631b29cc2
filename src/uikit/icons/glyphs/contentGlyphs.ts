import { box, circle, type Glyph, line, solid } from './shapes';

const calendar = [line(box(3, 5, 18, 16, 2)), line('M3 10h18M8 3v4M16 3v4')];
const shortList = line('M3 6h14M3 12h9M3 18h6');
const page = line('M6 3h8.5L18.5 7v14H6zM14 3v4.5h4.5');
const bars = [line('M5 20v-7M12 20V5M19 20v-10')];
/** A small x that marks something as unavailable. */
const cross = (x: number, y: number) =>
  line(`M${x - 2.5} ${y - 2.5}l5 5M${x + 2.5} ${y - 2.5}l-5 5`);
const play = (x: number, y: number): string =>
  `M${x} ${y}v6.4a.5.5 0 0 0 .8.4l4.6-3.2a.5.5 0 0 0 0-.8l-4.6-3.2a.5.5 0 0 0-.8.4z`;

/** Content and list icons. */
export const contentGlyphs = {
  AddToCalendar: [...calendar, line('M12 12.5v6M9 15.5h6')],
  AddToWatchlist: [shortList, line('M17.5 13v8M13.5 17h8')],
  AddedToWatchlist: [shortList, line('M12.8 17.2l3 3 5.5-6')],
  Annotations: [
    line('M4 4h16a1 1 0 0 1 1 1v10a1 1 0 0 1-1 1h-9l-4.5 4v-4H4a1 1 0 0 1-1-1V5a1 1 0 0 1 1-1z'),
    line('M7.5 8.3h9M7.5 12h5'),
  ],
  Browse: [
    line(
      box(3, 3, 7.5, 7.5, 1.5) +
        box(13.5, 3, 7.5, 7.5, 1.5) +
        box(3, 13.5, 7.5, 7.5, 1.5) +
        box(13.5, 13.5, 7.5, 7.5, 1.5),
    ),
  ],
  Calendar: calendar,
  Catalog: [line('M4.5 4v16M9.5 4v16M14 5l5 14.5')],
  Description: [page, line('M9 12h6M9 16h6')],
  EPG: [line(box(3, 4, 18, 16, 2)), line('M3 9.3h18M3 14.7h18M9.5 4v5.3M14.5 9.3v5.4M8 14.7V20')],
  EditList: [
    shortList,
    line('M12.5 21l.8-3.2 5.9-5.9a1 1 0 0 1 1.4 0l1 1a1 1 0 0 1 0 1.4l-5.9 5.9z'),
  ],
  Episode: [line(box(2.5, 4.5, 19, 15, 2.5)), solid(play(9.8, 8.6))],
  Film: [
    line(box(3, 10, 18, 10.5, 1.5)),
    line('M3.2 9.8L2.5 6.7 19.8 3l.7 3zM8.3 5.5l2.2 2.7M13.8 4.3L16 7'),
  ],
  HighLights: [line('M13 2.5L5 14h6l-1 7.5L18.5 10h-6z')],
  History: [line('M4 4.5v5h5M4.6 9.5A8 8 0 1 1 4 12.8M12 8v4.5l3 2')],
  Home: [line('M3.5 11L12 4l8.5 7M6 9.3V20h12V9.3M10 20v-5.5h4V20')],
  Leaderboard: [line('M9 20H3v-7h6M9 20V5h6v15H9M15 10h6v10h-6')],
  List: [
    line('M8.5 6H21M8.5 12H21M8.5 18H21'),
    solid(circle(4, 6, 1.4) + circle(4, 12, 1.4) + circle(4, 18, 1.4)),
  ],
  NoFixtures: [...calendar, cross(12, 15.5)],
  NoLicences: [page, cross(12.2, 14)],
  NoNews: [line(box(3, 4, 18, 16, 2)), line('M7 8.5h10'), cross(12, 14.5)],
  NoScores: [line(box(2.5, 6, 19, 12, 2)), cross(12, 12)],
  NoStats: [line('M4 4v16h16'), cross(13, 11)],
  NoTables: [line(box(3, 4, 18, 16, 2)), line('M3 9h18'), cross(12, 14.5)],
  Playlist: [line('M3 6h18M3 11.5h18M3 17h8'), solid(play(15, 13.8))],
  PlaylistV2: [
    line(box(2.5, 5, 19, 14, 2)),
    line('M15 5v14M15 9.7h6.5M15 14.3h6.5'),
    solid(play(6.2, 8.7)),
  ],
  Plugins: [line('M3 6h18M3 12h10.5M3 18h18M20.5 9l-3 3 3 3')],
  Schedule: [
    ...calendar,
    solid(
      circle(8, 13.7, 1.2) +
        circle(12, 13.7, 1.2) +
        circle(16, 13.7, 1.2) +
        circle(8, 17.4, 1.2) +
        circle(12, 17.4, 1.2),
    ),
  ],
  Season: [line('M7 3h10M4.5 6.5h15'), line(box(2.5, 10, 19, 11, 2)), solid(play(9.8, 12.1))],
  Series: [
    line(box(2.5, 3.5, 15.5, 12.5, 2)),
    line('M21.5 8v10.5a2 2 0 0 1-2 2H7'),
    solid(play(8, 6.3)),
  ],
  SlantedRectangle: [solid('M8 5h13.5L16 19H2.5z')],
  StatMax: [line('M5 20v-6M12 20V9.5M19 20V5M16 8l3-3 3 3')],
  Stats: bars,
  SubEvents: [line('M3.5 5H14M9 12h11.5M9 19h11.5M5.5 5v14H9M5.5 12H9')],
  Time: [line(circle(12, 12, 9)), line('M12 7v5l3.5 2')],
  Watchlist: [line('M11 6h10M11 12h10M3 18h18'), solid(play(3, 5.6))],
  WatchlistPlay: [
    shortList,
    solid('M14.5 12.6v8a.6.6 0 0 0 .9.5l6-4a.6.6 0 0 0 0-1l-6-4a.6.6 0 0 0-.9.5z'),
  ],
} satisfies Record<string, Glyph>;
