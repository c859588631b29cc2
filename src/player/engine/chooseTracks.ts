import type { Track, TrackChoice, Tracks } from '#/platform/player/view/types';
import type { SmartSubtitles, VideoResolvableSource } from '../config/types';

type Preferences = Pick<
  VideoResolvableSource,
  'preferredAudioTracks' | 'preferredSmartSubtitles' | 'preferredSubtitles'
>;

const normalise = (code = ''): string => code.toLowerCase().replaceAll('_', '-');
const getBase = (code?: string): string => normalise(code).split('-')[0] ?? '';

/** Falls back to the base language: "en" matches "en-US" if there is no exact match. */
function findClosest<Item>(
  items: Item[],
  getLanguage: (item: Item) => string | undefined,
  wanted?: string,
): Item | undefined {
  return (
    items.find(item => normalise(getLanguage(item)) === normalise(wanted)) ??
    items.find(item => getBase(getLanguage(item)) === getBase(wanted))
  );
}

function findByLanguage(tracks: Track[], languages: string[] = []): Track | undefined {
  for (const wanted of languages) {
    const track = findClosest(tracks, ({ language }) => language, wanted);
    if (track) return track;
  }
  return undefined;
}

/** Subtitle languages for an audio language, in order of preference. */
function getSubtitleLanguages(preferences: Preferences, audioLanguage?: string): string[] {
  const { preferredSmartSubtitles, preferredSubtitles = [] } = preferences;
  if (!preferredSmartSubtitles) return preferredSubtitles;
  const habit = findClosest(
    preferredSmartSubtitles,
    ({ audioLanguage: { code } }) => code,
    audioLanguage,
  );
  return habit?.preferredSubtitleLanguages.map(({ code }) => code) ?? [];
}

/** Without a track in a preferred language, the default audio plays and subtitles are off. */
export function chooseTracks(
  { audio, subtitles }: Pick<Tracks, 'audio' | 'subtitles'>,
  preferences: Preferences,
): TrackChoice {
  const chosen = findByLanguage(audio, preferences.preferredAudioTracks);
  const languages = getSubtitleLanguages(preferences, (chosen ?? audio[0])?.language);
  return { audioId: chosen?.id, subtitlesId: findByLanguage(subtitles, languages)?.id };
}

const KIND = 'SUBTITLES';

/** Adds a choice to the user's preferences: the latest one for an audio language comes first. */
export function rememberSubtitles(
  habits: SmartSubtitles[],
  audioLanguage: string,
  subtitleLanguage?: string,
): SmartSubtitles[] {
  const isAudio = ({ audioLanguage: { code } }: SmartSubtitles) => code === audioLanguage;
  const earlier = habits.find(isAudio)?.preferredSubtitleLanguages ?? [];
  const known = earlier.find(({ code }) => code === subtitleLanguage);
  const preferredSubtitleLanguages = subtitleLanguage
    ? [
        known ?? { code: subtitleLanguage, kind: KIND },
        ...earlier.filter(({ code }) => code !== subtitleLanguage),
      ]
    : [];
  const others = habits.filter(habit => !isAudio(habit));
  return [...others, { audioLanguage: { code: audioLanguage }, preferredSubtitleLanguages }];
}
