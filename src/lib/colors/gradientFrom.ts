import { hexToRGBA } from './hexToRGBA';

/** A gradient needs at least two stops. */
type Stops<Stop> = readonly [Stop, Stop, ...Stop[]];
export type Opacities = Stops<number>;
export type GradientColors = Stops<string>;

/** Transparent to opaque; the intermediate stops soften the end of the fade. */
const FADE: Opacities = [0, 0.2, 0.55, 1];

/** Gradient stops: the colour at each opacity, in order. */
export function gradientFrom(color: string, opacities: Opacities = FADE): GradientColors {
  const [first, second, ...rest] = opacities;
  const atOpacity = (opacity: number) => hexToRGBA(color, opacity);
  return [atOpacity(first), atOpacity(second), ...rest.map(atOpacity)];
}
