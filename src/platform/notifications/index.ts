import {
  AndroidImportance,
  addNotificationResponseReceivedListener,
  getPermissionsAsync,
  requestPermissionsAsync,
  scheduleNotificationAsync,
  setBadgeCountAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import type { Notifications } from './types';

/** The system reports remote messages in the same way; those have their own receiver. */
const shownIds = new Set<string>();
let lastId = 0;

// Without an answer the system keeps back what arrives while the application is open.
setNotificationHandler({
  handleNotification: async ({ request }) => {
    const isOwn = shownIds.has(request.identifier);
    return {
      shouldShowBanner: isOwn,
      shouldShowList: isOwn,
      shouldPlaySound: isOwn,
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
  onPressed: listener =>
    addNotificationResponseReceivedListener(({ notification: { request } }) => {
      if (shownIds.has(request.identifier)) listener(request.content.data ?? {});
    }),
};
