import { concatBytes } from './concatBytes';
import { TransientError, UnsupportedStreamError } from './errors';
import type { Bytes } from './types';

/** An ISO base media box. Both arrays are views, so changing them changes the file. */
interface Box {
  type: string;
  bytes: Bytes;
  payload: Bytes;
}

const HEADER_SIZE = 8;
const BASE_DATA_OFFSET_PRESENT = 0x1;

const viewOf = (bytes: Bytes) => new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);

function readBoxes(bytes: Bytes): Box[] {
  const view = viewOf(bytes);
  const boxes: Box[] = [];
  for (let at = 0; at < bytes.length; ) {
    const remaining = bytes.length - at;
    const declared = remaining < HEADER_SIZE ? 0 : view.getUint32(at);
    // A size of 1 means that a 64-bit size follows the type.
    const isLarge = declared === 1 && remaining >= 2 * HEADER_SIZE;
    const header = isLarge ? 2 * HEADER_SIZE : HEADER_SIZE;
    const size = isLarge ? view.getUint32(at + 8) * 2 ** 32 + view.getUint32(at + 12) : declared;
    if (size < header || size > remaining) throw new TransientError('The segment is truncated');
    boxes.push({
      type: String.fromCharCode(...bytes.subarray(at + 4, at + HEADER_SIZE)),
      bytes: bytes.subarray(at, at + size),
      payload: bytes.subarray(at + header, at + size),
    });
    at += size;
  }
  return boxes;
}

function findAll(bytes: Bytes, type: string, ...path: string[]): Box[] {
  const found = readBoxes(bytes).filter(box => box.type === type);
  const [next, ...rest] = path;
  return next ? found.flatMap(box => findAll(box.payload, next, ...rest)) : found;
}

function findOne(bytes: Bytes, type: string, ...path: string[]): Box {
  const [box, other] = findAll(bytes, type, ...path);
  if (!box || other) throw new UnsupportedStreamError(`expected one ${[type, ...path].join('/')}`);
  return box;
}

function createBox(type: string, parts: Bytes[]): Bytes {
  const box = concatBytes([new Uint8Array(HEADER_SIZE), ...parts]);
  viewOf(box).setUint32(0, box.length);
  box.set(
    [...type].map(character => character.charCodeAt(0)),
    4,
  );
  return box;
}

/** `mvhd` and `tkhd` begin with two timestamps, which are 64 bits wide in version 1. */
const skipTimestamps = ({ payload }: Box): number => (payload[0] === 1 ? 20 : 12);

/** Throws unless the bytes are a complete segment: a 200 may be cut off, or a portal's page. */
export function assertSegment(bytes: Bytes, kind: 'init' | 'media'): void {
  const types = readBoxes(bytes).map(({ type }) => type);
  const isComplete =
    kind === 'init'
      ? types.includes('moov')
      : types.includes('moof') && types.lastIndexOf('mdat') > types.lastIndexOf('moof');
  if (!isComplete) throw new TransientError('The response is not an MP4 segment');
}

/**
 * Builds the header of one fragmented MP4 from the tracks' initialization segments. Each of them
 * calls its track 1, so with several they are renumbered in order. `duration` is in seconds.
 */
export function mergeInitSegments(inits: Bytes[], duration: number): Bytes {
  const [first = new Uint8Array()] = inits;
  if (inits.length > 1) {
    inits.forEach((init, index) => {
      const tkhd = findOne(init, 'moov', 'trak', 'tkhd');
      viewOf(tkhd.payload).setUint32(skipTimestamps(tkhd), index + 1);
      viewOf(findOne(init, 'moov', 'mvex', 'trex').payload).setUint32(4, index + 1);
    });
  }
  const mvhd = findOne(first, 'moov', 'mvhd');
  const movie = viewOf(mvhd.payload);
  // The last field is next_track_ID.
  if (inits.length > 1) movie.setUint32(mvhd.payload.length - 4, inits.length + 1);

  // Version 1, with a 64-bit fragment_duration in the movie's timescale.
  const mehd = new Uint8Array(12);
  const ticks = Math.round(duration * movie.getUint32(skipTimestamps(mvhd)));
  mehd[0] = 1;
  viewOf(mehd).setUint32(4, Math.floor(ticks / 2 ** 32));
  viewOf(mehd).setUint32(8, ticks % 2 ** 32);

  const collect = (...path: string[]) =>
    inits.flatMap(init => findAll(init, 'moov', ...path)).map(box => box.bytes);
  const mvex = createBox('mvex', [createBox('mehd', [mehd]), ...collect('mvex', 'trex')]);
  return concatBytes([
    findOne(first, 'ftyp').bytes,
    createBox('moov', [mvhd.bytes, ...collect('trak'), mvex]),
  ]);
}

/**
 * Prepares a media segment for the merged file: numbers its fragments after `sequence`, assigns
 * them to `trackId` if given, and drops the boxes that describe the segment as a file of its own.
 */
export function toFragments(
  segment: Bytes,
  sequence: number,
  trackId?: number,
): { bytes: Bytes; sequence: number } {
  const fragments = findAll(segment, 'moof');
  fragments.forEach(({ payload }, index) => {
    viewOf(findOne(payload, 'mfhd').payload).setUint32(4, sequence + index + 1);
    for (const tfhd of findAll(payload, 'traf', 'tfhd')) {
      const header = viewOf(tfhd.payload);
      if (header.getUint32(0) & BASE_DATA_OFFSET_PRESENT) {
        throw new UnsupportedStreamError('absolute data offsets');
      }
      if (trackId) header.setUint32(4, trackId);
    }
  });
  const kept = readBoxes(segment).filter(({ type }) => type !== 'styp' && type !== 'sidx');
  return { bytes: concatBytes(kept.map(box => box.bytes)), sequence: sequence + fragments.length };
}
