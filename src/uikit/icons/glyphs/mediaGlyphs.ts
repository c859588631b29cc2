import { box, circle, fineLine, type Glyph, line, solid } from './shapes';

const LIVE = '#FF0D0E';

const triangle = 'M7 5v14a.9.9 0 0 0 1.4.8l10.8-7a.9.9 0 0 0 0-1.6L8.4 4.2A.9.9 0 0 0 7 5z';
const anticlockwise = 'M4 4.5v5h5M4.6 9.5A8 8 0 1 1 4 12.8';
const clockwise = 'M20 4.5v5h-5M19.4 9.5A8 8 0 1 0 20 12.8';
const ten = fineLine(`M9.4 10.2v5.4${box(12, 10.2, 3, 5.4, 1.5)}`);
const speaker = line('M4 9.5v5h3.5L12 18.5v-13L7.5 9.5z');
const speaks = line('M15.3 9a4.2 4.2 0 0 1 0 6');
const shouts = line('M18 6.3a8 8 0 0 1 0 11.4');
const captions = [
  line(box(2.5, 5, 19, 14, 2.5)),
  fineLine('M10.6 10.4a2.2 2.2 0 1 0 0 3.2M17.4 10.4a2.2 2.2 0 1 0 0 3.2'),
];
const castFrame = line('M3 8.5V6a1 1 0 0 1 1-1h16a1 1 0 0 1 1 1v12a1 1 0 0 1-1 1h-5');
const castWaves = line('M3 12a7 7 0 0 1 7 7M3 15.5A3.5 3.5 0 0 1 6.5 19');
const castable = [castFrame, castWaves, solid(circle(3.3, 18.7, 1))];
const casting = [...castable, solid('M6 8h12v8h-4.2A11 11 0 0 0 6 9.2z')];
const smallPlay = solid(
  'M9.8 8.6v6.8a.5.5 0 0 0 .8.4l5-3.4a.5.5 0 0 0 0-.8l-5-3.4a.5.5 0 0 0-.8.4z',
);
const broadcast = line(
  'M8.2 8.2a5.4 5.4 0 0 0 0 7.6M15.8 8.2a5.4 5.4 0 0 1 0 7.6M5 5a9.9 9.9 0 0 0 0 14M19 5a9.9 9.9 0 0 1 0 14',
);

/** One frame of the animated live indicator bars. */
const dancing = (...heights: number[]) => [
  solid(heights.map((height, index) => box(3 + index * 5, 20 - height, 3, height, 1)).join('')),
];

/** Playback, audio and video icons. */
export const mediaGlyphs = {
  Audio: [speaker, speaks, shouts],
  AudioOnly: [
    line('M4.5 15v-3a7.5 7.5 0 0 1 15 0v3'),
    line(box(3, 14, 4, 6.5, 1.5) + box(17, 14, 4, 6.5, 1.5)),
  ],
  Backward: [line(anticlockwise)],
  CC: captions,
  CastOff: castable,
  CastOn: casting,
  ChromeCast: castable,
  ChromeCastConnected: casting,
  ClosedCaptions: captions,
  DescriptiveAudio: [
    fineLine(
      'M2 16.5L5.2 7.5l3.2 9M3.1 13.8h4.2M11 7.5v9h1.2a4.5 4.5 0 0 0 0-9zM18.8 9.4a4 4 0 0 1 0 5.2M21 7.5a7 7 0 0 1 0 9',
    ),
  ],
  Event: [broadcast, solid(circle(12, 12, 2))],
  Forward: [line(clockwise)],
  ForwardTen: [line(clockwise), ten],
  FourK: [
    line(box(2.5, 5, 19, 14, 2.5)),
    fineLine('M9 15.2V8.8l-3.3 4.4h4.6M13.3 8.8v6.4M17.6 8.8L13.6 12l4 3.2'),
  ],
  LiveArrow: [solid(triangle, LIVE)],
  LiveDot: [solid(circle(12, 12, 5), LIVE)],
  LiveNow: [broadcast, solid(circle(12, 12, 2.2), LIVE)],
  LiveStatAnimation1: dancing(7, 14, 10, 16),
  LiveStatAnimation2: dancing(14, 8, 16, 9),
  LiveStatAnimation3: dancing(10, 16, 7, 13),
  Microphone: [line(box(9, 3, 6, 11, 3)), line('M5.5 11.5a6.5 6.5 0 0 0 13 0M12 18v3M8.5 21h7')],
  MultiView: [line(box(2.5, 4.5, 19, 15, 2)), line('M12 4.5v15M2.5 12h19')],
  Pause: [solid(box(5.5, 4.5, 4.5, 15, 1) + box(14, 4.5, 4.5, 15, 1))],
  PauseFilledCircle: [
    solid(circle(12, 12, 10) + box(8, 7.5, 2.8, 9, 0.6) + box(13.2, 7.5, 2.8, 9, 0.6)),
  ],
  PictureInPicture: [line(box(2.5, 4.5, 19, 15, 2)), solid(box(11.5, 11.5, 7.5, 5.5, 1))],
  Play: [solid(triangle)],
  PlayCircle: [line(circle(12, 12, 9)), smallPlay],
  PlayLine: [line(triangle)],
  Replay: [line(anticlockwise), smallPlay],
  ReplayTen: [line(anticlockwise), ten],
  Restart: [line(anticlockwise), smallPlay],
  Retry: [line(clockwise)],
  Stop: [solid(box(5, 5, 14, 14, 2))],
  Subtitle: [
    line('M4 4h16a1 1 0 0 1 1 1v11a1 1 0 0 1-1 1h-9l-4.5 4v-4H4a1 1 0 0 1-1-1V5a1 1 0 0 1 1-1z'),
    fineLine('M7 8.7h3M13 8.7h4M7 12.5h5M15 12.5h2'),
  ],
  Trailer: [
    line(box(3, 4, 18, 16, 2)),
    line('M7.5 4v16M16.5 4v16M3 9.3h4.5M3 14.7h4.5M16.5 9.3H21M16.5 14.7H21'),
  ],
  VolumeFull: [speaker, speaks, shouts],
  VolumeMuted: [speaker, line('M16 9.5l5 5M21 9.5l-5 5')],
  VolumeOn: [speaker, speaks],
  WatchFromBeginning: [
    line('M5 5v14'),
    solid('M19.5 5.4v13.2a.8.8 0 0 1-1.3.6L9.7 12.6a.8.8 0 0 1 0-1.2l8.5-6.6a.8.8 0 0 1 1.3.6z'),
  ],
} satisfies Record<string, Glyph>;
