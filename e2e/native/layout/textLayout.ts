import { createCanvas, GlobalFonts } from '@napi-rs/canvas';
import { type HostNode, type HostProps, isView, type PhoneStyle, type Size } from './hostTree';

const HEADING = 'roboto-condensed/800ExtraBold/RobotoCondensed_800ExtraBold';
const REGULAR = 'roboto/400Regular/Roboto_400Regular';
const MEDIUM = 'roboto/500Medium/Roboto_500Medium';
const BOLD = 'roboto/700Bold/Roboto_700Bold';
/** The fonts of `platform/fonts`, and Roboto as the system's font. */
const FONTS = {
  'poppins-bold-webfont': HEADING,
  'RobotoCondensed-Bold': HEADING,
  'robotocondensed-bold-webfont': HEADING,
  'VantorSans-Bold': HEADING,
  'Roboto-Regular': REGULAR,
  'Roboto-Medium': MEDIUM,
  'Roboto-Bold': BOLD,
  'System-Regular': REGULAR,
  'System-Medium': MEDIUM,
  'System-Bold': BOLD,
};
for (const [name, file] of Object.entries(FONTS)) {
  // tsx adds its namespace to the path.
  const [path = ''] = require.resolve(`@expo-google-fonts/${file}.ttf`).split('?');
  if (!GlobalFonts.registerFromPath(path, name)) throw new Error(`Cannot load ${path}`);
}

/** Roboto's bounding box beyond its line height, which Android adds above and below a text. */
const ANDROID_PADDING = { top: 263 / 2048, bottom: 55 / 2048 };
const OBJECT = '\uFFFC';

/** A part of a text in one style, or a view inside the text. */
export interface TextRun {
  text: string;
  style: PhoneStyle;
  font: string;
  letterSpacing: number;
  view?: Size;
}

interface Word {
  run: TextRun;
  text: string;
  width: number;
}

export interface TextLine {
  words: Word[];
  text: string;
  width: number;
  height: number;
  y: number;
  ascent: number;
}

export interface TextLayout extends Size {
  lines: TextLine[];
  /** The space above the first line. */
  top: number;
}

export interface TextOptions {
  numberOfLines?: number;
  adjustsFontSizeToFit?: boolean;
  minimumFontScale?: number;
  isAndroid: boolean;
  style: PhoneStyle;
}

const context = createCanvas(1, 1).getContext('2d');

function memoize<Value>(compute: (font: string, text: string) => Value) {
  const values = new Map<string, Value>();
  return (font: string, text: string): Value => {
    const key = `${font}|${text}`;
    let value = values.get(key);
    if (value === undefined) {
      context.font = font;
      value = compute(font, text);
      values.set(key, value);
    }
    return value;
  };
}

const measureWidth = memoize((_font, text) => context.measureText(text).width);
const measureLine = memoize((_font, text) => {
  const { fontBoundingBoxAscent, fontBoundingBoxDescent } = context.measureText(text);
  return { ascent: fontBoundingBoxAscent, descent: fontBoundingBoxDescent };
});

const getWidth = (text: string, { font, letterSpacing }: TextRun) =>
  measureWidth(font, text) + text.length * letterSpacing;

function getFont({ fontFamily, fontWeight, fontSize = 14, fontStyle }: PhoneStyle): string {
  const weight = fontWeight === 'bold' ? 700 : Number(fontWeight) || 400;
  const system = `System-${weight >= 600 ? 'Bold' : weight >= 500 ? 'Medium' : 'Regular'}`;
  const isKnown =
    String(fontFamily) in FONTS && !(weight >= 600 && fontFamily === 'Roboto-Regular');
  return `${fontStyle === 'italic' ? 'italic ' : ''}${fontSize}px "${isKnown ? fontFamily : system}"`;
}

function transformText(text: string, { textTransform }: PhoneStyle): string {
  if (textTransform === 'uppercase') return text.toUpperCase();
  if (textTransform === 'lowercase') return text.toLowerCase();
  if (textTransform !== 'capitalize') return text;
  return text.replace(/(^|\s)\S/g, letter => letter.toUpperCase());
}

interface TextParent {
  children: HostNode[];
  props: HostProps;
}

/** The runs of a text and of the texts nested in it. */
export function getRuns(
  parent: TextParent,
  getStyle: (view: TextParent) => PhoneStyle,
  systemScale: number,
  inherited: { style: PhoneStyle; props: HostProps } = { style: {}, props: {} },
): TextRun[] {
  const plain = { ...inherited.style, ...getStyle(parent) };
  const props = { ...inherited.props, ...parent.props };
  const limit = Number(props.maxFontSizeMultiplier) || Number.POSITIVE_INFINITY;
  const scale = props.allowFontScaling === false ? 1 : Math.min(systemScale, limit);
  const style: PhoneStyle = {
    ...plain,
    fontSize: (plain.fontSize ?? 14) * scale,
    lineHeight: plain.lineHeight && plain.lineHeight * scale,
  };
  const own = { style, font: getFont(style), letterSpacing: Number(style.letterSpacing) || 0 };
  return parent.children.flatMap((child): TextRun[] => {
    if (!isView(child))
      return child.text ? [{ ...own, text: transformText(child.text, style) }] : [];
    if (child.type === 'Text') {
      return getRuns(child, getStyle, systemScale, { style: plain, props });
    }
    const { width, height } = getStyle(child);
    const view = { width: Number(width) || 0, height: Number(height) || 0 };
    return [{ ...own, text: OBJECT, view }];
  });
}

