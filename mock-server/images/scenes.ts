/*
 * Composes scenes, portraits and cutouts as SVG fragments. drawScene splits the subject at
 * underscores: the first part selects a scene and the rest become its words, such as fighters, a
 * number or a city. The subject also seeds the random source, from which the palette and some
 * poses are picked. Scenes then join strings in painting order, so what comes later covers what
 * came before. Figures are laid out in their own units and scaled to the canvas.
 */
import { createRandom } from '../content/createRandom';
import { divisions, fighters } from '../content/fighters';
import { type Canvas, drawBurst, drawField, drawNames, drawSides, isTall } from './backdrops';
import { getLooks, getTones, place } from './cast';
import { drawLock } from './figure';
import { drawWord, fitHeight } from './letters';
import {
  classicPalette,
  corners,
  mix,
  type Palette,
  pickPalette,
  type StyleName,
} from './palettes';
import type { Pose } from './stances';

/**
 * Returns a fragment without an svg element. Words may be missing, so scenes default them to an
 * empty string.
 */
type Scene = (canvas: Canvas, words: string[]) => string;

/**
 * A slug without a matching fighter is returned as it is, so unknown names still get lettering,
 * and a missing one gives an empty string.
 */
const getName = (slug = '') => fighters.find(known => known.slug === slug)?.lastName ?? slug;

/** Draws two fighters, each `apart` from the centre in the figures' coordinates. */
function drawPair(
  canvas: Canvas,
  [left, right]: string[],
  poses: [Pose, Pose],
  { apart = isTall(canvas) ? 122 : 150, size = 1, y = isTall(canvas) ? 0.36 : 0.49 } = {},
): string {
  const { height, palette, second, width } = canvas;
  // The tighter side decides. At 1280 by 720 this is 720 / 290 = 2.48 rather than 1280 / 370 =
  // 3.46, so an apart of 150 puts the fighters 372 pixels either side of the centre, at about 268
  // and 1012. As size is part of the scale, it widens the distance too.
  const scale = Math.min(height / 290, width / 370) * size;
  const shared = { y: height * y, scale };
  // The right fighter is painted first, so the left one lies on top where they overlap.
  return [
    place(right, second, {
      ...shared,
      pose: poses[1],
      x: width / 2 + apart * scale,
      isMirrored: true,
    }),
    place(left, palette, { ...shared, pose: poses[0], x: width / 2 - apart * scale }),
  ].join('');
}

const bout: Scene = (canvas, [left = '', right = '']) => {
  // Picked for a tall canvas as well, although the left fighter then stays in guard.
  const pose = canvas.random.pick(['guard', 'jab'] as const);
  return [
    drawSides(canvas),
    drawPair(canvas, [left, right], [isTall(canvas) ? 'guard' : pose, 'guard']),
    drawNames(canvas, [getName(left), getName(right)]),
  ].join('');
};

const knockout: Scene = (canvas, [winner = '', loser = '']) => {
  const { height, palette, width } = canvas;
  const scale = Math.min(height / 320, width / 460);
  // The winner stands 138 units left of the centre and the loser, 262 units further on, ends up
  // 124 right of it, which keeps the pair roughly centred.
  const [x, y] = [width / 2 - 138 * scale, height * (isTall(canvas) ? 0.38 : 0.5)];
  // The loser is painted before the winner so that the punching arm stays in front. The burst lies
  // 222 units from the winner, between the wrist of the cross at 172 and the loser at 262.
  return [
    drawBurst(canvas, x + 222 * scale, y - 34 * scale),
    place(loser, palette, {
      pose: 'hurt',
      x: x + 262 * scale,
      y: y + 8 * scale,
      scale,
      isMirrored: true,
      lean: -8,
    }),
    place(winner, palette, { pose: 'cross', x, y, scale }),
    drawNames(canvas, [getName(winner), 'KO']),
  ].join('');
};

