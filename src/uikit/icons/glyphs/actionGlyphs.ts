import { box, circle, type Glyph, line, solid } from './shapes';

const star = 'M12 3l2.7 5.9 6.3.7-4.7 4.3 1.3 6.3L12 17l-5.6 3.2 1.3-6.3L3 9.6l6.3-.7z';
const tick = [line('M4 12.5l5.5 5.5L20 6.5')];
const bin = [line('M4 6.5h16M9 6.5V4h6v2.5M6 6.5l1 14h10l1-14M10 10.5v6M14 10.5v6')];
const pencil = [line('M4 20l1-5L16.3 3.7a1 1 0 0 1 1.4 0l2.6 2.6a1 1 0 0 1 0 1.4L9 19zM14 6l4 4')];
const disc = circle(12, 12, 10);
const tickedDisc = [solid(`${disc}M10.6 16.9l-4.2-4.2 1.5-1.5 2.7 2.7 5.6-6 1.5 1.4z`)];
const gear = [
  line(
    'M10.3 3h3.4l.6 2.6 1.9 1.1 2.5-.8 1.7 3-1.9 1.8v2.6l1.9 1.8-1.7 3-2.5-.8-1.9 1.1-.6 2.6h-3.4l-.6-2.6-1.9-1.1-2.5.8-1.7-3 1.9-1.8v-2.6L3.6 8.9l1.7-3 2.5.8 1.9-1.1z',
  ),
  line(circle(12, 12, 3)),
];
const copy = [
  line(box(8, 8, 13, 13, 2)),
  line('M16 8V5a2 2 0 0 0-2-2H5a2 2 0 0 0-2 2v9a2 2 0 0 0 2 2h3'),
];
const download = [line('M12 3v12.5M6.5 10l5.5 5.5 5.5-5.5M4 20.5h16')];
const downloaded = [line('M5.5 9.5l5 5L19 5.5M4 20.5h16')];
const dots = [solid(circle(12, 5, 1.9) + circle(12, 12, 1.9) + circle(12, 19, 1.9))];
const info = [line(circle(12, 12, 9)), line('M12 11.5v5'), solid(circle(12, 7.8, 1.3))];
const alert = [line(circle(12, 12, 9)), line('M12 7.3v5.4'), solid(circle(12, 16.2, 1.3))];

/** Action and status icons. */
export const actionGlyphs = {
  Alert: alert,
  Burger: [line('M3.5 6h17M3.5 12h17M3.5 18h17')],
  Check: tick,
  CheckCircle: [line(circle(12, 12, 9)), line('M7.8 12.3l3 3 5.4-6')],
  CheckFilledCircle: tickedDisc,
  Checkbox: [line(box(4, 4, 16, 16, 2)), line('M8 12l3 3 5-6')],
  CheckboxRounded: [line(circle(12, 12, 9)), line('M7.8 12.3l3 3 5.4-6')],
  CheckboxRoundedBlank: [line(circle(12, 12, 9))],
  CheckboxRoundedFilled: tickedDisc,
  Clear: [
    solid(
      `${disc}M8.5 7.1L12 10.6l3.5-3.5 1.4 1.4-3.5 3.5 3.5 3.5-1.4 1.4-3.5-3.5-3.5 3.5-1.4-1.4 3.5-3.5-3.5-3.5z`,
    ),
  ],
  Clone: copy,
  Close: [line('M5.5 5.5l13 13M18.5 5.5l-13 13')],
  Copy: copy,
  Delete: bin,
  DotsMenu: dots,
  Download: download,
  DownloadIcon: download,
  DownloadOutlined: [line(circle(12, 12, 9)), line('M12 7v9.3M8.2 12.7l3.8 3.8 3.8-3.8')],
  Downloaded: downloaded,
  DownloadedIcon: downloaded,
  Edit: pencil,
  Error: [line('M12 4L2.8 20h18.4zM12 10v4.5'), solid(circle(12, 17.3, 1.1))],
  Eye: [
    line('M2 12c2.3-4.2 6-6.5 10-6.5s7.7 2.3 10 6.5c-2.3 4.2-6 6.5-10 6.5S4.3 16.2 2 12z'),
    line(circle(12, 12, 3)),
  ],
  Favourite: [line('M12 20.5S3 15.2 3 9a5 5 0 0 1 9-3 5 5 0 0 1 9 3c0 6.2-9 11.5-9 11.5z')],
  Filter: [
    line('M3 6h10M17 6h4M3 12h3M10 12h11M3 18h12M19 18h2'),
    line(circle(15, 6, 2) + circle(8, 12, 2) + circle(17, 18, 2)),
  ],
  Infinite: [line('M7.5 8a4 4 0 1 0 0 8c3.5 0 5.5-8 9-8a4 4 0 1 1 0 8c-3.5 0-5.5-8-9-8z')],
  Info: info,
  Location: [
    line('M12 21.5s7-6.3 7-11.5a7 7 0 0 0-14 0c0 5.2 7 11.5 7 11.5z'),
    line(circle(12, 10, 2.5)),
  ],
  Lock: [line(box(5, 10.5, 14, 10.5, 2)), line('M8 10.5V7.5a4 4 0 0 1 8 0v3M12 14.5v2.5')],
  Pencil: pencil,
  Plus: [line('M12 4.5v15M4.5 12h15')],
  PlusCircle: [line(circle(12, 12, 9)), line('M12 8v8M8 12h8')],
  Preferences: [line('M3 8h10M17 8h4M3 16h4M11 16h10'), line(circle(15, 8, 2) + circle(9, 16, 2))],
  Search: [line(circle(10.5, 10.5, 6.8)), line('M15.5 15.5L21 21')],
  Setting: gear,
  Settings: gear,
  Share: [
    line(
      'M12 15V3M7.5 7.3L12 2.8l4.5 4.5M7 11H5.5a1 1 0 0 0-1 1v8a1 1 0 0 0 1 1h13a1 1 0 0 0 1-1v-8a1 1 0 0 0-1-1H17',
    ),
  ],
  Social: [
    line(circle(6, 12, 2.6) + circle(17.5, 5.5, 2.6) + circle(17.5, 18.5, 2.6)),
    line('M8.3 10.7l6.9-3.9M8.3 13.3l6.9 3.9'),
  ],
  Sort: [line('M3.5 6h10M3.5 12h7M3.5 18h4M18 5v14M14.5 15.5L18 19l3.5-3.5')],
  Star: [solid(star)],
  StarLine: [line(star)],
  StarOutlined: [line(star)],
  Success: [line(circle(12, 12, 9), '#30B14B'), line('M7.8 12.3l3 3 5.4-6', '#30B14B')],
  ThumbDown: [
    line(
      'M7 13V4H3.5v9zM7 13l4 8c1.6 0 2.5-1 2.5-2.5V15h5.3a1.7 1.7 0 0 0 1.7-2l-1.2-7.5A1.8 1.8 0 0 0 17.5 4H7',
    ),
  ],
  ThumbUp: [
    line(
      'M7 11v9H3.5v-9zM7 11l4-8c1.6 0 2.5 1 2.5 2.5V9h5.3a1.7 1.7 0 0 1 1.7 2l-1.2 7.5a1.8 1.8 0 0 1-1.8 1.5H7',
    ),
  ],
  Tick: tick,
  Trash: bin,
  VerticalDots: dots,
} satisfies Record<string, Glyph>;
