import { useEffect, useState } from 'react';
import { keyboard } from '.';

/** Always false in a browser, which has no keyboard events. */
export function useIsKeyboardOpen(): boolean {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    const subscriptions = [
      keyboard.onShow(() => setOpen(true)),
      keyboard.onHide(() => setOpen(false)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return isOpen;
}
