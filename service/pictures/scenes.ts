/*
 * Turns a subject such as "bout_morrowby_vallarin" into SVG markup for posters and portraits.
 * `drawScene` splits it at the underscores, picks palettes, and hands a canvas and the remaining
 * words to the scene named by the first word. Scenes stack strings from back to front: a
 * background, often big type, the fighters put in by `place`, then the names. Sizes are shares of
 * width and height, so a scene adapts to any format. Choices come from generators seeded with the
 * subject or the fighter's slug, and the scene's own generator is shared, so the order of its
 * draws matters.
 */
import { createRandom, type Random } from '../content/createRandom';
import { divisions, fighters } from '../content/fighters';
import { drawFigure, drawLock, type Looks, type Pose, type Tones } from './figure';
import { drawWord, fitHeight } from './letters';
import { classicPalette, corners, type Palette, pickPalette, type StyleName } from './palettes';

/**
 * What a scene needs besides its words. Scenes pass it on to their helpers, and some hand over a
 * copy with other palettes.
 */
export interface Canvas {
  width: number;
  height: number;
  palette: Palette;
  /** For the other side of a picture that shows two. */
  second: Palette;
  /**
   * Shared by the choice of palettes and the scene itself, so an extra draw early on can change
   * whatever is drawn from it later.
   */
  random: Random;
  /** The lower part is left to words. */
  isHigh: boolean;
  /** The picture stands alone and says itself whom it shows. */
  hasNames: boolean;
}

/**
 * The words are what follows the scene's name in the subject. There may be fewer than a scene
 * expects, hence the defaults in the scenes.
 */
type Scene = (canvas: Canvas, words: string[]) => string;