/** Phones break lines at spaces, but not at no-break ones, and after hyphens. */
const getWords = (run: TextRun): Word[] =>
  run.view
    ? [{ run, text: run.text, width: run.view.width }]
    : (run.text.match(/\n|[^\S\n\u00a0]+|(?:[^\s-]|\u00a0)+-*|-+/g) ?? []).map(text => ({
        run,
        text,
        width: getWidth(text, run),
      }));

const isSpace = ({ text }: Word) => !text.trim();

/** Cuts a word that is longer than a line wherever the line ends. */
function splitWord({ run, text }: Word, maxWidth: number): Word[] {
  const parts = [''];
  for (const letter of text) {
    const part = parts.at(-1) ?? '';
    if (part && getWidth(part + letter, run) > maxWidth) parts.push(letter);
    else parts[parts.length - 1] = part + letter;
  }
  return parts.map(part => ({ run, text: part, width: getWidth(part, run) }));
}

const sumWidth = (words: Word[]) => words.reduce((sum, { width }) => sum + width, 0);

function breakLines(runs: TextRun[], maxWidth: number): Word[][] {
  let line: Word[] = [];
  let width = 0;
  const lines = [line];
  const startLine = () => {
    line = [];
    width = 0;
    lines.push(line);
  };
  for (const word of runs.flatMap(getWords)) {
    if (word.text === '\n') {
      line.push({ ...word, width: 0 });
      startLine();
      continue;
    }
    const parts = word.width > maxWidth && !isSpace(word) ? splitWord(word, maxWidth) : [word];
    for (const part of parts) {
      if (!isSpace(part) && line.length > 0 && width + part.width > maxWidth + 0.01) startLine();
      line.push(part);
      width += part.width;
    }
  }
  return lines;
}

/** Fills the last line with as many letters as fit before an ellipsis. */
function truncate(words: Word[], maxWidth: number): Word[] {
  const line: Word[] = [];
  let room = maxWidth;
  for (const word of words) {
    const { run } = word;
    if (word.text !== '\n' && word.width + getWidth('…', run) <= room) {
      line.push(word);
      room -= word.width;
      continue;
    }
    let text = word.text.trimEnd();
    while (text && getWidth(`${text}…`, run) > room) text = text.slice(0, -1);
    line.push({ run, text: `${text}…`, width: getWidth(`${text}…`, run) });
    break;
  }
  return line;
}

/** Makes the font smaller until the text fits into its lines. */
function shrinkToFit(runs: TextRun[], maxWidth: number, options: TextOptions): TextRun[] {
  const { minimumFontScale = 0.1, numberOfLines } = options;
  let fitting = runs;
  let scale = 1;
  while (
    numberOfLines &&
    scale > minimumFontScale &&
    breakLines(fitting, maxWidth).length > numberOfLines
  ) {
    scale = Math.max(scale - 0.05, minimumFontScale);
    fitting = runs.map(run => {
      const style = { ...run.style, fontSize: (run.style.fontSize ?? 14) * scale };
      return { ...run, style, font: getFont(style) };
    });
  }
  return fitting;
}

function getLineSize(runs: TextRun[]): { ascent: number; descent: number } {
  const sizes = runs.map(({ font, view, style: { lineHeight } }) => {
    if (view) return { ascent: view.height, descent: 0 };
    const { ascent, descent } = measureLine(font, 'Hg');
    const extra = lineHeight ? (lineHeight - ascent - descent) / 2 : 0;
    return { ascent: ascent + extra, descent: descent + extra };
  });
  return {
    ascent: Math.max(0, ...sizes.map(({ ascent }) => ascent)),
    descent: Math.max(0, ...sizes.map(({ descent }) => descent)),
  };
}

export function layOutText(allRuns: TextRun[], maxWidth: number, options: TextOptions): TextLayout {
  const { adjustsFontSizeToFit, numberOfLines, isAndroid, style } = options;
  const runs = adjustsFontSizeToFit ? shrinkToFit(allRuns, maxWidth, options) : allRuns;
  const lines = breakLines(runs, maxWidth);
  if (numberOfLines && lines.length > numberOfLines) {
    lines.push(truncate(lines.splice(numberOfLines - 1).flat(), maxWidth));
  }
  let y = 0;
  const placed = lines.map((words): TextLine => {
    const text = words.map(word => word.text).join('');
    while (words.length > 0 && isSpace(words.at(-1) as Word)) words.pop();
    const used = words.length > 0 ? words.map(({ run }) => run) : runs.slice(0, 1);
    const { ascent, descent } = getLineSize(used);
    const line = { words, text, width: sumWidth(words), height: ascent + descent, y, ascent };
    y += line.height;
    return line;
  });
  const { lineHeight, includeFontPadding, fontSize = 14 } = style;
  const hasPadding = isAndroid && !lineHeight && includeFontPadding !== false && runs.length > 0;
  const padding = hasPadding ? ANDROID_PADDING : { top: 0, bottom: 0 };
  return {
    lines: placed,
    width: Math.max(0, ...placed.map(({ width }) => width)),
    height: y + (padding.top + padding.bottom) * fontSize,
    top: padding.top * fontSize,
  };
}
