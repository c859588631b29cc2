import { circle, type Glyph, line, slash, solid } from './shapes';

const left = [line('M15 4.5L7.5 12l7.5 7.5')];
const right = [line('M9 4.5l7.5 7.5L9 19.5')];
const up = [line('M4.5 15L12 7.5l7.5 7.5')];
const down = [line('M4.5 9l7.5 7.5L19.5 9')];
const forwards = [
  solid(
    'M3 5.8v12.4a.6.6 0 0 0 1 .5l7.2-6.2a.7.7 0 0 0 0-1L4 5.3a.6.6 0 0 0-1 .5zM12.5 5.8v12.4a.6.6 0 0 0 1 .5l7.2-6.2a.7.7 0 0 0 0-1l-7.2-6.2a.6.6 0 0 0-1 .5z',
  ),
];
const backwards = [
  solid(
    'M21 5.8v12.4a.6.6 0 0 1-1 .5l-7.2-6.2a.7.7 0 0 1 0-1L20 5.3a.6.6 0 0 1 1 .5zM11.5 5.8v12.4a.6.6 0 0 1-1 .5l-7.2-6.2a.7.7 0 0 1 0-1l7.2-6.2a.6.6 0 0 1 1 .5z',
  ),
];

/** Navigation, seek and ordering icons. */
export const arrowGlyphs = {
  Arrow: left,
  ArrowDown: down,
  ArrowLeft: left,
  ArrowRight: right,
  ArrowUp: up,
  Backspace: [line('M8.5 5H20a1 1 0 0 1 1 1v12a1 1 0 0 1-1 1H8.5L3 12zM12 9.5l5 5M17 9.5l-5 5')],
  CapsLock: [line('M12 3.5l7.5 7.5H16v4.5H8V11H4.5zM8 20h8')],
  ChevronDown: down,
  Drag: [line('M4 9h16M4 15h16')],
  ExternalLink: [
    line('M14 4h6v6M20 4l-9 9M18 14v5a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1V7a1 1 0 0 1 1-1h5'),
  ],
  FastForward: forwards,
  FastRewind: backwards,
  FullScreenOff: [line('M9 4v5H4M15 4v5h5M9 20v-5H4M15 20v-5h5')],
  FullScreenOn: [line('M4 9V4h5M20 9V4h-5M4 15v5h5M20 15v5h-5')],
  Fullscreen: [line('M4 9V4h5M20 9V4h-5M4 15v5h5M20 15v5h-5')],
  Logout: [line('M14 4H6a1 1 0 0 0-1 1v14a1 1 0 0 0 1 1h8M10 12h11M17 8l4 4-4 4')],
  LoopBack: [
    line(
      'M17 3l3.5 3.5L17 10M3.5 11.5V10A3.5 3.5 0 0 1 7 6.5h13.5M7 21l-3.5-3.5L7 14M20.5 12.5V14a3.5 3.5 0 0 1-3.5 3.5H3.5',
    ),
  ],
  MoveDown: [line('M12 8.5V20M6 14l6 6 6-6'), solid(circle(12, 4.2, 1.6))],
  MoveUp: [line('M12 15.5V4M6 10l6-6 6 6'), solid(circle(12, 19.8, 1.6))],
  Return: [line('M9 5.5l-5 5 5 5M4 10.5h10.5a5 5 0 0 1 0 10H12')],
  Rewind: backwards,
  Shift: [line('M12 4l7.5 8H16v8H8v-8H4.5z')],
  Spacebar: [line('M4 10v4.5h16V10')],
  Switch: [line('M4 8h14M14.5 4.5L18 8l-3.5 3.5M20 16H6M9.5 12.5L6 16l3.5 3.5')],
  TriangleDown: [
    solid('M5.2 8h13.6a.8.8 0 0 1 .6 1.3l-6.8 7.9a.8.8 0 0 1-1.2 0L4.6 9.3A.8.8 0 0 1 5.2 8z'),
  ],
  TriangleUp: [
    solid('M5.2 16h13.6a.8.8 0 0 0 .6-1.3l-6.8-7.9a.8.8 0 0 0-1.2 0l-6.8 7.9a.8.8 0 0 0 .6 1.3z'),
  ],
  Disconnected: [
    line('M3 9.3a13 13 0 0 1 18 0M6.2 12.9a8.4 8.4 0 0 1 11.6 0M9.4 16.4a3.8 3.8 0 0 1 5.2 0'),
    solid(circle(12, 19.6, 1.3)),
    slash,
  ],
} satisfies Record<string, Glyph>;
