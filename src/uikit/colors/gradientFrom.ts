import { hexToRGBA } from './hexToRGBA';

/** At least two, as every gradient has. */
type Stops<Stop> = readonly [Stop, Stop, ...Stop[]];
export type Opacities = Stops<number>;
export type GradientColors = Stops<string>;

/** From clear to full; the steps in between keep the end of the fade soft. */
const FADE: Opacities = [0, 0.2, 0.55, 1];

/** The one colour at each opacity, in their order: the stops of a fade. */
export function gradientFrom(color: string, opacities: Opacities = FADE): GradientColors {
  const [first, second, ...rest] = opacities;
  const atOpacity = (opacity: number) => hexToRGBA(color, opacity);
  return [atOpacity(first), atOpacity(second), ...rest.map(atOpacity)];
}
