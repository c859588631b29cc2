import type { Rgba } from './parseColor';

/** Formats a colour as rgba(), the one notation that all of the app's renderers accept. */
export function toColor({ red, green, blue, alpha }: Rgba): string {
  const [r, g, b] = [red, green, blue].map(part => Math.round(Math.min(255, Math.max(0, part))));
  return `rgba(${r}, ${g}, ${b}, ${Number(alpha.toFixed(4))})`;
}
