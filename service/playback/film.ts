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

function readTrack(name: string): Track {
  const boxes = [...readBoxes(readFileSync(join(media, `${name}.mp4`)))];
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
    // The sound runs on for one frame that the next round of the film doesn't need.
    pieces: pieces.slice(0, 60 / PIECE_LENGTH),
    clock: start.readUInt32BE(find(start, 'mdhd') + 12),
  };
}

const tracks = new Map<string, Track>();

/** Of the film in one size ("picture-480") or of its sound in one language ("sound-es"). */
export function getTrack(name: string): Track {
  const track = tracks.get(name) ?? readTrack(name);
  tracks.set(name, track);
  return track;
}

/**
 * One piece of an endless film: its minute begins again and again, and each piece is stamped with its
 * own place in time, so that a player sees no seam.
 */
export function getPiece({ clock, pieces }: Track, index: number): Buffer {
  const piece = Buffer.from(pieces[index % pieces.length] ?? []);
  piece.writeBigUInt64BE(BigInt(index * PIECE_LENGTH) * BigInt(clock), find(piece, 'tfdt') + 4);
  return piece;
}

export const getStill = (number: number): Buffer =>
  readFileSync(join(media, `still-${String(number).padStart(2, '0')}.jpg`));
