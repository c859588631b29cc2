import { type Moment, msBetween } from './scheduleTimes';

/** Template for the placeholders that fill a gap in a channel's programmes. */
export const PLACEHOLDER_EPG_PROGRAMME = {
  description: '',
  duration: 0,
  episode: '',
  genre: '',
  placeholder: true,
  programme: '',
  thumbnailUrl: '',
} as const;

const PLACEHOLDER_DURATION_MS = 90 * 60_000;

/** A placeholder for the guide to render before a channel's first programme. */
export function generatePlaceholderProgramme(firstProgramme: { startDate: number }) {
  const { startDate } = firstProgramme;
  return {
    ...PLACEHOLDER_EPG_PROGRAMME,
    duration: PLACEHOLDER_DURATION_MS,
    endDate: startDate,
    id: Math.round(Math.random() * 10_000) + startDate,
    startDate: startDate - PLACEHOLDER_DURATION_MS,
  };
}

/** Translations of a string, keyed by locale codes such as en_US. */
export interface LocalisedText {
  localisedValues?: Record<string, string>;
}

/** A programme as sent in a live message. */
export interface MessageProgramme {
  id?: number | string;
  startDate: Moment;
  endDate: Moment;
  live?: string;
  description?: LocalisedText;
  episode?: LocalisedText;
  genre?: LocalisedText;
  programme?: LocalisedText;
}

export type LocalisedProgramme = Omit<MessageProgramme, keyof ProgrammeTexts> &
  ProgrammeTexts & { duration: number };

interface ProgrammeTexts {
  description?: string;
  episode?: string;
  genre?: string;
  programme?: string;
}

/** The translation for the locale, falling back to its language, then to the first available. */
function localise(text: LocalisedText | undefined, locale: string): string | undefined {
  const values = text?.localisedValues ?? {};
  const keys = Object.keys(values);
  const key =
    keys.find(candidate => candidate === locale) ??
    keys.find(candidate => candidate.startsWith(locale.slice(0, 2))) ??
    keys[0];
  return key === undefined ? undefined : values[key];
}

export function getProgrammeFromMessage(
  programme: MessageProgramme,
  locale: string,
): LocalisedProgramme {
  return {
    ...programme,
    description: localise(programme.description, locale),
    duration: Math.floor(msBetween(programme.startDate, programme.endDate)),
    episode: localise(programme.episode, locale),
    genre: localise(programme.genre, locale),
    programme: localise(programme.programme, locale),
  };
}
