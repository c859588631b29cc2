import { useEffect } from 'react';
import type { Chunk } from '#/lib/Chunk';
import { useObservable } from '#/lib/useObservable';

/** Loads a chunk and subscribes to its state. */
export function useChunk<Module>(chunk: Chunk<Module>) {
  useEffect(() => {
    void chunk.load();
  }, [chunk]);
  return useObservable(chunk.state);
}
