import { useEffect } from 'react';
import { useObservable } from '#/lib/useObservable';
import type { Scene } from '../core/Scene';

/** Subscribes to a scene without transitions: each state settles as soon as it renders. */
export function useStillScene<Frame>(scene: Scene<Frame>): Frame {
  const image = useObservable(scene);
  useEffect(() => scene.settle(image), [scene, image]);
  return image;
}
