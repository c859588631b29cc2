import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Duration of every video and audio segment, in seconds. */
export const SEGMENT_DURATION = 4;

interface Track {
  /** Codec string for the HLS playlist. */
  codec: string;
  /** The initialization segment. */
  start: Buffer;
  pieces: Buffer[];
  /** Timescale, in ticks per second. */
  clock: number;
}

const media = join(__dirname, 'media');

/** The sample film for each image subject or channel; anything else plays the bout. */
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

/** Offset of a nested MP4 box's payload. */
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
    // The audio may overrun by a frame, which the next loop doesn't need.
    pieces: name.startsWith('audio') ? pieces.slice(0, countSegments(film)) : pieces,
    clock: start.readUInt32BE(find(start, 'mdhd') + 12),
  };
}

const tracks = new Map<string, Track>();

/**
 * Returns a film's video track at one resolution ("video-480") or its audio track in one language
 * ("audio-es").
 */
export function getTrack(name: string, film: FilmName = 'bout'): Track {
  const key = `${film}/${name}`;
  const track = tracks.get(key) ?? readTrack(name, film);
  tracks.set(key, track);
  return track;
}

export const countSegments = (film: FilmName): number => getTrack('video-240', film).pieces.length;

/**
 * Returns a segment of the endlessly looping film. Its timestamp is rewritten so that playback is
 * seamless.
 */
export function getSegment({ clock, pieces }: Track, index: number): Buffer {
  const piece = Buffer.from(pieces[index % pieces.length] ?? []);
  piece.writeBigUInt64BE(BigInt(index * SEGMENT_DURATION) * BigInt(clock), find(piece, 'tfdt') + 4);
  return piece;
}

/** The thumbnail from the middle of a segment, numbered from 1. */
export const getStill = (film: FilmName, number: number): Buffer =>
  readFileSync(join(media, film, `still-${String(number).padStart(2, '0')}.jpg`));
