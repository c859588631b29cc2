/*
 * Records events and user changes as objects pushed onto the data layer given to the constructor.
 * `setUser` stores the user type, which `track` then adds to later events until `unsetUser` clears
 * it. Two modes shape an event: GA4 spreads its fields beside the label, and the other form nests
 * them unless flattening is on.
 */
import { AnalyticsProviderCommon } from '../AnalyticsProviderCommon';
import { NavigationEvents, SignupEvents } from '../events';
import type { AnalyticsData, AnalyticsEventOverride, AnalyticsUser } from '../types';

/**
 * An override's name is sent as it is; otherwise 'play' becomes 'norv_play'.
 */
const getLabel = (name: string, isOverridden: boolean) => (isOverridden ? name : `norv_${name}`);

/** Pushes events onto a tag manager's data layer. */
export class GoogleAnalyticsProvider extends AnalyticsProviderCommon {
  readonly dataLayer: AnalyticsData[];
  /** Spreads an event's data instead of nesting it under the event's name. */
  readonly flattenEvents: boolean;
  readonly useGA4: boolean;
  #userType: AnalyticsUser['userType'];

  constructor(
    dataLayer: AnalyticsData[],
    flattenEvents = false,
    useGA4 = false,
    globalEvents?: AnalyticsEventOverride[],
  ) {
    super(globalEvents);
    this.dataLayer = dataLayer;
    this.flattenEvents = flattenEvents;
    this.useGA4 = useGA4;
  }

  track(event: string, data?: AnalyticsData): void {
    const name = this.getEventOverrideName(event);
    if (!name) return;
    const isOverridden = this.checkIfItsOverridden(event);
    // The data is spread first, so a `userType` in it gives way to the stored one, even if that is
    // undefined.
    const fields = { ...data, userType: this.#userType };
    if (!this.useGA4) {
      // For 'play' with `{ id: 1 }`, nesting gives `play: { id: 1, userType }` and flattening puts
      // `id` and `userType` beside `event`.
      const body = this.flattenEvents ? fields : { [name]: fields };
      this.dataLayer.push({ event: getLabel(name, isOverridden), ...body });
      return;
    }
    try {
      this.trackGA4(name, fields, isOverridden);
    } catch {
      // The tag manager runs its tags inside `push`; their errors aren't the caller's concern.
    }
  }

  trackGA4(name: string, fields: AnalyticsData, isOverridden = false): void {
    this.dataLayer.push({ event: getLabel(name, isOverridden), ...fields });
  }

  setUser({ id, userType, environment }: AnalyticsUser): void {
    this.#userType = userType;
    this.dataLayer.push({ userId: id, userType, environment });
  }

  unsetUser(): void {
    this.#userType = undefined;
    // Explicit nulls are needed because a tag manager's data layer merges pushes: leaving the keys
    // out would keep the previous user's values.
    this.dataLayer.push({ userId: null, userType: null, environment: null });
  }

  trackGeneralNavigation(data: AnalyticsData): void {
    const { previousView, currentView, isBackwardsNavigation, appVersion } = data;
    this.track(NavigationEvents.GENERAL, {
      previousView,
      currentView,
      isBackwardsNavigation,
      appVersion,
    });
  }

  signUpCompleted({ email }: AnalyticsData): void {
    this.track(SignupEvents.SIGNUP_COMPLETED, { id: email });
  }
}
