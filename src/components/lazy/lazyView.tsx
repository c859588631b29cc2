import { type ComponentType, createElement, type ReactNode, useEffect } from 'react';
// biome-ignore lint/style/noRestrictedImports: a type only.
import type { featureViews } from '#/app/featureTable';
import { featureChunk } from '#/base/featureChunk';
import { useObservable } from '#/lib/useObservable';
import { ErrorState } from '../ErrorState';

type Views = typeof featureViews;
type View<Name extends keyof Views> = ReturnType<Views[Name]>;

/**
 * A view of the feature chunk, for a `.web` file; see `app/featureTable.ts`. Renders `placeholder`
 * until the chunk has loaded, and an error with Retry if it can't be.
 */
export function lazyView<Name extends keyof Views>(name: Name, placeholder: ReactNode = null) {
  // biome-ignore lint/correctness/noComponentHookFactories: called at module level, never in a render.
  return function LazyView(props: object) {
    const { module, hasFailed } = useObservable(featureChunk.state);
    useEffect(() => void featureChunk.load(), []);
    if (module) return createElement(module.featureViews[name]() as ComponentType, props);
    if (!hasFailed) return placeholder;
    return <ErrorState isFullScreen={false} onRetry={featureChunk.load} showDownloads={false} />;
  } as unknown as View<Name>;
}
