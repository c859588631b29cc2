/*
 * Starts the Adjust SDK with the realm's app token and forwards events with their data flattened
 * into string parameters. The constructor does the whole setup and leaves early when the module or
 * the token is missing. The advertising id arrives through a callback, so `serviceUserId` can
 * still be undefined after construction. Signing in or out changes nothing here.
 */
import { isIos } from '#/base/deviceType';
import { isProdEnv } from '#/base/environment';
import { DependencyManager } from '#/realm/DependencyManager';
import { DynamicModules } from '../DynamicModules';
import { type AnalyticsData, type AnalyticsService, AnalyticsServiceName } from '../types';
import { toFlatParameters } from './toFlatParameters';

/** The event name is used as Adjust's event token, so realms map events through the overrides. */
export class AdjustAnalyticsService implements AnalyticsService {
  readonly serviceName = AnalyticsServiceName.ADJUST;
  readonly serviceModule = DynamicModules.adjust();
  /** The advertising id: Adjust knows devices, not users. */
  serviceUserId: string | undefined;

  constructor() {
    const { adjustAppToken, facebookId } = DependencyManager.getInstance()?.appSettings ?? {};
    if (!this.serviceModule || !adjustAppToken) return;
    const { Adjust, AdjustConfig } = this.serviceModule;
    // The SDK reports a missing id as null, which is stored as `undefined` to match the field.
    const keepId = (id: string | null) => {
      this.serviceUserId = id ?? undefined;
    };
    if (isIos) Adjust.getIdfa(keepId);
    else Adjust.getGoogleAdId(keepId);

    // Adjust keeps sandbox traffic apart from production figures, so test builds must not use the
    // production value.
    const environment = isProdEnv()
      ? AdjustConfig.EnvironmentProduction
      : AdjustConfig.EnvironmentSandbox;
    const config = new AdjustConfig(adjustAppToken, environment);
    if (facebookId) config.setFbAppId(facebookId);
    // The SDK remembers an earlier withdrawal across launches.
    Adjust.enable();
    Adjust.initSdk(config);
  }

  track(event: string, data?: AnalyticsData): void {
    if (!this.serviceModule) return;
    const adjustEvent = new this.serviceModule.AdjustEvent(event);
    for (const [key, value] of Object.entries(toFlatParameters(data))) {
      // Callback parameters are strings in Adjust, so a value of 1 is sent as `'1'`.
      adjustEvent.addCallbackParameter(key, String(value));
    }
    this.serviceModule.Adjust.trackEvent(adjustEvent);
  }

  setUser(): void {}

  unsetUser(): void {}

  close(isTrackingAllowed: boolean): void {
    // With tracking still allowed, closing leaves the SDK running.
    if (!isTrackingAllowed) this.serviceModule?.Adjust.disable();
  }
}
