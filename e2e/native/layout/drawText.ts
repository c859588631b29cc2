import type { SKRSContext2D } from '@napi-rs/canvas';
import type { Box } from './PhoneLayout';
import { getSide, toCssColor } from './styles';
import type { TextLine, TextRun } from './textLayout';

/** The words of one run are drawn together, so that Skia orders mixed scripts. */
function joinWords({ words }: TextLine): { run: TextRun; text: string; width: number }[] {
  const pieces: { run: TextRun; text: string; width: number }[] = [];
  for (const { run, text, width } of words) {
    const last = pieces.at(-1);
    if (last?.run === run && !run.view) {
      last.text += text;
      last.width += width;
    } else pieces.push({ run, text, width });
  }
  return pieces;
}

function getAlign({ style, view, isRightToLeft }: Box): unknown {
  const align = style['textAlign'] ?? 'auto';
  if (align === 'auto' || align === 'justify') return isRightToLeft ? 'right' : 'left';
  // React Native flips explicit sides in right-to-left layouts, except in text fields.
  const isFlipped = isRightToLeft && view.type === 'Text' && align !== 'center';
  return isFlipped ? (align === 'left' ? 'right' : 'left') : align;
}

export function drawText(context: SKRSContext2D, box: Box): void {
  const { frame, isRightToLeft, style, text, view } = box;
  if (!text?.runs.length || frame.height < 1) return;
  const border = Number(style['borderWidth']) || 0;
  const getPadding = (side: 'Top' | 'Right' | 'Bottom' | 'Left') =>
    (Number(getSide(style, 'padding*', side, isRightToLeft)) || 0) + border;
  const left = getPadding('Left');
  const room = Math.max(frame.width - left - getPadding('Right'), 0);
  const layout = text.layOut(room + 0.34);
  const free = frame.height - layout.height - getPadding('Top') - getPadding('Bottom');
  const isField = view.type === 'TextInput' && !view.props.multiline;
  const vertical = isField ? 'center' : style['textAlignVertical'];
  const shift = vertical === 'center' ? free / 2 : vertical === 'bottom' ? free : 0;
  const top = getPadding('Top') + layout.top + shift;

  const align = getAlign(box);
  const isRightToLeftScript = /^[^A-Za-z\u0400-\u04ff]*[\u0590-\u08ff]/.test(
    text.runs.map(run => run.text).join(''),
  );
  const isReversed = style['writingDirection']
    ? style['writingDirection'] === 'rtl'
    : isRightToLeftScript;
  const isPlaceholder = view.type === 'TextInput' && !view.props.value;
  const placeholderColor = isPlaceholder
    ? toCssColor(view.props['placeholderTextColor'])
    : undefined;
  context.direction = isReversed ? 'rtl' : 'ltr';
  context.textAlign = isReversed ? 'right' : 'left';
  for (const line of layout.lines) {
    const rest = room - line.width;
    let x = left + (align === 'center' ? rest / 2 : align === 'right' ? rest : 0);
    if (isReversed) x += line.width;
    const baseline = top + line.y + line.ascent;
    for (const { run, text: words, width } of joinWords(line)) {
      context.font = run.font;
      context.letterSpacing = `${run.letterSpacing}px`;
      context.fillStyle = placeholderColor ?? toCssColor(run.style.color) ?? '#000';
      if (!run.view) context.fillText(words, x, baseline);
      const decoration = String(run.style['textDecorationLine'] ?? '');
      const strike = decoration.includes('through')
        ? baseline - (run.style.fontSize ?? 14) * 0.3
        : 0;
      const y = decoration.includes('underline') ? baseline + 2 : strike;
      if (y) context.fillRect(isReversed ? x - width : x, y, width, 1);
      x += isReversed ? -width : width;
    }
  }
}
