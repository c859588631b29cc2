import { useEffect, useState } from 'react';
import { eventBus } from '#/base/eventBus';

/** Emitted when the user presses into the chat's input, whether or not a keyboard opens. */
export const KEYBOARD_SHOWN = 'KEYBOARD_SHOWN';

/** Keeps the listener of the first render. */
export function useKeyboardListener(listener: () => void): void {
  const [first] = useState(() => listener);
  useEffect(() => {
    const subscription = eventBus.on(KEYBOARD_SHOWN, first);
    return () => subscription.remove();
  }, [first]);
}
