import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import type { UseAnnouncement } from './types';

/**
 * React Native ignores live regions on texts and scroll views, iPhones have none, and Android is
 * silent about one that appears together with its text.
 */
export const useAnnouncement: UseAnnouncement = (message, urgency = 'polite') => {
  useEffect(() => {
    if (!message || urgency === 'off') return;
    // iPhones drop a polite message that isn't queued while they speak.
    const options = { queue: urgency === 'polite' };
    AccessibilityInfo.announceForAccessibilityWithOptions(message, options);
  }, [message, urgency]);
};
