import { parseColor } from './parseColor';
import { toColor } from './toColor';

/** The colour at an opacity from 0 to 1; a colour that can't be read stays as it is. */
export function hexToRGBA(color: string, opacity: number): string {
  const parts = parseColor(color);
  return parts ? toColor({ ...parts, alpha: opacity }) : color;
}
