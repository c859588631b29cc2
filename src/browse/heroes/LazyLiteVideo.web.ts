import { type ComponentProps, createElement } from 'react';
import { featureChunk } from '#/base/featureChunk';
import { useObservable } from '#/lib/useObservable';
import type { LiteVideo } from './LiteVideo';

/** A preview is decoration: it waits for the prefetch, and the hero's image stays if that fails. */
export function LazyLiteVideo(props: ComponentProps<typeof LiteVideo>) {
  const Preview = useObservable(featureChunk.state).module?.featureViews.LiteVideo();
  return Preview ? createElement(Preview, props) : null;
}
