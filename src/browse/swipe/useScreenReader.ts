import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { device } from '#/platform/device';

/** Whether somebody listens to the screen. A browser doesn't tell, and its keyboard reaches all. */
export function useScreenReader(): boolean {
  const [isOn, setOn] = useState(false);
  useEffect(() => {
    if (device.isBrowser) return undefined;
    AccessibilityInfo.isScreenReaderEnabled().then(setOn, () => setOn(false));
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', setOn);
    return () => subscription.remove();
  }, []);
  return isOn;
}
