import { type FilmName, getTrack, SEGMENT_DURATION } from './film';

const SEGMENT_MS = SEGMENT_DURATION * 1000;

export const languages = [
  { code: 'en', name: 'English' },
  { code: 'es', name: 'Español' },
] as const;

/** Bandwidths are realistic for each resolution, because players select renditions by them. */
const qualities = [
  { height: 480, width: 854, bandwidth: 1_400_000 },
  { height: 240, width: 426, bandwidth: 500_000 },
  { height: 720, width: 1280, bandwidth: 3_000_000 },
];

/** A stream's segment range; it can start anywhere in the looping film. */
export interface Extent {
  first: number;
  count: number;
  /** More segments will be appended. */
  isLive: boolean;
  /** Segments are numbered by wall-clock time. */
  isDated: boolean;
}

export const getVideoExtent = (seconds: number): Extent => ({
  first: 0,
  count: Math.max(1, Math.floor(seconds / SEGMENT_DURATION)),
  isLive: false,
  isDated: false,
});

/** The DVR window of a live stream, in segments. */
const WINDOW = (15 * 60) / SEGMENT_DURATION;
/**
 * Players start slightly behind the live edge, so a stream needs segments before its start time.
 */
const LEAD = 4;

export function getLiveExtent(startsAt: number, endsAt: number, now: number): Extent {
  const end = Math.floor(Math.min(now, endsAt) / SEGMENT_MS);
  const start = Math.min(Math.floor(startsAt / SEGMENT_MS), end - LEAD);
  const first = Math.max(start, end - WINDOW);
  return { first, count: end - first, isLive: now < endsAt, isDated: true };
}

const writeList = (lines: string[]): string => `${['#EXTM3U', ...lines].join('\n')}\n`;

/** Writes the master playlist with every rendition and language. */
export function writeMasterPlaylist(film: FilmName, hasSubtitles = true): string {
  const audioCodec = getTrack('audio-en', film).codec;
  return writeList([
    '#EXT-X-VERSION:7',
    '#EXT-X-INDEPENDENT-SEGMENTS',
    ...languages.flatMap(({ code, name }, index) => {
      const choice = `NAME="${name}",LANGUAGE="${code}",AUTOSELECT=YES`;
      const isDefault = index === 0 ? 'YES' : 'NO';
      return [
        `#EXT-X-MEDIA:TYPE=AUDIO,GROUP-ID="audio",${choice},DEFAULT=${isDefault},URI="audio-${code}/index.m3u8"`,
        ...(hasSubtitles
          ? [
              `#EXT-X-MEDIA:TYPE=SUBTITLES,GROUP-ID="subtitles",${choice},DEFAULT=NO,URI="subtitles-${code}/index.m3u8"`,
            ]
          : []),
      ];
    }),
    ...qualities.flatMap(({ bandwidth, height, width }) => [
      `#EXT-X-STREAM-INF:BANDWIDTH=${bandwidth},RESOLUTION=${width}x${height},FRAME-RATE=25,` +
        `CODECS="${getTrack(`video-${height}`, film).codec},${audioCodec}",AUDIO="audio"` +
        (hasSubtitles ? ',SUBTITLES="subtitles"' : ''),
      `video-${height}/index.m3u8`,
    ]),
  ]);
}

/** Writes the media playlist of one track. */
export function writeTrackPlaylist(track: string, extent: Extent): string {
  const { first, count, isDated, isLive } = extent;
  const isText = track.startsWith('subtitles');
  return writeList([
    '#EXT-X-VERSION:7',
    `#EXT-X-TARGETDURATION:${SEGMENT_DURATION}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    ...(isLive ? [] : ['#EXT-X-PLAYLIST-TYPE:VOD']),
    ...(isText ? [] : ['#EXT-X-MAP:URI="start.mp4"']),
    ...(isDated ? [`#EXT-X-PROGRAM-DATE-TIME:${new Date(first * SEGMENT_MS).toISOString()}`] : []),
    ...Array.from({ length: count }, (_, index) => [
      `#EXTINF:${SEGMENT_DURATION},`,
      `${first + index}.${isText ? 'vtt' : 'm4s'}`,
    ]).flat(),
    ...(isLive ? [] : ['#EXT-X-ENDLIST']),
  ]);
}
