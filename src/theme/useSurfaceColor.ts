import { tint } from '#/uikit/colors/tint';
import { useBackgroundColor } from './useBackgroundColor';

/** The colour of what lies over the background: sheets, notices, groups of rows. */
export function useSurfaceColor(): string {
  return tint(useBackgroundColor());
}
