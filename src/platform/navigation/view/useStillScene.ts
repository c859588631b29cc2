import { useEffect } from 'react';
import { useObservable } from '#/lib/useObservable';
import type { Scene } from '../core/Scene';

/** Follows a scene whose pictures stand as soon as they are drawn. */
export function useStillScene<Picture>(scene: Scene<Picture>): Picture {
  const picture = useObservable(scene);
  useEffect(() => scene.settle(picture), [scene, picture]);
  return picture;
}
