import { chooseTracks, rememberSubtitles } from './chooseTracks';
import { getSeekRange } from './getSeekRange';
import { getLiveStart } from './Playback';

const track = (language: string) => ({ id: language, name: language, language });
const tracks = { audio: [track('en'), track('es-MX')], subtitles: [track('en-GB'), track('es')] };
const smart = (code: string, ...languages: string[]) => ({
  audioLanguage: { code },
  preferredSubtitleLanguages: languages.map(language => ({ code: language, kind: 'CC' })),
});

test.each([
  ['nothing is preferred', {}, undefined, undefined],
  ['another region speaks the language', { preferredAudioTracks: ['es_ES'] }, 'es-MX', undefined],
  ['no track has the language', { preferredAudioTracks: ['fr'] }, undefined, undefined],
  ['one is wanted at all times', { preferredSubtitles: ['en'] }, undefined, 'en-GB'],
  ['they were switched off before', { preferredSubtitles: ['none'] }, undefined, undefined],
  [
    'they follow the audio, and the best is missing',
    { preferredAudioTracks: ['es'], preferredSmartSubtitles: [smart('es', 'de', 'en')] },
    'es-MX',
    'en-GB',
  ],
  [
    'they follow the audio that the stream begins with',
    { preferredSmartSubtitles: [smart('es', 'en'), smart('en', 'es')] },
    undefined,
    'es',
  ],
])('the tracks where %s', (_case, preferences, audioId, subtitlesId) => {
  expect(chooseTracks(tracks, preferences)).toEqual({ audioId, subtitlesId });
});

test('what was chosen for one region beats the habit for its language', () => {
  const preferredSmartSubtitles = rememberSubtitles([smart('es', 'en')], 'es-MX', 'es');
  const preferences = { preferredAudioTracks: ['es-MX'], preferredSmartSubtitles };
  expect(chooseTracks(tracks, preferences).subtitlesId).toBe('es');
});

const NOW = Date.UTC(2030, 4, 1);
const seconds = NOW / 1000;
test.each([
  ['the edge when nothing is said', undefined, undefined],
  ['a moment in seconds', seconds - 600, seconds - 600],
  ['a moment in milliseconds', NOW - 600_000, seconds - 600],
  ['the edge for a moment ago', NOW - 29_000, undefined],
  ['the edge for what is still to come', seconds + 60, undefined],
  ['the beginning for 0', 0, 0],
])('a live stream starts at %s', (_case, startAt, start) => {
  expect(getLiveStart(startAt, NOW)).toBe(start);
});

const time = { position: 500, start: 100, end: 600, date: 10_500 };
const whole = { start: 100, end: 600, from: 100, to: 600 };
test.each([
  ['everything without a programme', undefined, whole],
  [
    'the programme on air, as far as it has come',
    { start: 10_300, end: 12_100 },
    { start: 300, end: 2100, from: 300, to: 600 },
  ],
  ['everything once the programme is over', { start: 9000, end: 10_400 }, whole],
])('the seek bar spans %s', (_case, programme, range) => {
  expect(getSeekRange(time, programme)).toEqual(range);
});
