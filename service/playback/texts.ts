import type { Language } from '../labels/languages';
import { PIECE_LENGTH } from './film';

const commentary: Record<string, string[]> = {
  en: [
    'Red takes the middle of the ring.',
    'Blue answers with the jab.',
    'They circle, looking for an opening.',
    'What a counter!\nThe hall is on its feet.',
    'Back to the ropes, and out again.',
  ],
  es: [
    'El rojo toma el centro del ring.',
    'El azul responde con el jab.',
    'Giran en busca de un hueco.',
    '¡Qué contragolpe!\nEl público, en pie.',
    'Contra las cuerdas, y sale de nuevo.',
  ],
};

const rounds: Record<Language, string> = {
  ar: 'الجولة',
  de: 'Runde',
  en: 'Round',
  es: 'Asalto',
  fr: 'Round',
  ja: 'ラウンド',
  pt: 'Round',
  ru: 'Раунд',
};

/** Seconds between two pictures of the seek bar; chapters begin at one of them. */
const STILL_STEP = 20;
const CHAPTERS = 5;
const STILLS = 15;

function writeTime(seconds: number): string {
  const parts = [seconds / 3600, (seconds / 60) % 60, seconds % 60];
  return `${parts.map(part => String(Math.floor(part)).padStart(2, '0')).join(':')}.000`;
}

const writeVtt = (cues: { start: number; end: number; text: string }[]): string =>
  [
    'WEBVTT',
    ...cues.map(({ start, end, text }) => `${writeTime(start)} --> ${writeTime(end)}\n${text}`),
  ].join('\n\n');

/** What is said in one piece of the film. */
export function writeSubtitles(language: string, piece: number): string {
  const lines = commentary[language] ?? [];
  const start = piece * PIECE_LENGTH;
  const text = lines[piece % lines.length] ?? '';
  return writeVtt([{ start, end: start + PIECE_LENGTH, text }]);
}

export function writeChapters(seconds: number, language?: string): string {
  const round = Object.entries(rounds).find(([code]) => code === language)?.[1] ?? rounds.en;
  const length = Math.max(STILL_STEP, Math.floor(seconds / CHAPTERS / STILL_STEP) * STILL_STEP);
  const count = Math.min(CHAPTERS, Math.ceil(seconds / length));
  return writeVtt(
    Array.from({ length: count }, (_, index) => ({
      start: index * length,
      end: (index + 1) * length,
      text: `${round} ${index + 1}`,
    })),
  );
}

/** The pictures are those of the film's own minute. */
export function writeStills(seconds: number, origin: string): string {
  return writeVtt(
    Array.from({ length: Math.ceil(seconds / STILL_STEP) }, (_, index) => {
      const start = index * STILL_STEP;
      const number = ((start / PIECE_LENGTH) % STILLS) + 1;
      return { start, end: start + STILL_STEP, text: `${origin}/stills/${number}.jpg` };
    }),
  );
}
