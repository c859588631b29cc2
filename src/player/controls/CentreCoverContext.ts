import { createContext, useContext, useEffect } from 'react';

/** Adds to the number of overlays that may cover the centre of the video. */
export const CentreCoverContext = createContext<((change: number) => void) | undefined>(undefined);

/** Moves the playback buttons from the centre of the video to the bottom row while mounted. */
export function useCoverCentre(): void {
  const addCover = useContext(CentreCoverContext);
  useEffect(() => {
    addCover?.(1);
    return () => addCover?.(-1);
  }, [addCover]);
}
