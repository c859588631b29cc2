import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { device } from '#/platform/device';

/**
 * Whether a screen reader is on. Always false in browsers, which don't expose it and reach
 * everything by keyboard.
 */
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
