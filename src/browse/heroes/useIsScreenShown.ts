import { useEffect, useState } from 'react';
import { navigation } from '#/platform/navigation';

/** Whether a screen is in front; any modal covers it. */
export function useIsScreenShown(componentId: string): boolean {
  const [isShown, setShown] = useState(true);
  useEffect(() => {
    const subscription = navigation.onCommandStarted(command => {
      if (command === 'showModal') setShown(false);
      else if (command === 'dismissModal') setShown(true);
    });
    return () => subscription.remove();
  }, []);
  useEffect(() => {
    const subscription = navigation.bindComponent(componentId, {
      componentDidAppear: () => setShown(true),
      componentDidDisappear: () => setShown(false),
    });
    return () => subscription.remove();
  }, [componentId]);
  return isShown;
}
