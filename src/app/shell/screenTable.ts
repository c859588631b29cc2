import { Screens } from '#/navigation/Screens';
import { Splash } from '#/navigation/splash/Splash';
import type { ScreenComponent } from '#/platform/navigation/types';

/** Every screen under its name. */
export const screenTable: [name: string, load: () => ScreenComponent][] = [
  [Screens.SPLASH, () => Splash],
];
