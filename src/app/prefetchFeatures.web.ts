import { featureChunk } from '#/components/lazy/featureChunk';
import { whenIdle } from '#/platform/idle/whenIdle';

/** Fetches the feature chunk, so that a tap doesn't wait and a lost connection strands nothing. */
export function prefetchFeatures(): void {
  whenIdle(featureChunk.load);
}
