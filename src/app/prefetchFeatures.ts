/** On a phone the features are part of the bundle. */
export function prefetchFeatures(): void {}