const submission: Scene = (canvas, [winner = '', loser = '']) => {
  const { height, palette, width } = canvas;
  const scale = Math.min(height / 300, width / 330);
  const [x, y] = [width / 2, height * (isTall(canvas) ? 0.34 : 0.43)];
  // The winner is painted first and stands behind the loser. The choking arm has to lie at the
  // loser's neck, so it is passed as the loser's extra and placed in that figure's coordinates,
  // but it is drawn with the winner's looks.
  return [
    drawField(canvas, 'TAP'),
    place(winner, palette, { pose: 'stare', x: x - 36 * scale, y, scale, lean: 8 }),
    place(loser, palette, {
      pose: 'choked',
      x: x + 22 * scale,
      y: y + 62 * scale,
      scale,
      extra: `<g transform="translate(-84 -14)">${drawLock(getTones(palette), getLooks(winner))}</g>`,
    }),
    drawNames(canvas, [getName(winner), 'TAP']),
  ].join('');
};

/** Draws the event number between or above the two heads. */
function drawNumber(canvas: Canvas, number: string): string {
  const { height, palette, width } = canvas;
  // Largest share of the width, then of the height. At 1280 by 720 in the wide layout "87" may be
  // 256 wide and 288 high; the width is the tighter limit and gives a height of about 242.
  const room = isTall(canvas) ? [0.7, 0.17] : [0.2, 0.4];
  return drawWord(number, {
    x: width / 2,
    y: height * 0.06,
    height: height * (room[1] ?? 0),
    maxWidth: width * (room[0] ?? 0),
    colour: palette.light,
    anchor: 'middle',
  });
}

/**
 * The number is painted before the pair, so the fighters cover it where they meet. On a tall
 * canvas they stand closer together and lower than in a bout, which leaves room for the number
 * above. An empty number adds no glyphs.
 */
const drawEvent = (canvas: Canvas, [left = '', right = '', number = '']: string[], pose: Pose) =>
  [
    drawSides(canvas, !number),
    drawNumber(canvas, number),
    drawPair(canvas, [left, right], [pose, pose], {
      apart: isTall(canvas) ? 84 : 150,
      size: isTall(canvas) ? 1.16 : 1,
      y: isTall(canvas) ? 0.48 : 0.49,
    }),
    drawNames(canvas, [getName(left), getName(right)]),
  ].join('');

const event: Scene = (canvas, words) => drawEvent(canvas, words, 'arms');

/** Two fighters behind a table of microphones. */
const press: Scene = (canvas, words) => {
  const { height, palette, width } = canvas;
  const top = height * (isTall(canvas) ? 0.78 : 0.84);
  const size = Math.min(width, height) / 500;
  // The shares leave the middle free for the fighters. Each microphone has its foot at the origin
  // and is drawn upwards, so it stands on the table's edge; the left three tilt left and the right
  // three tilt right.
  const microphones = [0.15, 0.25, 0.37, 0.63, 0.75, 0.85].map((share, index) => {
    const [x, lean] = [Math.round(width * share), share < 0.5 ? -16 : 16];
    const colour = index % 2 ? palette.accent : palette.light;
    return `<g transform="translate(${x} ${Math.round(top)}) scale(${size.toFixed(2)}) rotate(${lean})"><path d="M-5 0V-40H-16V-68H16V-40H5V0Z" fill="${colour}"/><rect x="-12" y="-98" width="24" height="32" rx="12" fill="${palette.ground}"/></g>`;
  });
  // The table is painted over the fighters and the feet of the microphones. Names are turned off
  // in the event layer and added last from the caller's canvas, because the table would cover them
  // otherwise.
  return [
    drawEvent({ ...canvas, hasNames: false }, words, 'stare'),
    ...microphones,
    `<rect y="${Math.round(top)}" width="${width}" height="${height}" fill="${palette.ground}"/>`,
    drawNames(canvas, [getName(words[0]), getName(words[1])]),
  ].join('');
};

