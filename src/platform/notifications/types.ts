import type { Subscription } from '#/lib/Subscription';

export type NotificationData = Record<string, unknown>;

export interface LocalNotification {
  title?: string;
  body?: string;
  data?: NotificationData;
  /** The Android notification channel; it must be created before use. */
  channelId: string;
}

/** Local notifications. */
export interface Notifications {
  isPermitted(): Promise<boolean>;
  /** Requests permission for alerts, badges and sounds; resolves to whether it was granted. */
  requestPermission(): Promise<boolean>;
  setBadgeCount(count: number): Promise<void>;
  createChannel(id: string, name: string): Promise<void>;
  show(notification: LocalNotification): Promise<void>;
  /** Removes everything that the app has in the notification centre, pushes included. */
  dismissAll(): Promise<void>;
  /** Emits a notification's data when the user taps one that was shown since launch. */
  onPressed(listener: (data: NotificationData) => void): Subscription;
}
