import { AccessibilityInfo } from 'react-native';
import type { WatchActivity } from './types';

export const watchActivity: WatchActivity = (_view, { onScreenReaderChange }) => {
  let isOver = false;
  const subscription = AccessibilityInfo.addEventListener(
    'screenReaderChanged',
    onScreenReaderChange,
  );
  AccessibilityInfo.isScreenReaderEnabled().then(
    isOn => isOver || onScreenReaderChange(isOn),
    // Without an answer there is nobody to whom it would make a difference.
    () => {},
  );
  return () => {
    isOver = true;
    subscription.remove();
  };
};
