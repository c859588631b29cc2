import { hexToRGBA } from './hexToRGBA';

/** From clear to full; the steps in between keep the end of the fade soft. */
const FADE = [0, 0.2, 0.55, 1];

/** The one colour at each opacity, in their order: the stops of a fade. */
export function gradientFrom(color: string, opacities: readonly number[] = FADE): string[] {
  return opacities.map(opacity => hexToRGBA(color, opacity));
}
