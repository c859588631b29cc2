import {
  AndroidImportance,
  addNotificationResponseReceivedListener,
  dismissAllNotificationsAsync,
  getPermissionsAsync,
  type NotificationTrigger,
  requestPermissionsAsync,
  scheduleNotificationAsync,
  setBadgeCountAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import type { Notifications } from './types';

/** Tracks local notifications: remote ones fire the same events but have their own handler. */
const shownIds = new Set<string>();
let lastId = 0;

/**
 * On iPhones, Batch lets this handler decide about its pushes. On Android it shows them itself, and
 * the trigger has no payload.
 */
const isFromBatch = (trigger: NotificationTrigger) =>
  trigger !== null && 'payload' in trigger && trigger.payload?.['com.batch'] !== undefined;

// Without a handler, a push from Firebase would also show itself in the foreground.
setNotificationHandler({
  handleNotification: async ({ request }) => {
    const isShown = shownIds.has(request.identifier) || isFromBatch(request.trigger);
    return {
      shouldShowBanner: isShown,
      shouldShowList: isShown,
      shouldPlaySound: isShown,
      shouldSetBadge: false,
    };
  },
});

export const notifications: Notifications = {
  isPermitted: async () => (await getPermissionsAsync()).granted,
  async requestPermission() {
    const ios = { allowAlert: true, allowBadge: true, allowSound: true };
    return (await requestPermissionsAsync({ ios })).granted;
  },
  async setBadgeCount(count) {
    await setBadgeCountAsync(count);
  },
  async createChannel(id, name) {
    await setNotificationChannelAsync(id, { name, importance: AndroidImportance.HIGH });
  },
  async show({ title, body, data, channelId }) {
    lastId += 1;
    const identifier = `shown-${Date.now()}-${lastId}`;
    shownIds.add(identifier);
    await scheduleNotificationAsync({
      identifier,
      content: { title, body, data },
      trigger: { channelId },
    });
  },
  dismissAll: dismissAllNotificationsAsync,
  onPressed: listener =>
    addNotificationResponseReceivedListener(({ notification: { request } }) => {
      if (shownIds.has(request.identifier)) listener(request.content.data ?? {});
    }),
};
