/*
 * Builds two differently shaped records from one call: the tag's `link` gets the event data nested
 * under `data`, while the array gets it spread flat. `setUser` stores the user id and country, and
 * `track` adds them to later events until `unsetUser` clears them. The array is written even when
 * the tag is absent or switched off. Sign-in and sign-out records skip the name overrides that
 * `track` applies.
 */
import { getPageTag, type TealiumTag } from '#/platform/tealium';
import { AnalyticsProviderCommon } from '../AnalyticsProviderCommon';
import { NavigationEvents, SignupEvents, UserEvents } from '../events';
import type { AnalyticsData, AnalyticsEventOverride, AnalyticsUser } from '../types';

/** Reports each event twice: to the tag library, and as a record in the caller's array. */
export class TealiumAnalyticsProvider extends AnalyticsProviderCommon {
  /**
   * The caller's own array, appended to in place, so the caller sees new records without asking
   * for them.
   */
  readonly appEventData: AnalyticsData[];
  readonly utag?: TealiumTag;
  readonly disableUtagLogging: boolean;
  #user: { userId?: string; country?: string } = {};

  constructor(
    globalEvents: AnalyticsEventOverride[] | undefined,
    appEventData: AnalyticsData[],
    utag = getPageTag(),
    disableUtagLogging = false,
  ) {
    super(globalEvents);
    this.appEventData = appEventData;
    this.utag = utag;
    this.disableUtagLogging = disableUtagLogging;
  }

  shouldLogUtag(): boolean {
    // Evaluated for each call; the type check covers both a missing tag and a tag without `link`.
    return typeof this.utag?.link === 'function' && !this.disableUtagLogging;
  }

  track(event: string, data?: AnalyticsData): void {
    const name = this.getEventOverrideName(event);
    if (!name) return;
    const { userId, country } = this.#user;
    // Empty fields are left out here instead of being sent as `undefined`: with no data and no
    // user, the tag gets just `tealium_event`.
    this.#link(name, {
      ...(data && { data }),
      ...(userId && { userId }),
      ...(country && { country }),
    });
    // Spread order decides clashes: `userId` and `country` replace the same keys in `data`,
    // whereas an `event` key in `data` would replace the name.
    this.appEventData.push({ event: name, ...data, userId, country });
  }

  setUser({ id: userId, userType, environment, country }: AnalyticsUser): void {
    this.#user = { userId, country };
    this.#link(UserEvents.SET_USER, { userId, userType, environment, country });
    this.appEventData.push({ event: UserEvents.SET_USER, userId, userType, environment });
  }

  unsetUser(): void {
    this.#user = {};
    // Explicit nulls keep the keys present in the sign-out record, unlike the omitted fields in
    // `track`.
    const user = { userId: null, userType: null, environment: null };
    this.#link(UserEvents.UNSET_USER, { ...user, country: null });
    this.appEventData.push({ event: UserEvents.UNSET_USER, ...user });
  }

  trackGeneralNavigation({
    previousView,
    currentView,
    isBackwardsNavigation,
  }: AnalyticsData): void {
    this.track(NavigationEvents.GENERAL, { previousView, currentView, isBackwardsNavigation });
  }

  signUpCompleted({ email }: AnalyticsData): void {
    this.track(SignupEvents.SIGNUP_COMPLETED, { id: email });
  }

  #link(name: string, fields: AnalyticsData): void {
    if (this.shouldLogUtag()) this.utag?.link?.({ tealium_event: name, ...fields });
  }
}
