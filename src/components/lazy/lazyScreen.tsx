import { type ComponentType, useEffect, useState } from 'react';
import type { Chunk } from '#/lib/Chunk';
import { useObservable } from '#/lib/useObservable';
import { navigation } from '#/platform/navigation';
import type { HostProps, ScreenComponent, StaticOptions } from '#/platform/navigation/types';
import { type PlaceholderProps, ScreenPlaceholder } from './ScreenPlaceholder';

interface LazyScreenConfig {
  options?: StaticOptions;
  /** Rendered until the chunk arrives. It decides when to load it. */
  Placeholder?: ComponentType<PlaceholderProps>;
}

/** A screen whose code is in a chunk. Once the chunk has loaded, it renders without a delay. */
export function lazyScreen<Module>(
  chunk: Chunk<Module>,
  select: (module: Module) => ScreenComponent | undefined,
  { options, Placeholder = ScreenPlaceholder }: LazyScreenConfig = {},
): ScreenComponent {
  // biome-ignore lint/correctness/noComponentHookFactories: called once per screen, never in a render.
  function LazyScreen(props: HostProps) {
    const { componentId, componentName } = props;
    const { module, hasFailed } = useObservable(chunk.state);
    const [isLate] = useState(!module);
    // Runs after the screen's own effects, in which it subscribes.
    useEffect(() => {
      if (isLate && module) navigation.replayDidAppear(componentId);
    }, [componentId, isLate, module]);

    if (!module) {
      return <Placeholder componentId={componentId} hasFailed={hasFailed} load={chunk.load} />;
    }
    const Screen = select(module);
    if (!Screen) throw new Error(`No screen is registered as "${componentName}"`);
    return <Screen {...props} />;
  }
  return Object.assign(LazyScreen, { options });
}
