import { getSegment, getTrack } from '../../../mock-server/playback/film';
import { TransientError, UnsupportedStreamError } from './errors';
import { joinSubtitles } from './joinSubtitles';
import { assertSegment, mergeInitSegments, toFragments } from './mp4';
import { parseMediaPlaylist } from './playlists';

/** The 32-bit field at `offset` in the payload of each box of a type. */
function readFields(bytes: Uint8Array, type: string, offset: number): number[] {
  const buffer = Buffer.from(bytes);
  const matches = buffer.toString('latin1').matchAll(new RegExp(type, 'g'));
  return [...matches].map(({ index }) => buffer.readUInt32BE(index + 4 + offset));
}

test('merges two tracks that are both number 1 into one movie with a duration', () => {
  const inits = ['video-240', 'audio-en'].map(name => new Uint8Array(getTrack(name).start));
  const header = mergeInitSegments(inits, 60);
  const [timescale = 0] = readFields(header, 'mvhd', 12);
  expect(readFields(header, 'tkhd', 12)).toEqual([1, 2]);
  expect(readFields(header, 'trex', 4)).toEqual([1, 2]);
  expect(readFields(header, 'mehd', 8)).toEqual([60 * timescale]);

  const audio = new Uint8Array(getSegment(getTrack('audio-en'), 0));
  const { bytes, sequence } = toFragments(audio, 6, 2);
  expect([sequence, ...readFields(bytes, 'mfhd', 4), ...readFields(bytes, 'tfhd', 4)]).toEqual([
    7, 7, 2,
  ]);
});

test.each([
  ['a truncated segment', getSegment(getTrack('audio-en'), 0).subarray(0, -1)],
  ["a captive portal's page", Buffer.from('<html>Sign in to the Wi-Fi</html>')],
  ['an empty response', Buffer.alloc(0)],
])('%s is worth a retry', (_name, body) => {
  expect(() => assertSegment(new Uint8Array(body), 'media')).toThrow(TransientError);
});

test.each([
  ['live', '#EXTINF:4,\n0.m4s', UnsupportedStreamError],
  ['encrypted', '#EXT-X-KEY:METHOD=AES-128,URI="k"\n#EXT-X-ENDLIST', UnsupportedStreamError],
  ['local-file', '#EXTINF:4,\nfile:///etc/hosts\n#EXT-X-ENDLIST', UnsupportedStreamError],
  ['truncated', '#EXT-X-PLAYLIST-TYPE:VOD\n#EXTINF:4,\n0.m', TransientError],
])('rejects a %s playlist', (_name, lines, error) => {
  expect(() => parseMediaPlaylist(`#EXTM3U\n${lines}`, 'https://cdn.test/a.m3u8')).toThrow(error);
});

test('joins subtitle segments on one timeline, with each cue once', () => {
  const segment = (ticks: number, ...cues: string[]) =>
    [`WEBVTT\r\nX-TIMESTAMP-MAP=MPEGTS:${ticks},LOCAL:00:00:00.000`, ...cues].join('\r\n\r\n');
  const spanning = '00:03.000 --> 00:05.000 line:90%\nHook';
  expect(
    joinSubtitles([
      segment(900_000, 'NOTE a comment', `1\n${spanning}`),
      segment(900_000, spanning),
      segment(1_620_000, '00:00.500 --> 00:01.000\nJab'),
    ]),
  ).toBe(
    'WEBVTT\n\n00:00:03.000 --> 00:00:05.000 line:90%\nHook\n\n00:00:08.500 --> 00:00:09.000\nJab\n',
  );
});
