import { tint } from '#/lib/colors/tint';
import { useBackgroundColor } from '#/theme/useBackgroundColor';

/**
 * The side menu is tinted to look elevated; as a standalone screen it uses the normal background.
 */
export function useMenuColors(isSideMenu: boolean) {
  const background = useBackgroundColor();
  const surface = isSideMenu ? tint(background) : background;
  return { surface, footer: tint(surface) };
}
