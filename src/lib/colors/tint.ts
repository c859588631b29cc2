import { luminance } from './luminance';
import { parseColor } from './parseColor';
import { toColor } from './toColor';

const LIFT = 0.09;
const BRIGHT = 0.5;

/**
 * The colour of a surface raised over the given one: slightly lighter, or darker if that is bright.
 */
export function tint(color: string): string {
  const parts = parseColor(color);
  if (!parts) return color;
  const towards = luminance(parts) > BRIGHT ? 0 : 255;
  const mix = (part: number) => part + (towards - part) * LIFT;
  return toColor({
    red: mix(parts.red),
    green: mix(parts.green),
    blue: mix(parts.blue),
    alpha: parts.alpha,
  });
}
