import type { Rgba } from './parseColor';

/** Writes a colour in the one notation that every drawing facility of the application reads. */
export function toColor({ red, green, blue, alpha }: Rgba): string {
  const [r, g, b] = [red, green, blue].map(part => Math.round(Math.min(255, Math.max(0, part))));
  return `rgba(${r}, ${g}, ${b}, ${Number(alpha.toFixed(4))})`;
}
