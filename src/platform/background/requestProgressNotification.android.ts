import { PermissionsAndroid } from 'react-native';

/** Without the permission, the work continues unseen. */
export async function requestProgressNotification(): Promise<void> {
  await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS);
}
