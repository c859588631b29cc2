import { Colors } from './Colors';
import { luminance } from './luminance';
import { parseColor } from './parseColor';

/** At this brightness black and white stand out equally well. */
const EVEN = 0.179;

/** Black or white, whichever is read better on the background. */
export function highlight(background: string): string {
  const parts = parseColor(background);
  return parts && luminance(parts) > EVEN ? Colors.BLACK : Colors.WHITE;
}
