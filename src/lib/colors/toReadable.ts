import { highlight } from './highlight';
import { luminance } from './luminance';
import { parseColor, type Rgba } from './parseColor';
import { toColor } from './toColor';

/** The WCAG AA minimum contrast for small text. */
const SMALL_TEXT = 4.5;
const STEP = 0.05;

function contrast(first: Rgba, second: Rgba): number {
  const [dark = 0, light = 0] = [luminance(first), luminance(second)].sort((a, b) => a - b);
  return (light + 0.05) / (dark + 0.05);
}

const mix = (from: Rgba, to: Rgba, share: number): Rgba => ({
  red: from.red + (to.red - from.red) * share,
  green: from.green + (to.green - from.green) * share,
  blue: from.blue + (to.blue - from.blue) * share,
  alpha: from.alpha,
});

/** The same hue at full brightness; mixing with white alone would just wash a dull colour out. */
function brighten(color: Rgba): Rgba {
  const factor = 255 / (Math.max(color.red, color.green, color.blue) || 255);
  const [red, green, blue] = [color.red, color.green, color.blue].map(part => part * factor);
  return { ...color, red, green, blue } as Rgba;
}

/**
 * Returns a realm colour if it is readable as text on the background, else the closest one that is.
 */
export function toReadable(color: string, background: string, minContrast = SMALL_TEXT): string {
  const [wanted, backdrop, clearest] = [color, background, highlight(background)].map(parseColor);
  if (!wanted || !backdrop || !clearest || contrast(wanted, backdrop) >= minContrast) return color;
  const start = luminance(clearest) > luminance(backdrop) ? brighten(wanted) : wanted;
  for (let share = 0; share < 1; share += STEP) {
    const candidate = mix(start, clearest, share);
    if (contrast(candidate, backdrop) >= minContrast) return toColor(candidate);
  }
  return toColor(clearest);
}
