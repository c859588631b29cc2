import { featureChunk } from '#/base/featureChunk';
import { afterFirstScreen } from '#/platform/idle/firstScreen';

/** Fetches the feature chunk, so that a tap doesn't wait and a lost connection strands nothing. */
export function prefetchFeatures(): void {
  void afterFirstScreen().then(featureChunk.load);
}
