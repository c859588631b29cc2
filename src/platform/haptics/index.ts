import {
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
  selectionAsync,
} from 'expo-haptics';
import type { Haptics } from './types';

const notifications = {
  success: NotificationFeedbackType.Success,
  warning: NotificationFeedbackType.Warning,
  error: NotificationFeedbackType.Error,
};

const impacts = {
  light: ImpactFeedbackStyle.Light,
  medium: ImpactFeedbackStyle.Medium,
  heavy: ImpactFeedbackStyle.Heavy,
};

/** Ignores errors from devices without haptics. */
function quietly(tap: Promise<void>): void {
  tap.catch(() => {});
}

export const haptics: Haptics = {
  notification: kind => quietly(notificationAsync(notifications[kind])),
  impact: strength => quietly(impactAsync(impacts[strength])),
  selection: () => quietly(selectionAsync()),
};
