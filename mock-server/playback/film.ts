import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Seconds; every piece of the film and of its sounds has this length. */
export const PIECE_LENGTH = 4;

interface Track {
  /** As a playlist names it. */
  codec: string;
  /** What a player needs before the first piece. */
  start: Buffer;
  pieces: Buffer[];
  /** Ticks in a second. */
  clock: number;
}

const media = join(__dirname, 'media');

/** What is shown of a subject, as a picture's address names it, or on a channel; a bout of all others. */
const films = {
  camp: 'training',
  gym: 'training',
  lesson: 'training',
  school: 'training',
  stories: 'training',
  corner: 'talk',
  faceoff: 'talk',
  press: 'talk',
  talk: 'talk',
} as const;
export type FilmName = 'bout' | (typeof films)[keyof typeof films];

export function chooseFilm(subject = ''): FilmName {
  const [kind = ''] = subject.split('_');
  return Object.hasOwn(films, kind) ? films[kind as keyof typeof films] : 'bout';
}

function* readBoxes(file: Buffer) {
  for (let at = 0; at < file.length; at += file.readUInt32BE(at)) {
    const end = at + file.readUInt32BE(at);
    yield { type: file.toString('latin1', at + 4, at + 8), box: file.subarray(at, end) };
  }
}

/** Where the content of a box begins that lies inside others. */
const find = (box: Buffer, type: string): number => box.indexOf(type, 0, 'latin1') + 4;

function getCodec(start: Buffer): string {
  if (!start.includes('avcC')) return 'mp4a.40.2';
  const at = find(start, 'avcC') + 1;
  return `avc1.${start.toString('hex', at, at + 3)}`;
}

function readTrack(name: string, film: FilmName): Track {
  const boxes = [...readBoxes(readFileSync(join(media, film, `${name}.mp4`)))];
  const having = (...types: string[]) =>
    Buffer.concat(boxes.filter(({ type }) => types.includes(type)).map(({ box }) => box));
  const start = having('ftyp', 'moov');
  const heads = boxes.flatMap(({ type }, index) => (type === 'moof' ? [index] : []));
  const pieces = heads.map(index =>
    Buffer.concat(boxes.slice(index, index + 2).map(({ box }) => box)),
  );
  return {
    codec: getCodec(start),
    start,
    // The sound may run on for a frame that the next round of the film doesn't need.
    pieces: name.startsWith('sound') ? pieces.slice(0, countPieces(film)) : pieces,
    clock: start.readUInt32BE(find(start, 'mdhd') + 12),
  };
}

const tracks = new Map<string, Track>();

/** Of a film in one size ("picture-480") or of its sound in one language ("sound-es"). */
export function getTrack(name: string, film: FilmName = 'bout'): Track {
  const key = `${film}/${name}`;
  const track = tracks.get(key) ?? readTrack(name, film);
  tracks.set(key, track);
  return track;
}

export const countPieces = (film: FilmName): number => getTrack('picture-240', film).pieces.length;

/**
 * One piece of an endless film, which begins again and again: each piece is stamped with its
 * own place in time, so that a player sees no seam.
 */
export function getPiece({ clock, pieces }: Track, index: number): Buffer {
  const piece = Buffer.from(pieces[index % pieces.length] ?? []);
  piece.writeBigUInt64BE(BigInt(index * PIECE_LENGTH) * BigInt(clock), find(piece, 'tfdt') + 4);
  return piece;
}

/** The picture in the middle of a piece; the first has the number 1. */
export const getStill = (film: FilmName, number: number): Buffer =>
  readFileSync(join(media, film, `still-${String(number).padStart(2, '0')}.jpg`));