/**
 * Both fighters share one palette here, as they appear together and not as opposing corners. The
 * city serves as the field's text and as the name.
 */
const tour: Scene = (canvas, [left = '', right = '', city = '']) =>
  [
    drawField(canvas, city),
    drawPair({ ...canvas, second: canvas.palette }, [left, right], ['guard', 'guard']),
    drawNames(canvas, [city]),
  ].join('');

/**
 * The larger size also stretches the distance: at 1280 by 720 the scale is 2.48 * 1.7 = 4.22, so
 * 52 units are about 219 pixels from the centre, against 372 in a bout.
 */
const faceoff: Scene = (canvas, [left = '', right = '']) =>
  [
    drawSides(canvas),
    drawPair(canvas, [left, right], ['stare', 'stare'], {
      apart: 52,
      size: isTall(canvas) ? 1.5 : 1.7,
      y: isTall(canvas) ? 0.5 : 0.72,
    }),
    drawNames(canvas, [getName(left), getName(right)]),
  ].join('');

/**
 * Describes what sets one single-figure scene apart from another; solo turns it into a Scene.
 */
interface Part {
  pose: Pose;
  /** Something held or worn, in the figure's coordinates. */
  getExtra?: (palette: Palette) => string;
  /** An object in the scene, in the figure's coordinates. */
  getThing?: (palette: Palette) => string;
  /** Offset from the centre, in the figure's coordinates. */
  shift?: number;
  /** The width that the scene needs. */
  room?: number;
}

/** One figure in front of large text. */
const solo =
  ({ getExtra, getThing, pose, room = 330, shift = 0 }: Part): Scene =>
  (canvas, [slug = '', number = '']) => {
    const { height, palette, width } = canvas;
    // A larger room makes the figure smaller once the width is the limit. The heavy bag scene
    // needs 410 because the bag reaches 344 units to the right of the figure; its shift of -130
    // brings the bag back to between 118 and 214 units from the centre.
    const scale = Math.min(height / 270, width / room);
    const [x, y] = [width / 2 + shift * scale, height * (isTall(canvas) ? 0.38 : 0.51)];
    const thing = getThing?.(palette) ?? '';
    // The thing is painted before the figure, so a fist passes in front of the bag. A number is
    // padded to two digits as a second label: "7" is shown as "07".
    return [
      drawField(canvas, getName(slug)),
      `<g transform="translate(${Math.round(x)} ${Math.round(y)}) scale(${scale.toFixed(2)})">${thing}</g>`,
      place(slug, palette, { pose, x, y, scale, extra: getExtra?.(palette) }),
      drawNames(canvas, number ? [getName(slug), number.padStart(2, '0')] : [getName(slug)]),
    ].join('');
  };

/** A handheld microphone, in the figure's coordinates. */
export const microphone = ({ accent, ground, light }: Palette) =>
  `<g transform="translate(64-42) rotate(-24)"><path d="M-7 8H7L5 58H-5Z" fill="${ground}"/><circle r="15" fill="${light}"/><path d="M-14 7H14" stroke="${accent}" stroke-width="5"/></g>`;

/**
 * Stands to the right of the figure, just beyond the jab's wrist at 206 units. The rope starts 400
 * units up, which at 1280 by 720 is far above the top edge, so the bag seems to hang from outside
 * the image.
 */
const heavyBag = ({ accent, ground, light }: Palette) =>
  `<path d="M296-400V-140" stroke="${light}" stroke-width="5"/><path d="M258-140H334L344-110V170L330 190H262L248 170V-110Z" fill="${ground}"/><path d="M248-70H344V-48H248Z" fill="${accent}"/>`;

const headphones = ({ accent, light }: Palette) =>
  `<path d="M4-58C-4-90 0-112 12-116" fill="none" stroke="${light}" stroke-width="9" stroke-linecap="round"/><rect x="-12" y="-78" width="30" height="42" rx="13" fill="${accent}"/>`;

