import { chooseTracks, rememberSubtitles } from './chooseTracks';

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
])('chooses tracks when %s', (_case, preferences, audioId, subtitlesId) => {
  expect(chooseTracks(tracks, preferences)).toEqual({ audioId, subtitlesId });
});

test('prefers a regional choice over the preference for the base language', () => {
  const preferredSmartSubtitles = rememberSubtitles([smart('es', 'en')], 'es-MX', 'es');
  const preferences = { preferredAudioTracks: ['es-MX'], preferredSmartSubtitles };
  expect(chooseTracks(tracks, preferences).subtitlesId).toBe('es');
});
