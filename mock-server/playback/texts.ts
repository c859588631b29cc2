import type { Language } from '../labels/languages';
import { type FilmName, SEGMENT_DURATION } from './film';

/** One subtitle per segment. */
const commentary: Record<FilmName, Record<string, string[]>> = {
  bout: {
    en: [
      'Face to face, and nobody blinks.',
      'Red takes the middle of the ring.',
      'A jab, a cross, and under the hook!',
      'Those hands stay high.',
      'Blue answers with the jab.',
      'Look at the feet:\nalways one step ahead.',
      'Not a free seat in the hall tonight.',
      'Breathe. Stay behind the jab.',
      'One minute, and back to work.',
      'Blue comes out fast.',
      'What a counter!\nThe hall is on its feet.',
      'Red waits for the opening.',
      'Listen to this crowd.',
      'And there it is!',
      'It is over.\nWhat a night.',
    ],
    es: [
      'Cara a cara, y nadie parpadea.',
      'El rojo toma el centro del ring.',
      '¡Jab, directo y por debajo del gancho!',
      'Esas manos siguen arriba.',
      'El azul responde con el jab.',
      'Miren los pies:\nsiempre un paso por delante.',
      'No queda un asiento libre esta noche.',
      'Respira. Quédate detrás del jab.',
      'Un minuto, y a trabajar.',
      'El azul sale rápido.',
      '¡Qué contragolpe!\nEl público, en pie.',
      'El rojo espera el hueco.',
      'Escuchen a este público.',
      '¡Y ahí está!',
      'Se acabó.\nQué noche.',
    ],
  },
  training: {
    en: [
      'Twice with the left, then the right.',
      'Again. The bag never gets tired.',
      'Elbows in, chin down.',
      'Ten minutes of rope,\nevery morning.',
      'Tomorrow at six, then.',
    ],
    es: [
      'Dos veces la izquierda, luego la derecha.',
      'Otra vez. El saco nunca se cansa.',
      'Codos adentro, mentón abajo.',
      'Diez minutos de comba,\ncada mañana.',
      'Mañana a las seis, entonces.',
    ],
  },
  talk: {
    en: [
      'We trained for every one\nof those rounds.',
      'I saw the opening, and I took it.',
      'People said a lot of things.\nLet them.',
      'My corner knew before I did.',
      'Same place, same belt.\nI will be there.',
    ],
    es: [
      'Entrenamos para cada uno\nde esos asaltos.',
      'Vi el hueco, y lo aproveché.',
      'Se dijeron muchas cosas.\nQue hablen.',
      'Mi esquina lo supo antes que yo.',
      'El mismo lugar, el mismo cinturón.\nAllí estaré.',
    ],
  },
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

/** Seconds between seek bar thumbnails; chapters start on a multiple of it. */
const STILL_STEP = 8;
const CHAPTERS = 5;

function writeTime(seconds: number): string {
  const parts = [seconds / 3600, (seconds / 60) % 60, seconds % 60];
  return `${parts.map(part => String(Math.floor(part)).padStart(2, '0')).join(':')}.000`;
}

const writeVtt = (cues: { start: number; end: number; text: string }[]): string =>
  [
    'WEBVTT',
    ...cues.map(({ start, end, text }) => `${writeTime(start)} --> ${writeTime(end)}\n${text}`),
  ].join('\n\n');

/** Writes the subtitles of `count` segments. */
export function writeSubtitles(film: FilmName, language: string, first: number, count = 1): string {
  const lines = commentary[film][language] ?? [];
  return writeVtt(
    Array.from({ length: count }, (_, index) => {
      const start = (first + index) * SEGMENT_DURATION;
      const text = lines[(first + index) % lines.length] ?? '';
      return { start, end: start + SEGMENT_DURATION, text };
    }),
  );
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

/** Writes the thumbnail track, cycling through the `count` images in `folder`. */
export function writeStills(seconds: number, folder: string, count: number): string {
  return writeVtt(
    Array.from({ length: Math.ceil(seconds / STILL_STEP) }, (_, index) => {
      const start = index * STILL_STEP;
      const number = ((start / SEGMENT_DURATION) % count) + 1;
      return { start, end: start + STILL_STEP, text: `${folder}/${number}.jpg` };
    }),
  );
}
