import { parseColor } from './parseColor';
import { toColor } from './toColor';

/** Darkens a colour by a fraction: 0 leaves it unchanged, 1 makes it black. */
export function darken(color: string, amount: number): string {
  const parts = parseColor(color);
  if (!parts) return color;
  const rest = 1 - amount;
  return toColor({
    ...parts,
    red: parts.red * rest,
    green: parts.green * rest,
    blue: parts.blue * rest,
  });
}
