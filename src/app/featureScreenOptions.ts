import { webBrowserOptions } from '#/components/web/webBrowserOptions';
import { TOP_BAR_HIDDEN } from '#/navigation/presets';
import { Screens } from '#/navigation/Screens';
import type { StaticOptions } from '#/platform/navigation/types';

/** The static `options` of feature screens, which the browser needs before it has their code. */
export const featureScreenOptions: Record<string, () => StaticOptions> = {
  [Screens.VIDEO_OVERLAY]: () => TOP_BAR_HIDDEN,
  [Screens.WEB_BROWSER]: () => webBrowserOptions,
};
