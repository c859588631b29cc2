/*
 * Carries the events, identities and user attributes of the shared mParticle provider to the SDK,
 * and turns the SDK's callbacks into promises. One consent flag, off at first, gates identities
 * and attributes, so setTrackingEnabled(true) must come before setUser or the user is dropped.
 * Events are not gated here; they rely on the SDK's own opt-out. Without a marketing provider
 * there is no SDK: events go nowhere and identity requests give false. Links that open the app
 * supply the campaign parameters until close.
 */
import { buildConfig } from '#/base/buildConfig';
import { isTablet } from '#/base/deviceType';
import { lateImports } from '#/base/lateImports';
import { store } from '#/base/store';
import { parseUrlParams } from '#/lib/parseUrlParams';
import type { Subscription } from '#/lib/Subscription';
import { links } from '#/platform/links';
import type { MParticleSdk, MParticleUser } from '#/platform/mParticle/types';
import { AccountSelectors } from '#/profiles/account/selectors';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { DeviceCategory } from '#/realm/vocabulary';
import { DynamicModules } from '../DynamicModules';
import { getAnalyticsPlatform } from '../getAnalyticsPlatform';
import { getMParticleMarketingProvider } from '../providerGuards';
import {
  type Identities,
  MParticleAnalyticsProvider,
} from '../providers/MParticleAnalyticsProvider';
import type { MParticleEventType } from '../providers/mParticleEvents';
import {
  type AnalyticsData,
  type AnalyticsService,
  AnalyticsServiceName,
  type AnalyticsUser,
} from '../types';
import { getUserIdentityMap } from './getUserIdentityMap';
import { mapScreenNameToViewName } from './mapScreenNameToViewName';

/**
 * Cuts the fragment off first, so that it can't end up in the last parameter's value. With
 * "?utm_source=mail&id=4#top", only utm_source "mail" is left.
 */
function getUTMParamsFromURL(url: string): Record<string, string> {
  const [withoutFragment = ''] = url.split('#', 1);
  const params = Object.entries(parseUrlParams(withoutFragment) ?? {});
  return Object.fromEntries(params.filter(([key]) => key.startsWith('utm_')));
}

/**
 * Object.entries gives numeric keys as strings, hence the conversion back to a code. Entries with
 * a non-numeric key or a non-string value are skipped, so a logout without identities sends an
 * empty request.
 */
function createIdentityRequest(sdk: MParticleSdk, identities: Identities = {}) {
  const request = new sdk.IdentityRequest();
  for (const [key, value] of Object.entries(identities)) {
    const code = Number(key);
    if (Number.isNaN(code) || typeof value !== 'string') continue;
    if (code === sdk.UserIdentityType.CustomerId) request.setCustomerID(value);
    else if (code === sdk.UserIdentityType.Email) request.setEmail(value);
    else request.setUserIdentity(value, code);
  }
  return request;
}

