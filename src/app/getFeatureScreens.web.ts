import { featureChunk } from '#/base/featureChunk';
import { lazyScreen } from '#/components/lazy/lazyScreen';
import { Screens } from '#/navigation/Screens';
import { VideoOverlayPlaceholder } from '#/player/host/VideoOverlayPlaceholder';
import { featureScreenOptions } from './featureScreenOptions';
import type { ScreenTable } from './screenTable';

/** A placeholder for every screen name: only the chunk knows which screens it has. */
export function getFeatureScreens(): ScreenTable {
  const createPlaceholder = (name: string) =>
    lazyScreen(featureChunk, ({ featureScreens }) => featureScreens[name]?.(), {
      options: featureScreenOptions[name]?.(),
      Placeholder: name === Screens.VIDEO_OVERLAY ? VideoOverlayPlaceholder : undefined,
    });
  return Object.fromEntries(
    Object.values(Screens).map(name => [name, () => createPlaceholder(name)]),
  );
}