/** A figure in front of a word that fills the image. */
const poster =
  (getWord: (words: string[]) => string): Scene =>
  (canvas, words) => {
    const { height, palette, random, width } = canvas;
    const word = getWord(words);
    const lines = word.split(' ');
    // Shares of the height and width that the words may fill. A cropped wide image moves the left
    // margin from 0.06 to 0.17 and narrows the text by as much, so its right limit stays at 0.6 of
    // the width.
    const [room, share] = isTall(canvas) ? [0.28, 0.88] : [canvas.isCropped ? 0.42 : 0.6, 0.54];
    const left = canvas.isCropped && !isTall(canvas) ? 0.17 : 0.06;
    // One size serves all lines, set by the tightest limit. "OLD GOLD" at 1280 by 720, wide and
    // not cropped, has two lines: the height allows 720 * 0.6 / 2 = 216 and the width about 322
    // for GOLD, so both are 216 high.
    const size = Math.min(
      (height * room) / lines.length,
      ...lines.map(line => fitHeight(line, width * (share + 0.06 - left))),
    );
    const scale = Math.min(height / 300, width / 380);
    const top = width * 0.06;
    // Leaves 14% of the letter height between rows. The rows repeat down the whole image: with a
    // size of 216 the step is 246 and three rows fit, OLD and GOLD in the light colour and a faint
    // OLD below them.
    const step = size * 1.14;
    return [
      drawField(canvas),
      ...Array.from({ length: Math.ceil(height / step) }, (_, index) =>
        drawWord(lines[index % lines.length] ?? '', {
          x: width * left,
          y: top + index * step,
          height: size,
          colour: index < lines.length ? palette.light : palette.ground,
          opacity: index < lines.length ? undefined : 0.2,
        }),
      ),
      place(`theme ${word}`, palette, {
        pose: random.pick(['hook', 'arms', 'guard']),
        x: width * (isTall(canvas) ? 0.5 : 0.72),
        y: isTall(canvas) ? top + step * lines.length + 92 * scale : height * 0.54,
        scale,
      }),
    ].join('');
  };

/**
 * A space starts a new line on the poster, so "OLD GOLD" takes two.
 */
const themes: Record<string, string> = {
  knockouts: 'KO',
  submissions: 'TAP',
  titleFights: 'GOLD',
  classics: 'OLD GOLD',
  interviews: 'TALK',
  school: 'LEARN',
};

/**
 * Gives the division's weight in pounds as text. A slug that matches no division is returned
 * unchanged, so a backdrop can also carry an ordinary word.
 */
const getLimit = (slug: string) =>
  String(divisions.find(division => division.slug === slug)?.pounds ?? slug);

const series: Scene = (canvas, [kind = '', title = '', season = '']) => {
  const { height, palette, width } = canvas;
  const poses: Record<string, Pose> = {
    camp: 'guard',
    lesson: 'hook',
    corner: 'arms',
    gym: 'stare',
  };
  const scale = Math.min(height / 260, width / 330);
  // Trimming removes the space left by a missing title or season. Below, the title is split so
  // that each of its words becomes a separate name line.
  return [
    drawField(canvas, [title, season].join(' ').trim()),
    place(`series ${kind}`, palette, {
      pose: poses[kind] ?? 'guard',
      x: width * (isTall(canvas) ? 0.42 : 0.56),
      y: height * (isTall(canvas) ? 0.36 : 0.5),
      scale,
    }),
    drawNames(canvas, title.split(' ')),
  ].join('');
};

/**
 * The keys are the first part of a subject, so renaming one changes which URLs reach the scene.
 */