/** Built with or without consent; without it, the SDK is opted out. */
export class MParticleAnalyticsService
  extends MParticleAnalyticsProvider
  implements AnalyticsService
{
  readonly serviceName = AnalyticsServiceName.MPARTICLE;
  readonly serviceModule?: MParticleSdk;
  #linkSubscription?: Subscription;
  #isTrackingAllowed = false;

  constructor() {
    const provider = getMParticleMarketingProvider();
    // Kept in a local because "this" can't be used before super().
    const sdk = provider && DynamicModules.mParticle();
    super({
      settings: (sdk && provider.settings) ?? {},
      userIdentityKeyMap: sdk && getUserIdentityMap(sdk),
    });
    this.serviceModule = sdk;
    // Must follow super(), which is when the private fields come into being.
    if (sdk) this.#initURLHandling();
  }

  async setTrackingEnabled(isAllowed: boolean): Promise<void> {
    // Set before the SDK is asked, since the getOptOut callback reads it later. If consent is
    // given and then withdrawn before the callback runs, the callback finds false and leaves the
    // SDK opted out.
    this.#isTrackingAllowed = isAllowed;
    const sdk = this.serviceModule;
    if (!isAllowed) sdk?.setOptOut(true);
    // Consent may be withdrawn before the SDK responds.
    else
      sdk?.getOptOut(isOptedOut => isOptedOut && this.#isTrackingAllowed && sdk.setOptOut(false));
    // With mParticle's Firebase kit, there is no Firebase service to do this.
    if (SupportedFeatures.dynamic.enableMParticleFirebase) {
      await DynamicModules.firebase().analytics?.setAnalyticsCollectionEnabled(isAllowed);
    }
  }

  override async setUser(user: AnalyticsUser): Promise<void> {
    // The SDK's opt-out stops events, but not identity requests.
    if (this.#isTrackingAllowed) await super.setUser(user);
  }

  /**
   * Clearing the flag also stops a getOptOut callback that is still pending from opting the SDK
   * in.
   */
  close(): void {
    this.#isTrackingAllowed = false;
    this.#linkSubscription?.remove();
  }

  protected override mParticleIdentityLogIn(identities: Identities): Promise<boolean> {
    return this.#requestIdentity('login', identities);
  }

  protected override mParticleIdentityLogOut(): Promise<boolean> {
    return this.#requestIdentity('logout');
  }

  protected override mParticleLogEvent(
    name: string,
    type: MParticleEventType,
    attributes?: AnalyticsData,
  ): void {
    this.serviceModule?.logEvent(name, type, attributes);
  }

  protected override mParticleLogPageView(name: string, attributes?: AnalyticsData): void {
    this.serviceModule?.logScreenEvent(name, attributes);
  }

  /**
   * Rejects if there is no SDK or no user, so a caller can tell this from a user without
   * identities.
   */
  protected override async mParticleGetCurrentUserIdentities(): Promise<Identities> {
    const user = await this.#getCurrentUser();
    if (!user) throw new Error('mParticle has no current user');
    return new Promise(resolve => user.getUserIdentities(resolve));
  }

  protected override async mParticleSetUserAttribute(key: string, value: string): Promise<void> {
    if (this.#isTrackingAllowed) (await this.#getCurrentUser())?.setUserAttribute?.(key, value);
  }

  /** An account's id is its email address. */
  protected override async getUserIdentifierEmail(): Promise<string | undefined> {
    return AccountSelectors.getAccountInformationState(store.getState())?.data?.id;
  }

  /**
   * The screen is read anew for each call. Without one, pageType and url are left out rather than
   * sent empty. A realm "qor.vantor" gives the service "vantor".
   */
  protected override getUniversalEventData(): AnalyticsData {
    const screen = lateImports.NavigationState.componentTrackingName;
    return {
      ...(screen && { pageType: screen.toLowerCase(), url: screen }),
      platform: getAnalyticsPlatform(),
      service: buildConfig.NORV_REALM.split('.')[1],
      device_type: isTablet ? DeviceCategory.TABLET : DeviceCategory.MOBILE,
    };
  }

  protected override mapViewName(name: string): string {
    return mapScreenNameToViewName(name);
  }

  async #getCurrentUser(): Promise<MParticleUser | null | undefined> {
    const sdk = this.serviceModule;
    return sdk && new Promise(resolve => sdk.Identity.getCurrentUser(resolve));
  }

  /**
   * An error reported by the SDK resolves to false instead of rejecting.
   */
  async #requestIdentity(method: 'login' | 'logout', identities?: Identities): Promise<boolean> {
    const sdk = this.serviceModule;
    if (!sdk) return false;
    const request = createIdentityRequest(sdk, identities);
    return new Promise(resolve => sdk.Identity[method](request, error => resolve(!error)));
  }

  /**
   * The initial URL covers a launch by a link, and the listener covers links that arrive while the
   * app runs.
   */
  #initURLHandling(): void {
    const handleURL = (url: string | null) => {
      if (url) void this.setUTMParameters(getUTMParamsFromURL(url));
    };
    links.getInitialUrl().then(handleURL, () => {
      // The events merely lack their campaign.
    });
    this.#linkSubscription = links.addListener(handleURL);
  }
}
