import { device } from '#/platform/device';
import { buildConfig } from './buildConfig';

function getLocale(): string {
  const [locale] = device.locales;
  return locale ? `${locale.languageCode}_${locale.regionCode}` : '';
}

/** Device and app information. The second group of fields is undefined until `init` has run. */
export class DeviceInfo {
  static readonly appName = device.appName;
  static readonly appVersion = device.appVersion;
  static readonly brand = device.brand;
  static readonly buildNumber = String(buildConfig.NORV_BUILD_NUMBER);
  static readonly bundleId = device.bundleId;
  static readonly codeVersion = buildConfig.NORV_CODE_VERSION;
  static readonly deviceCountry = device.country;
  static readonly deviceID = device.modelId;
  static readonly deviceLocale = getLocale();
  static readonly hasNotch = device.hasNotch;
  static readonly hasDynamicIsland = device.hasDynamicIsland;
  static readonly isTablet = device.isTablet;
  static readonly model = device.model;
  static readonly os = device.systemName;
  static readonly osVersion = device.systemVersion;
  static readonly storeBuildNumber = device.storeBuildNumber;

  static apiLevel?: number;
  static deviceBrandAndModel?: string;
  static deviceName?: string;
  static isPipSupported?: boolean;
  static isEmulator?: boolean;
  static manufacturer?: string;
  static userAgent?: string;
  static uuid?: string;
  /** In bytes. */
  static memory?: number;

  static get timezone(): string {
    return device.timezone;
  }

  /** Whether the screen has a notch or a Dynamic Island. */
  static get hasTopInset(): boolean {
    return DeviceInfo.hasNotch || DeviceInfo.hasDynamicIsland;
  }

  static getLocale = getLocale;

  static async init(): Promise<void> {
    DeviceInfo.apiLevel = await device.getApiLevel();
    DeviceInfo.deviceBrandAndModel = `${device.brand} ${device.model}`;
    DeviceInfo.deviceName = await device.getDeviceName();
    DeviceInfo.isPipSupported = await device.isPictureInPictureSupported();
    DeviceInfo.isEmulator = await device.isEmulator();
    DeviceInfo.manufacturer = await device.getManufacturer();
    DeviceInfo.userAgent = await device.getUserAgent();
    DeviceInfo.uuid = await device.getUniqueId();
    DeviceInfo.memory = await device.getTotalMemory();
  }
}
