import { Colors } from './Colors';
import { luminance } from './luminance';
import { parseColor } from './parseColor';

/** The luminance at which black and white have equal contrast. */
const EQUAL_CONTRAST_LUMINANCE = 0.179;

/** Black or white, whichever contrasts more with the background. */
export function highlight(background: string): string {
  const parts = parseColor(background);
  return parts && luminance(parts) > EQUAL_CONTRAST_LUMINANCE ? Colors.BLACK : Colors.WHITE;
}
