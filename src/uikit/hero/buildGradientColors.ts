import { Colors } from '#/lib/colors/Colors';
import { type GradientColors, gradientFrom, type Opacities } from '#/lib/colors/gradientFrom';
import { parseColor } from '#/lib/colors/parseColor';
import type { Theme } from '../theme/types';
import { Viewport } from '../theme/vocabulary';

const LAST = 15;

/** Eases out, so that the fade has no visible edge. */
const OPACITIES = Array.from({ length: LAST + 1 }, (_, index) => {
  const progress = index / LAST;
  return (1 - progress) ** 2 * (1 + 0.95 * progress);
}) as readonly number[] as Opacities;

/** From the panel's edge colour to transparent. */
export function buildGradientColors(
  { viewport }: Pick<Theme, 'viewport'>,
  backgroundColour: string | undefined,
): GradientColors {
  const own = viewport === Viewport.DESKTOP ? backgroundColour : undefined;
  return gradientFrom(own && parseColor(own) ? own : Colors.BLACK, OPACITIES);
}
