import { NativeModules } from 'react-native';
import { settings } from '#/platform/settings';

/** Holds one subfolder per downloaded bundle. */
export const FOLDER_NAME = 'ota-bundles';

export const loadSdk = (): typeof import('react-native-ota-hot-update').default =>
  require('react-native-ota-hot-update').default;

/** The subfolder of the running bundle; undefined while the built-in bundle runs. */
export function getRunningBundleId(): string | undefined {
  if (!settings.switches.OTA_UPDATES_ENABLED) return undefined;
  const url: string | undefined = NativeModules.SourceCode?.getConstants().scriptURL;
  return url?.match(new RegExp(`/${FOLDER_NAME}/(\\d+)/`))?.[1];
}
