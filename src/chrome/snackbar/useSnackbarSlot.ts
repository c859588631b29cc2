import { useLayoutEffect, useState } from 'react';

const takenSlots = new Set<number>();

/**
 * Reserves the lowest free position in the stack of snackbars. A snackbar keeps its position, so
 * that its button doesn't move away from under a finger.
 */
export function useSnackbarSlot(): number {
  const [slot, setSlot] = useState(0);
  useLayoutEffect(() => {
    let free = 0;
    while (takenSlots.has(free)) free += 1;
    takenSlots.add(free);
    setSlot(free);
    return () => void takenSlots.delete(free);
  }, []);
  return slot;
}