const scenes: Record<string, Scene> = {
  bout,
  // A bout with both palettes replaced: pale bone on the left against the red corner.
  classic: (canvas, words) =>
    bout({ ...canvas, palette: classicPalette, second: corners.red }, words),
  knockout,
  submission,
  event,
  tour,
  faceoff,
  press,
  talk: solo({ pose: 'speak', getExtra: microphone, shift: -10 }),
  camp: solo({ pose: 'jab', getThing: heavyBag, shift: -130, room: 410 }),
  corner: solo({ pose: 'stare', getExtra: headphones }),
  gym: solo({ pose: 'arms' }),
  lesson: solo({ pose: 'hook', shift: -50 }),
  theme: poster(([name = '']) => themes[name] ?? name),
  division: poster(([name = '']) => getLimit(name)),
  backdrop: (canvas, [name = '']) => drawField(canvas, getLimit(name)),
  word: poster(words => words.join('-')),
  series,
};

/** Draws a subject such as "bout_morrowby_vallarin"; an unknown scene is drawn as a text poster. */
export function drawScene(
  subject: string,
  style: StyleName,
  size: Pick<Canvas, 'width' | 'height' | 'hasNames' | 'isCropped'>,
): string {
  const [name = '', ...words] = subject.split('_');
  // Seeded with the whole subject, so the same scene with other fighters may get another palette
  // or pose.
  const random = createRandom(`scene ${subject}`);
  const palette = pickPalette(style, random);
  const others = [corners.red, corners.blue, pickPalette(style, random)];
  // Red opposes any palette but itself, and red gets cobalt, so the two sides differ. The
  // comparison is by identity; a copy of red would count as another palette.
  const second = others.find(other => other !== palette) ?? corners.blue;
  const canvas = { ...size, palette, second, random };
  // Only own keys count, or a subject starting with "constructor" would find an inherited function
  // and call it as a scene.
  const scene = Object.hasOwn(scenes, name) ? scenes[name] : undefined;
  // The fallback letters just the first part: "hello_world" shows HELLO.
  const drawn = scene ? scene(canvas, words) : poster(() => name)(canvas, []);
  return `<defs><linearGradient id="foot" x2="0" y2="1"><stop stop-color="${palette.ground}" stop-opacity="0"/><stop offset=".35" stop-color="${palette.ground}" stop-opacity=".86"/><stop offset="1" stop-color="${palette.ground}"/></linearGradient></defs>${drawn}`;
}

/** Draws one fighter: "morrowby", or "morrowby_red" for a corner's colours. */
export function drawPortrait(
  subject: string,
  style: StyleName,
  { height, width }: Pick<Canvas, 'width' | 'height'>,
): string {
  const [slug = '', corner] = subject.split('_');
  // The corner is left out of the seed, and a palette is picked even when the corner overrides it,
  // so the random source is in the same state for "morrowby" and "morrowby_red".
  const random = createRandom(`portrait ${slug}`);
  const own = pickPalette(style, random);
  const palette = corner === 'red' ? corners.red : corner === 'blue' ? corners.blue : own;
  const canvas = { width, height, palette, second: palette, random, hasNames: false };
  return [
    drawField(canvas),
    place(slug, palette, {
      pose: 'stare',
      x: width * 0.5,
      y: height * 0.66,
      scale: width / 210,
      isMirrored: corner === 'blue',
    }),
  ].join('');
}

/** A fighter on a transparent background, facing the other corner. */
export function drawCutout(
  subject: string,
  { height, width }: Pick<Canvas, 'width' | 'height'>,
): string {
  // Anything but "blue" counts as the red corner, a missing corner included.
  const [slug = '', corner] = subject.split('_');
  const palette = corner === 'blue' ? corners.blue : corners.red;
  // Lighter than in the scenes, because the app's background is dark.
  const lit = { ...palette, ground: mix(palette.ground, palette.light, 0.2) };
  // The horizontal positions 0.44 and 0.56 mirror each other, so cutouts of both corners are
  // balanced when shown side by side.
  return place(slug, lit, {
    pose: 'guard',
    x: width * (corner === 'blue' ? 0.56 : 0.44),
    y: height * 0.31,
    scale: width / 250,
    isMirrored: corner === 'blue',
  });
}
