import { useEffect, useState } from 'react';
import { navigation } from '#/platform/navigation';

/** Whether a screen is on top, with no pushed screen or modal covering it. */
export function useIsScreenShown(componentId: string): boolean {
  const [isInFront, setInFront] = useState(true);
  const [isCovered, setCovered] = useState(false);
  useEffect(() => {
    const subscription = navigation.onCommandStarted(command => {
      if (command === 'showModal') setCovered(true);
      else if (command === 'dismissModal') setCovered(false);
    });
    return () => subscription.remove();
  }, []);
  useEffect(() => {
    const subscription = navigation.bindComponent(componentId, {
      componentDidAppear: () => {
        setInFront(true);
        setCovered(false);
      },
      componentDidDisappear: () => setInFront(false),
    });
    return () => subscription.remove();
  }, [componentId]);
  return isInFront && !isCovered;
}
