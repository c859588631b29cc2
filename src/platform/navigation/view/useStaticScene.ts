import { useEffect } from 'react';
import { useObservable } from '#/lib/useObservable';
import type { Scene } from '../core/Scene';

/** Subscribes to a scene without transitions: each state settles as soon as it renders. */
export function useStaticScene<Frame>(scene: Scene<Frame>): Frame {
  const state = useObservable(scene);
  useEffect(() => scene.settle(state), [scene, state]);
  return state;
}
