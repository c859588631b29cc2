import { useEffect } from 'react';
import { useSlice } from '#/lib/useSlice';
import type { Scene } from '../core/Scene';

/** Follows a scene whose pictures stand as soon as they are drawn. */
export function useStillScene<Picture>(scene: Scene<Picture>): Picture {
  const picture = useSlice(scene);
  useEffect(() => scene.settle(picture), [scene, picture]);
  return picture;
}
