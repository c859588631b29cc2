/**
 * Draws the film that the stand-in service plays, and writes its sounds: one minute that begins where
 * it ends, so that it can be repeated without a seam. Needs ffmpeg: `node makeMedia.mjs`.
 */
import { execFileSync } from 'node:child_process';
import { join } from 'node:path';

const here = import.meta.dirname;
const fonts = join(here, '../../../node_modules/@expo-google-fonts/roboto-condensed');
const font = join(fonts, '900Black/RobotoCondensed_900Black.ttf');

const LENGTH = 60;
/** Every piece begins with a whole picture. */
const PIECE = 4;
const RATE = 25;
/** At this rate a piece is a whole number of sound frames. */
const SOUND_RATE = 32_000;

const make = (...options) =>
  execFileSync('ffmpeg', ['-hide_banner', '-loglevel', 'error', '-y', ...options], {
    stdio: 'inherit',
  });
const source = graph => ['-f', 'lavfi', '-i', `${graph}:d=${LENGTH}`];

const SIZE = 130;
const fighter = color => source(`color=c=${color}:s=${SIZE}x${SIZE}:r=${RATE}`);
const round = `format=rgba,geq=r='r(X,Y)':g='g(X,Y)':b='b(X,Y)':a='255*lte(hypot(X-${SIZE / 2},Y-${SIZE / 2}),${SIZE / 2 - 1})'`;
const turns = count => `2*PI*t*${count}/${LENGTH}`;
const rope = (y, color) => `drawbox=x=0:y=${y}:w=iw:h=10:color=${color}:t=fill`;

/** Two fighters circle each other behind the ropes, under a clock. */
const scene = [
  `[1]${round}[red]`,
  `[2]${round}[blue]`,
  `[0]drawbox=x=0:y=470:w=iw:h=250:color=0x23262f:t=fill[ring]`,
  `[ring][red]overlay=x='575+260*sin(${turns(6)})':y='400+60*cos(${turns(6)})'[one]`,
  `[one][blue]overlay=x='575-260*sin(${turns(6)})':y='400-60*cos(${turns(6)})'[both]`,
  `[both]${rope(330, '0xc9a227')},${rope(610, '0xc9a227')},` +
    `drawtext=fontfile=${font}:fontcolor=white:fontsize=150:x=(w-tw)/2:y=90:` +
    `text='%{pts\\:gmtime\\:0\\:%M\\\\\\:%S}'[film]`,
].join(';');

const inPieces = [
  ...['-f', 'mp4', '-movflags', '+empty_moov+default_base_moof+frag_keyframe'],
  ...['-use_editlist', '0', '-fflags', '+bitexact', '-map_metadata', '-1'],
];

const film = join(here, 'film.tmp.mkv');
make(
  ...source(`color=c=0x0b0c10:s=1280x720:r=${RATE}`),
  ...fighter('0xd7263d'),
  ...fighter('0x2d7dd2'),
  ...['-filter_complex', scene, '-map', '[film]'],
  ...['-c:v', 'libx264', '-qp', '0', '-preset', 'ultrafast', film],
);
for (const height of [240, 480, 720]) {
  make(
    ...['-i', film, '-vf', `scale=-2:${height},format=yuv420p`],
    ...['-c:v', 'libx264', '-preset', 'veryslow', '-tune', 'animation', '-crf', '27'],
    ...['-profile:v', 'main', '-bf', '0', '-sc_threshold', '0'],
    ...['-g', String(PIECE * RATE), ...inPieces, join(here, `picture-${height}.mp4`)],
  );
}
const pictures = join(here, 'still-%02d.jpg');
make('-i', film, '-vf', `fps=1/${PIECE}:start_time=0,scale=320:-2`, '-q:v', '8', pictures);

/** A bell every second over the murmur of the hall; each language has its own note. */
for (const [language, note] of Object.entries({ en: 880, es: 587 })) {
  const bell = `0.25*sin(2*PI*${note}*t)*exp(-6*mod(t\\,1))`;
  make(
    ...source(`aevalsrc=exprs='${bell}+0.02*(random(0)-0.5)':s=${SOUND_RATE}`),
    ...['-c:a', 'aac', '-b:a', '32k', '-ac', '1', ...inPieces],
    ...['-frag_duration', String(PIECE * 1e6), join(here, `sound-${language}.mp4`)],
  );
}
execFileSync('rm', [film]);