const polygon = (points: number[][], fill: string, opacity = 1) =>
  `<path d="M${points.map(point => point.map(value => Math.round(value)).join(' ')).join('L')}Z" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;

/**
 * Seeded with the slug and not with the canvas's generator, so that a fighter keeps the same looks
 * from picture to picture. Slugs that no fighter has, such as "series camp", still get looks of
 * their own, from the second list.
 */
function getLooks(slug = ''): Looks {
  const random = createRandom(`looks ${slug}`);
  const fighter = fighters.find(known => known.slug === slug);
  const isWoman = fighter?.division.code.startsWith('WOMENS') ?? false;
  return isWoman
    ? { hair: random.pick(['bun', 'tail', 'tail', 'curls'] as const), hasBeard: false }
    : {
        hair: random.pick(['none', 'short', 'short', 'crest', 'curls'] as const),
        hasBeard: random.below(3) === 0,
      };
}

/**
 * Where and how `place` puts a figure into a picture.
 */
interface Placing {
  pose: Pose;
  /** Of the middle of the shoulders. */
  x: number;
  y: number;
  scale: number;
  isMirrored?: boolean;
  /**
   * In degrees. Positive tips the figure the way it faces, mirrored or not, because the mirroring
   * is applied after the turn.
   */
  lean?: number;
}

const getTones = ({ accent, deep, ground, light }: Palette): Tones => ({
  body: ground,
  rim: accent,
  hair: ground,
  glove: light,
  shorts: deep,
});

function place(slug: string | undefined, palette: Palette, placing: Placing): string {
  const { isMirrored, lean = 0, pose, scale, x, y } = placing;
  // A negative horizontal scale mirrors the figure, which is drawn facing right. The transforms
  // work from the last to the first: the point 70, 120 goes to the origin, then the figure is
  // turned, scaled and moved to x, y.
  const side = isMirrored ? -scale : scale;
  return `<g transform="translate(${Math.round(x)} ${Math.round(y)}) scale(${side.toFixed(3)} ${scale.toFixed(3)}) rotate(${lean}) translate(-70 -120)">${drawFigure(pose, getLooks(slug), getTones(palette))}</g>`;
}

/** A leaning band from top to bottom. */
const band = ({ height }: Canvas, x: number, width: number, fill: string, opacity = 1) => {
  // `x` is the left edge at the bottom; at the top the band lies further right by this much, 320
  // in a picture 1000 high.
  const lean = height * 0.32;
  return polygon(
    [
      [x + lean, 0],
      [x + width + lean, 0],
      [x + width, height],
      [x, height],
    ],
    fill,
    opacity,
  );
};

/** A colour field with bands that lean over it. */
function drawField(canvas: Canvas): string {
  const { height, palette, random, width } = canvas;
  // Takes off half the lean, so that the random share holds at mid-height. In a picture of 1000 by
  // 500, a draw of 20 gives 300 - 80 = 220 at the bottom, 300 halfway up and 380 at the top.
  const start = width * (0.1 + random.below(40) / 100) - height * 0.16;
  return [
    `<rect width="${width}" height="${height}" fill="${palette.field}"/>`,
    band(canvas, start, width * 0.44, palette.deep),
    band(canvas, start + width * 0.47, width * 0.025, palette.accent),
    band(canvas, start + width * 0.52, width, palette.ground, 0.28),
  ].join('');
}

/** Words so big that the picture can't hold them. */
function drawBigWord(canvas: Canvas, word: string, colour: string, y = 0.06): string {
  const { height, width } = canvas;
  // A long word may get 1.08 times as wide as the picture, so 4% is cut off at either side; a
  // short one is held back by the height instead.
  const size = Math.min(height * 0.78, fitHeight(word, width * 1.08));
  return drawWord(word, {
    x: width / 2,
    y: height * y,
    height: size,
    colour,
    anchor: 'middle',
  });
}

/**
 * An unknown slug is shown as it stands, and a missing one becomes an empty string.
 */
const getName = (slug = '') => fighters.find(known => known.slug === slug)?.lastName ?? slug;

/** The names at the foot of a poster, each on its own line. */
function drawNames({ hasNames, height, palette, width }: Canvas, names: string[]): string {
  if (!hasNames) return '';
  // The name that needs the smallest letters sets the size for all of them, and 0.17 of the width
  // is the limit for short ones.
  const line = Math.min(width * 0.17, ...names.map(name => fitHeight(name, width * 0.88)));
  const gap = line * 0.2;
  // Counts up from the bottom margin. With a picture of 1000 by 1500, two names and a line of 170,
  // the gap is 34 and the top 1500 - 70 - 340 - 34 = 1056. The fade behind starts 120 higher; its
  // "foot" gradient is defined by `drawScene`, so names need that wrapper.
  const top = height - width * 0.07 - names.length * line - (names.length - 1) * gap;
  return [
    `<rect y="${Math.round(top - width * 0.12)}" width="${width}" height="${Math.round(height - top + width * 0.12)}" fill="url(#foot)"/>`,
    ...names.map((name, index) =>
      drawWord(name, {
        x: width * 0.06,
        y: top + index * (line + gap),
        height: line,
        colour: index % 2 ? palette.accent : palette.light,
      }),
    ),
  ].join('');
}

/** Both sides of a fight, each on its own colour. */
function drawSides(canvas: Canvas): string {
  const { height, palette, second, width } = canvas;
  // Half of what `band` leans, so that the border between the colours crosses the centre at
  // mid-height. The light line comes last and straddles that border.
  const middle = width / 2 - height * 0.16;
  return [
    `<rect width="${width}" height="${height}" fill="${palette.field}"/>`,
    band(canvas, middle - width * 0.3, width * 0.14, palette.deep),
    band(canvas, middle, width, second.field),
    band(canvas, middle + width * 0.2, width * 0.14, second.deep),
    band(canvas, middle - width * 0.006, width * 0.012, palette.light),
  ].join('');
}

/**
 * The smaller ratio wins, so that figures fit both ways: 1280 by 720 gives 720 / 330, about 2.18.
 * A result of 0 or NaN is replaced by 1 before `share` is applied.
 */
const getScale = ({ height, width }: Canvas, share = 1) =>
  (Math.min(height / 330, width / 360) || 1) * share;

/**
 * `reach` is the distance of either fighter from the centre, as a share of the width. The right
 * one is mirrored, so that they face each other.
 */
function drawPair(canvas: Canvas, [left, right]: string[], poses: [Pose, Pose], reach = 0.25) {
  const { height, palette, second, width } = canvas;
  const scale = getScale(canvas, 1.16);
  const y = height * (canvas.isHigh ? 0.36 : 0.5);
  return [
    place(left, palette, { pose: poses[0], x: width * (0.5 - reach), y, scale }),
    place(right, second, {
      pose: poses[1],
      x: width * (0.5 + reach),
      y,
      scale,
      isMirrored: true,
    }),
  ].join('');
}

const bout: Scene = (canvas, [left, right]) =>
  [
    drawSides(canvas),
    drawPair(
      canvas,
      [left ?? '', right ?? ''],
      [canvas.random.pick(['guard', 'jab']), 'guard'],
      0.27,
    ),
    drawNames(canvas, [getName(left), getName(right)]),
  ].join('');

const knockout: Scene = (canvas, [winner, loser]) => {
  const { height, palette, random, width } = canvas;
  const [x, y] = [width * 0.62, height * (canvas.isHigh ? 0.26 : 0.34)];
  const shards = Array.from({ length: 11 }, (_, index) => {
    // Spreads eleven shards evenly round the circle, then shifts each by a small random angle so
    // that the burst looks uneven. The longer side as their length puts their ends outside the
    // picture.
    const angle = (index / 11) * 2 * Math.PI + random.below(30) / 100;
    const far = Math.max(width, height);
    const spread = 0.05 + random.below(10) / 100;
    return polygon(
      [
        [x, y],
        [x + Math.cos(angle - spread) * far, y + Math.sin(angle - spread) * far],
        [x + Math.cos(angle + spread) * far, y + Math.sin(angle + spread) * far],
      ],
      index % 3 ? palette.deep : palette.accent,
    );
  });
  // The second limit keeps the pair inside narrow pictures, as they stand 214 units apart.
  const scale = Math.min(getScale(canvas, 1.1), width / 430);
  const base = height * (canvas.isHigh ? 0.36 : 0.52);
  // Distances are in units of the figure, so that the punch meets its target at any size. With a
  // width of 860 and a scale of 2, the winner stands at 194 and the loser at 622. The loser is
  // drawn first, so that the winner's arm lies over him.
  const winnerX = width / 2 - 118 * scale;
  return [
    `<rect width="${width}" height="${height}" fill="${palette.field}"/>`,
    ...shards,
    place(loser, palette, {
      pose: 'hurt',
      x: winnerX + 214 * scale,
      y: base + 18 * scale,
      scale,
      isMirrored: true,
      lean: -14,
    }),
    place(winner, palette, { pose: 'cross', x: winnerX, y: base, scale }),
    drawNames(canvas, [getName(winner), 'KO']),
  ].join('');
};

const submission: Scene = (canvas, [winner, loser]) => {
  const { height, palette, width } = canvas;
  const scale = getScale(canvas, 1.3);
  const y = height * (canvas.isHigh ? 0.34 : 0.5);
  // The shoulder of the separate arm, measured from the winner's position. The elbow that
  // `drawLock` sets at 96, 14 thus comes 30 right of and 76 below that position, near the loser's
  // 48, 92. The arm is drawn after both figures, so that it passes in front of the loser while the
  // winner stays behind him.
  const [armX, armY] = [width * 0.44 - 66 * scale, y + 62 * scale];
  return [
    drawField(canvas),
    drawBigWord(canvas, 'TAP', palette.light),
    place(winner, palette, { pose: 'stare', x: width * 0.44, y, scale, lean: 10 }),
    place(loser, palette, {
      pose: 'stare',
      x: width * 0.44 + 48 * scale,
      y: y + 92 * scale,
      scale,
      lean: -10,
    }),
    `<g transform="translate(${Math.round(armX)} ${Math.round(armY)}) scale(${scale.toFixed(3)})">${drawLock(getTones(palette))}</g>`,
    drawNames(canvas, [getName(winner), 'TAP']),
  ].join('');
};

const event: Scene = (canvas, [left, right, number = '']) =>
  [
    drawSides(canvas),
    drawBigWord(canvas, number, canvas.palette.light, canvas.isHigh ? 0.05 : 0.08),
    drawPair(canvas, [left ?? '', right ?? ''], ['arms', 'arms'], 0.24),
    drawNames(canvas, [getName(left), getName(right)]),
  ].join('');

/**
 * Both fighters get the same palette here, since the picture is about the city and not about two
 * sides.
 */
const tour: Scene = (canvas, [left, right, city = '']) =>
  [
    drawField(canvas),
    drawBigWord(canvas, city, canvas.palette.light, 0.07),
    drawPair(
      { ...canvas, second: canvas.palette },
      [left ?? '', right ?? ''],
      ['guard', 'guard'],
      0.27,
    ),
    drawNames(canvas, [city]),
  ].join('');

const faceoff: Scene = (canvas, [left, right]) =>
  [
    drawSides(canvas),
    (() => {
      const { height, palette, second, width } = canvas;
      const scale = getScale(canvas, 1.9);
      // Without words below, the shoulders come close to the lower edge, so that heads fill the
      // picture and the bodies run out of it.
      const y = height * (canvas.isHigh ? 0.5 : 0.86);
      return [
        place(left, palette, { pose: 'stare', x: width * 0.3, y, scale, lean: 4 }),
        place(right, second, {
          pose: 'stare',
          x: width * 0.7,
          y,
          scale,
          isMirrored: true,
          lean: 4,
        }),
      ].join('');
    })(),
    drawNames(canvas, [getName(left), getName(right)]),
  ].join('');

/** One person in front of big type. */
const solo =
  (pose: Pose, draw: (canvas: Canvas, words: string[]) => string = () => ''): Scene =>
  (canvas, words) => {
    const { height, palette, width } = canvas;
    // The second word is optional: an empty one draws no big type, and a single digit is padded,
    // so that "7" becomes "07".
    const [slug, word = ''] = words;
    return [
      drawField(canvas),
      word && drawBigWord(canvas, word.padStart(2, '0'), palette.light),
      place(slug, palette, {
        pose,
        x: width * 0.5,
        y: height * (canvas.isHigh ? 0.38 : 0.52),
        scale: getScale(canvas, 1.25),
      }),
      draw(canvas, words),
      drawNames(canvas, [getName(slug)]),
    ].join('');
  };

/**
 * Repeats the position and scale that `solo` gives its fighter, as does `headphones`; change them
 * together, or the object drifts away from the head.
 */
const microphone = ({ height, isHigh, palette, width }: Canvas) => {
  const scale = getScale({ height, width } as Canvas, 1.25);
  const [x, y] = [width * 0.5 + 58 * scale, height * (isHigh ? 0.38 : 0.52) - 44 * scale];
  return `<g transform="translate(${Math.round(x)} ${Math.round(y)}) rotate(24) scale(${scale.toFixed(2)})"><path d="M-8 0H8L5 120H-5Z" fill="${palette.ground}"/><circle r="17" fill="${palette.light}"/><path d="M-17 0H17" stroke="${palette.deep}" stroke-width="5"/></g>`;
};

const heavyBag = ({ height, palette, width }: Canvas) => {
  const size = Math.min(width, height);
  // On a square picture the centre of the bag lies at 0.96 of the width, so the edge cuts it off.
  // Its top starts slightly above the end of the rope, which leaves no gap.
  const x = width * 0.5 + size * 0.46;
  return `<path d="M${x} 0V${size * 0.16}" stroke="${palette.light}" stroke-width="${size * 0.012}"/><rect x="${x - size * 0.11}" y="${size * 0.15}" width="${size * 0.22}" height="${size * 0.62}" rx="${size * 0.05}" fill="${palette.ground}"/><rect x="${x - size * 0.11}" y="${size * 0.3}" width="${size * 0.22}" height="${size * 0.05}" fill="${palette.accent}"/>`;
};

const headphones = ({ height, isHigh, palette, width }: Canvas) => {
  const scale = getScale({ height, width } as Canvas, 1.25);
  const [x, y] = [width * 0.5 - 12 * scale, height * (isHigh ? 0.38 : 0.52) - 78 * scale];
  return `<g transform="translate(${Math.round(x)} ${Math.round(y)}) scale(${scale.toFixed(2)})"><path d="M-8 0C-14-50 30-62 44-32" fill="none" stroke="${palette.light}" stroke-width="9"/><rect x="-22" y="-18" width="30" height="44" rx="13" fill="${palette.accent}"/></g>`;
};

/** A word that fills the picture, with somebody in front of it. */
const poster =
  (getWord: (words: string[]) => string): Scene =>
  (canvas, words) => {
    const { height, isHigh, palette, random, width } = canvas;
    const word = getWord(words);
    const size = Math.min(height * 0.6, fitHeight(word, width * 0.92));
    const step = size * 1.14;
    // Enough rows to reach the bottom: a height of 1000 and letters of 200 give a step of 228 and
    // 5 rows, the last of which may be cut off.
    const lines = Math.ceil(height / step);
    return [
      drawField(canvas),
      ...Array.from({ length: lines }, (_, index) =>
        drawWord(word, {
          x: width * 0.04,
          y: width * 0.04 + index * step,
          height: size,
          colour: index === 0 ? palette.light : palette.ground,
          opacity: index === 0 ? undefined : 0.3,
        }),
      ),
      place(`theme ${word}`, palette, {
        pose: random.pick(['hook', 'raised', 'guard']),
        x: width * (width > height ? 0.7 : 0.56),
        y: height * (isHigh ? 0.5 : 0.56),
        scale: getScale(canvas, 1.12),
      }),
    ].join('');
  };

const themes: Record<string, string> = {
  knockouts: 'KO',
  submissions: 'TAP',
  titleFights: 'GOLD',
  classics: 'OLD GOLD',
  interviews: 'TALK',
  school: 'LEARN',
};

/**
 * The weight limit as text, or the slug itself if no division has it.
 */
const getLimit = (slug: string) =>
  String(divisions.find(division => division.slug === slug)?.pounds ?? slug);

/**
 * The title is split at spaces and set one word to a line. The seed for the looks is the kind, so
 * series of one kind show the same person.
 */
const series: Scene = (canvas, [kind = '', title = '', season = '']) => {
  const { height, isHigh, palette, width } = canvas;
  const poses: Record<string, Pose> = {
    camp: 'guard',
    lesson: 'jab',
    corner: 'arms',
    gym: 'stare',
  };
  return [
    drawField(canvas),
    season && drawBigWord(canvas, season, palette.deep),
    place(`series ${kind}`, palette, {
      pose: poses[kind] ?? 'guard',
      x: width * (isHigh ? 0.5 : 0.66),
      y: height * (isHigh ? 0.34 : 0.5),
      scale: getScale(canvas, 1.35),
    }),
    drawNames(canvas, title.split(' ')),
  ].join('');
};

/**
 * Keyed by the first word of a subject, so renaming a key changes which subjects draw that scene.
 */
const scenes: Record<string, Scene> = {
  bout,
  // Swaps in fixed palettes, so the requested style has no say in the colours.
  classic: (canvas, words) =>
    bout({ ...canvas, palette: classicPalette, second: corners.red }, words),
  knockout,
  submission,
  event,
  tour,
  faceoff,
  // Reuses `event` with a word in place of the number.
  press: (canvas, [left, right, word = '']) => event(canvas, [left ?? '', right ?? '', word]),
  talk: solo('stare', microphone),
  camp: solo('jab', heavyBag),
  corner: solo('stare', headphones),
  gym: solo('arms'),
  lesson: solo('hook'),
  theme: poster(([name = '']) => themes[name] ?? name),
  division: poster(([name = '']) => getLimit(name)),
  word: poster(words => words.join('-')),
  series,
};

/** Draws a subject such as "bout_morrowby_vallarin"; whatever is unknown becomes a word. */
export function drawScene(
  subject: string,
  style: StyleName,
  size: Pick<Canvas, 'width' | 'height' | 'isHigh' | 'hasNames'>,
): string {
  const [name = '', ...words] = subject.split('_');
  const random = createRandom(`scene ${subject}`);
  const palette = pickPalette(style, random);
  const others = [corners.red, corners.blue, pickPalette(style, random)];
  // Compares by identity: if the palette is the red corner's own object, the other side becomes
  // blue, otherwise red.
  const second = others.find(other => other !== palette) ?? corners.blue;
  const canvas = { ...size, palette, second, random };
  // Checks own keys, so that a subject like "constructor" isn't mistaken for a scene through the
  // object's prototype. It becomes a poster of its first word instead, and the other words are
  // dropped.
  const scene = Object.hasOwn(scenes, name) ? scenes[name] : undefined;
  const drawn = scene ? scene(canvas, words) : poster(() => name)(canvas, []);
  // The gradient that `drawNames` lays under its letters: clear at the top, nearly solid after
  // about a third, so that names stay readable over the figures.
  return `<defs><linearGradient id="foot" x2="0" y2="1"><stop stop-color="${palette.ground}" stop-opacity="0"/><stop offset=".35" stop-color="${palette.ground}" stop-opacity=".86"/><stop offset="1" stop-color="${palette.ground}"/></linearGradient></defs>${drawn}`;
}

/** One fighter, "morrowby", or the same in a corner's colours, "morrowby_red". */
export function drawPortrait(
  subject: string,
  style: StyleName,
  { height, width }: Pick<Canvas, 'width' | 'height'>,
): string {
  const [slug = '', corner] = subject.split('_');
  // The corner is left out of the seed, and `own` is picked even when a corner replaces it. The
  // generator is therefore in the same state for `drawField`, and the bands lie alike in all three
  // versions.
  const random = createRandom(`portrait ${slug}`);
  const own = pickPalette(style, random);
  const palette = corner === 'red' ? corners.red : corner === 'blue' ? corners.blue : own;
  const canvas = {
    width,
    height,
    palette,
    second: palette,
    random,
    isHigh: false,
    hasNames: false,
  };
  // The scale follows the width alone: 420 gives 2. Blue is mirrored, so that portraits of both
  // corners face each other when red stands on the left.
  return [
    drawField(canvas),
    place(slug, palette, {
      pose: 'stare',
      x: width * 0.5,
      y: height * 0.72,
      scale: width / 210,
      isMirrored: corner === 'blue',
    }),
  ].join('');
}
