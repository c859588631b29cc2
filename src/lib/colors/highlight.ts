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

/** Above this luminance, white has less than the 3:1 contrast that large text needs. */
const MAX_LUMINANCE_FOR_WHITE = 0.3;

/** The colour of text on a brand colour: white, unless it would be illegible. */
export function getTextColorOn(background = ''): string {
  const parts = parseColor(background);
  return parts && luminance(parts) > MAX_LUMINANCE_FOR_WHITE ? Colors.BLACK : Colors.WHITE;
}
