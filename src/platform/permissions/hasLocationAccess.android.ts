import { PermissionsAndroid } from 'react-native';

export const hasLocationAccess = (): Promise<boolean> =>
  PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION);
