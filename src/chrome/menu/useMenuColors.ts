import { useBackgroundColor } from '#/theme/useBackgroundColor';
import { tint } from '#/uikit/colors/tint';

/** The side menu lies a little above the screens; as a screen of its own it is one of them. */
export function useMenuColors(isSideMenu: boolean) {
  const background = useBackgroundColor();
  const surface = isSideMenu ? tint(background) : background;
  return { surface, footer: tint(surface) };
}
