import type { Subscription } from '#/lib/Subscription';

export type NotificationData = Record<string, unknown>;

export interface LocalNotification {
  title?: string;
  body?: string;
  data?: NotificationData;
  /** Android sorts notifications into channels, which exist before they are used. */
  channelId: string;
}

/** What the application itself puts on the phone's list of notifications. */
export interface Notifications {
  isPermitted(): Promise<boolean>;
  /** Asks for alerts, badges and sounds; gives whether the user agreed. */
  requestPermission(): Promise<boolean>;
  setBadgeCount(count: number): Promise<void>;
  createChannel(id: string, name: string): Promise<void>;
  show(notification: LocalNotification): Promise<void>;
  /** Hears the data of a notification that this run has shown and the user presses. */
  onPressed(listener: (data: NotificationData) => void): Subscription;
}
