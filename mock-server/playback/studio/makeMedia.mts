/**
 * Generates the sample videos that the mock server plays, and makes their sounds. Needs ffmpeg and Chromium, and
 * some minutes for each: `npx tsx mock-server/playback/studio/makeMedia.mts`, with a film's name for that alone.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { bout } from './bout';
import { RATE, renderFrames } from './renderFrames';
import { type Film, getLength } from './Shot';
import { makeSound, SOUND_RATE } from './sounds';
import { talk } from './talk';
import { training } from './training';

const films: Record<string, Film> = { bout, training, talk };

const media = join(import.meta.dirname, '../media');
/** Segment duration in seconds; every segment starts with a keyframe. */
const PIECE = 4;
/** CRF for each height: higher means smaller files and lower quality. */
const coarseness = { 240: 31, 480: 30, 720: 29 };

const make = (options: string[], input?: Buffer) =>
  execFileSync('ffmpeg', ['-hide_banner', '-loglevel', 'error', '-y', ...options], {
    input,
    stdio: [input ? 'pipe' : 'ignore', 'inherit', 'inherit'],
  });

const inPieces = [
  ...['-f', 'mp4', '-use_editlist', '0', '-fflags', '+bitexact', '-map_metadata', '-1'],
  ...['-movflags', '+empty_moov+default_base_moof+frag_keyframe+negative_cts_offsets'],
];

function encodeVideo(frames: string, folder: string, pieces: number): void {
  const source = ['-framerate', String(RATE), '-i', join(frames, '%05d.png')];
  for (const [height, crf] of Object.entries(coarseness)) {
    make([
      ...source,
      ...['-vf', `scale=-2:${height}:flags=lanczos:out_color_matrix=bt709,format=yuv420p`],
      ...['-colorspace', 'bt709', '-color_primaries', 'bt709', '-color_trc', 'bt709'],
      ...['-c:v', 'libx264', '-preset', 'veryslow', '-tune', 'animation', '-crf', String(crf)],
      ...['-profile:v', 'high', '-bf', '3', '-sc_threshold', '0', '-g', String(PIECE * RATE)],
      ...[...inPieces, join(folder, `video-${height}.mp4`)],
    ]);
  }
  for (let piece = 0; piece < pieces; piece += 1) {
    const frame = join(frames, `${String((piece + 0.5) * PIECE * RATE).padStart(5, '0')}.png`);
    const still = join(folder, `still-${String(piece + 1).padStart(2, '0')}.jpg`);
    make(['-i', frame, '-vf', 'scale=320:-2:flags=lanczos', '-q:v', '6', '-update', '1', still]);
  }
}

/** Only one language has music, so that switching audio tracks is audible. */
function encodeSounds(film: Film, folder: string, draft: string): void {
  for (const language of ['en', 'es']) {
    const samples = ['-f', 's16le', '-ar', String(SOUND_RATE), '-ac', '1', '-i', '-'];
    const sound = makeSound(film, language === 'en', PIECE);
    make([...samples, '-c:a', 'aac', '-b:a', '40k', draft], sound);
    // Cutting from a longer encode makes the end loop seamlessly into the start.
    make([
      ...['-ss', String(PIECE), '-i', draft, '-t', String(getLength(film.shots)), '-c', 'copy'],
      ...[...inPieces, '-frag_duration', String(PIECE * 1e6)],
      join(folder, `audio-${language}.mp4`),
    ]);
  }
}

const wanted = process.argv.slice(2);
for (const [name, film] of Object.entries(films)) {
  if (wanted.length && !wanted.includes(name)) continue;
  const frames = mkdtempSync(join(tmpdir(), `film-${name}-`));
  const folder = join(media, name);
  mkdirSync(folder, { recursive: true });
  await renderFrames(film.shots, frames);
  encodeVideo(frames, folder, getLength(film.shots) / PIECE);
  encodeSounds(film, folder, join(frames, 'sound.m4a'));
  rmSync(frames, { recursive: true });
}
