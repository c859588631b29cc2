import { parseColor } from './parseColor';
import { toColor } from './toColor';

/** Applies an opacity from 0 to 1; an unparsable colour is returned unchanged. */
export function hexToRGBA(color: string, opacity: number): string {
  const parts = parseColor(color);
  return parts ? toColor({ ...parts, alpha: opacity }) : color;
}
