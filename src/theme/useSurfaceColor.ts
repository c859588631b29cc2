import { tint } from '#/lib/colors/tint';
import { useBackgroundColor } from './useBackgroundColor';

/** The colour of raised surfaces: sheets, notices and row groups. */
export function useSurfaceColor(): string {
  return tint(useBackgroundColor());
}
