/*
 * Connects the shared Amplitude provider to the native SDK by overriding its `amplitude...` hooks.
 * The constructor finds the realm's settings, starts the SDK and sends the device properties
 * through the same identify hook. Without an API key `serviceModule` stays undefined, and the
 * optional calls in the hooks then do nothing. SDK promises are not awaited; their rejections end
 * in `report`.
 */
import { isIos, isTablet } from '#/base/deviceType';
import { LoggerService } from '#/base/logging/LoggerService';
import type { AmplitudeSdk } from '#/platform/amplitude/types';
import { DeviceCategory, DeviceTypes } from '#/realm/vocabulary';
import { DynamicModules } from '../DynamicModules';
import {
  AmplitudeServerZone,
  getMarketingProviders,
  isAmplitudeMarketingProvider,
} from '../providerGuards';
import { AmplitudeAnalyticsProvider } from '../providers/AmplitudeAnalyticsProvider';
import { type AnalyticsData, type AnalyticsService, AnalyticsServiceName } from '../types';

/**
 * Used as the `catch` handler of the SDK calls, so a failure is logged and the caller neither
 * waits for it nor learns of it.
 */
const report = (payload: unknown) =>
  LoggerService.logError({
    message: `${AnalyticsServiceName.AMPLITUDE}: SDK call failed`,
    payload,
  });

/**
 * Numbers and booleans keep their type; other values become text, so 3 stays 3 while `['a', 'b']`
 * becomes `'a,b'`.
 */
const toProperty = (value: unknown) =>
  typeof value === 'number' || typeof value === 'boolean' ? value : String(value);

/** Built with or without consent; without it, the SDK is opted out. */
export class AmplitudeAnalyticsService
  extends AmplitudeAnalyticsProvider
  implements AnalyticsService
{
  readonly serviceName = AnalyticsServiceName.AMPLITUDE;
  readonly serviceModule?: AmplitudeSdk;
  serviceUserId: string | undefined;

  constructor(isTrackingAllowed = false) {
    super();
    const settings = getMarketingProviders().find(isAmplitudeMarketingProvider)?.settings;
    if (!settings?.apiKey) return;
    this.serviceModule = DynamicModules.amplitude();
    // `optOut` is the inverse of the consent flag, so the default argument starts the SDK opted
    // out.
    this.serviceModule
      ?.init(settings.apiKey, {
        trackingSessionEvents: true,
        serverZone: settings.serverZone ?? AmplitudeServerZone.US,
        optOut: !isTrackingAllowed,
      })
      .catch(report);
    this.amplitudeIdentify({
      platform: isIos ? DeviceTypes.IOS : DeviceTypes.ANDROID,
      device_type: isTablet ? DeviceCategory.TABLET : DeviceCategory.MOBILE,
    });
  }

  setTrackingEnabled(isAllowed: boolean): void {
    this.setOptOut(!isAllowed);
  }

  protected override amplitudeTrack(name: string, data?: AnalyticsData): void {
    this.serviceModule?.track(name, data).catch(report);
  }

  protected override amplitudeSetUserId(id?: string): void {
    // An empty string counts as no user, both in the field and in what the SDK receives.
    this.serviceUserId = id || undefined;
    this.serviceModule?.setUserId(this.serviceUserId).catch(report);
  }

  protected override amplitudeReset(): void {
    this.serviceUserId = undefined;
    // Amplitude's reset also gives the device a new id, so later events are not tied to the
    // previous user.
    this.serviceModule?.reset().catch(report);
  }

  protected override amplitudeSetOptOut(isOptedOut: boolean): void {
    this.serviceModule?.setOptOut(isOptedOut).catch(report);
  }

  protected override amplitudeIdentify(properties: AnalyticsData): void {
    // Filtered before conversion, because `String` would turn a missing value into the text
    // `'null'` or `'undefined'`. `{ a: null, b: 0, c: 'x' }` becomes `{ b: 0, c: 'x' }`: zero,
    // false and empty strings are kept.
    const entries = Object.entries(properties)
      .filter(([, value]) => value !== undefined && value !== null)
      .map(([key, value]) => [key, toProperty(value)]);
    this.serviceModule?.identify(Object.fromEntries(entries)).catch(report);
  }
}
