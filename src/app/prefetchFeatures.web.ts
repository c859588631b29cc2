import { featureChunk } from '#/components/lazy/featureChunk';
import { whenIdle } from '#/platform/idle/whenIdle';

/** The browser is also idle while the first screen waits for its content and images. */
const FIRST_SCREEN_HEAD_START = 1000;

/** Fetches the feature chunk, so that a tap doesn't wait and a lost connection strands nothing. */
export function prefetchFeatures(): void {
  setTimeout(() => whenIdle(featureChunk.load), FIRST_SCREEN_HEAD_START);
}
