import { AccessibilityInfo } from 'react-native';
import type { GetRevealProps, WatchActivity } from './types';

export const watchActivity: WatchActivity = (_view, { onScreenReaderChange }) => {
  let isOver = false;
  const subscription = AccessibilityInfo.addEventListener(
    'screenReaderChanged',
    onScreenReaderChange,
  );
  AccessibilityInfo.isScreenReaderEnabled().then(
    isOn => isOver || onScreenReaderChange(isOn),
    // If the query fails, assume that no screen reader is running.
    () => {},
  );
  return () => {
    isOver = true;
    subscription.remove();
  };
};

export const getRevealProps: GetRevealProps = (label, onReveal) => ({
  accessible: true,
  accessibilityLabel: label,
  accessibilityRole: 'button',
  focusable: true,
  // Neither iPhones nor Android send a touch with these.
  onAccessibilityTap: onReveal,
  onClick: onReveal,
});
