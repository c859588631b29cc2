/*
 * Sends events, errors and user identities to mParticle through overridable hooks, whose defaults
 * have no effect. Identities pass through three forms: the user becomes named identifiers, the
 * settings map these to identity types, and `userIdentityKeyMap` turns the types into SDK codes.
 * `setUser` logs in when the identifiers differ from the current ones, and
 * `#mergeWithUniversalData` then adds the stored account, profile and realm ids to events.
 * `setUser` therefore has to resolve before an event can count on the new ids.
 */
import { isRecord } from '#/lib/isRecord';
import { AnalyticsProviderCommon } from '../AnalyticsProviderCommon';
import { NavigationEvents, PreferencesEvents, SearchEvents } from '../events';
import {
  getIdentitySettings,
  isMParticleSettingIdentityType,
  isUserIdentifier,
  type MParticleSettings,
  SettingUserProfileEmail,
  UserIdentifier,
} from '../mParticleVocabulary';
import {
  ANALYTICS_USER_TYPES,
  type AnalyticsData,
  type AnalyticsEventOverride,
  type AnalyticsUser,
  AnalyticsUserType,
} from '../types';
import {
  isViewName,
  MParticleEventType,
  MParticleUserAttributeKey,
  MParticleViewName,
} from './mParticleEvents';

/** Keyed by the SDK's identity type codes. */
export type Identities = Partial<Record<string, string>>;
type Identifiers = Partial<Record<UserIdentifier, string>>;

interface Options {
  settings: MParticleSettings;
  /** Maps each identity type to the SDK's code for it. */
  userIdentityKeyMap?: Partial<Record<string, number | string>>;
  globalEvents?: AnalyticsEventOverride[];
}

const UTM_PREFIX = 'utm_';
const PREFERENCE_EVENTS = new Set<string>(Object.values(PreferencesEvents));
const NAVIGATION_EVENTS = new Set<string>(Object.values(NavigationEvents));
/** A null user type isn't among them: it only means that the type isn't determined yet. */
const UNIDENTIFIED_USER_TYPES = new Set<unknown>([
  ANALYTICS_USER_TYPES.Anonymous,
  AnalyticsUserType.GUEST,
  'GUEST',
  undefined,
]);

const getStringEntries = (data: AnalyticsData) =>
  Object.entries(data).filter((entry): entry is [string, string] => typeof entry[1] === 'string');

/**
 * Sorting makes the result independent of key order. An empty set gives undefined, which `#logIn`
 * takes as no one being logged in.
 */
function getFingerprint(identifiers: Identifiers): string | undefined {
  const entries = Object.entries(identifiers).sort(([a], [b]) => a.localeCompare(b));
  return entries.length ? JSON.stringify(entries) : undefined;
}

/** Shapes events and identities for mParticle. A subclass binds the hooks to the SDK. */
export class MParticleAnalyticsProvider extends AnalyticsProviderCommon {
  readonly #settings: MParticleSettings;
  /**
   * Null when the settings name no identities; logging in and out are then skipped.
   */
  readonly #identityMap: MParticleSettings | null;
  readonly #userIdentityKeyMap: NonNullable<Options['userIdentityKeyMap']>;
  /** Those last logged in, or read back from the SDK. */
  #identifiers: Identifiers = {};
  #existingIdentitiesChecked = false;
  #utm: Record<string, string> = {};

  constructor({ globalEvents, settings, userIdentityKeyMap = {} }: Options) {
    super(globalEvents);
    this.#settings = settings;
    this.#identityMap = getIdentitySettings(settings);
    this.#userIdentityKeyMap = userIdentityKeyMap;
  }

  mapEventType(name: string): MParticleEventType {
    // The name arrives after overrides, so a renamed event is classified by its new name.
    if (PREFERENCE_EVENTS.has(name)) return MParticleEventType.UserPreference;
    return NAVIGATION_EVENTS.has(name) ? MParticleEventType.Navigation : MParticleEventType.Other;
  }

  async setUser(user: AnalyticsUser): Promise<void> {
    const attributes: AnalyticsData = {
      [MParticleUserAttributeKey.LAST_PLATFORM]: this.#mergeWithUniversalData({}).platform,
    };
    try {
      if (await this.#logIn(user)) {
        // Looked up just when the SDK's user changed. `||` turns an empty name into undefined,
        // which `#setUserAttributes` drops.
        attributes[MParticleUserAttributeKey.LAST_AUTH_STATE] =
          (await this.getAuthProviderName()) || undefined;
      }
    } catch {
      // The previous identifiers stay current, so the next call tries again.
    }
    void this.#setUserAttributes(attributes);
  }

  async unsetUser(): Promise<void> {
    if (!this.#identityMap) return;
    try {
      // Forgets the identifiers once the SDK confirms, since later events would otherwise still
      // carry the old account.
      if (await this.mParticleIdentityLogOut()) this.#identifiers = {};
    } catch {
      // The next login logs out first.
    }
  }

  track(event: string, data?: AnalyticsData): void {
    const name = this.getEventOverrideName(event);
    if (!name) return;
    const attributes = this.#mergeWithUniversalData(data);
    this.mParticleLogEvent(name, this.mapEventType(name), attributes);
    const { currentViewName, platform, url } = attributes;
    // Compares the original event, so a renamed navigation event still logs its page view.
    if (event === NavigationEvents.GENERAL && typeof currentViewName === 'string') {
      this.mParticleLogPageView(currentViewName, attributes);
    }
    void this.#setUserAttributes({
      [MParticleUserAttributeKey.LAST_PAGE_TYPE]: currentViewName,
      [MParticleUserAttributeKey.LAST_PLATFORM]: platform,
      [MParticleUserAttributeKey.LAST_URL]: url,
    });
  }

  trackGeneralNavigation(data?: AnalyticsData): void {
    this.track(NavigationEvents.GENERAL, data);
  }

  trackSearch(query: string): void {
    this.mParticleLogEvent(
      SearchEvents.QUERY,
      MParticleEventType.Search,
      this.#mergeWithUniversalData({ query }),
    );
  }

  trackPlaybackError(data?: AnalyticsData): void {
    this.mParticleLogError(this.#mergeWithUniversalData(data));
  }

  /** Replaces the UTM parameters that every later event carries. */
  async setUTMParameters(params: AnalyticsData): Promise<void> {
    const entries = getStringEntries(params).filter(([key]) => key.startsWith(UTM_PREFIX));
    this.#utm = Object.fromEntries(entries);
    // Events carry the parameters whatever this setting says; it controls the copies on the user,
    // where `utm_source` becomes `last_utm_source`.
    if (this.#settings.utmUserAttributes !== 'true') return;
    await this.#setUserAttributes(
      Object.fromEntries(entries.map(([key, value]) => [`last_${key}`, value])),
    );
  }

  protected async mParticleIdentityLogIn(_identities: Identities): Promise<boolean> {
    return false;
  }

  protected async mParticleIdentityLogOut(): Promise<boolean> {
    return false;
  }

  protected mParticleLogError(_attributes: AnalyticsData): void {}

  protected mParticleLogEvent(
    _name: string,
    _type: MParticleEventType,
    _attributes?: AnalyticsData,
  ): void {}

  protected mParticleLogPageView(_name: string, _attributes?: AnalyticsData): void {}

  protected async mParticleGetCurrentUserIdentities(): Promise<Identities> {
    return {};
  }

  protected async mParticleSetUserAttribute(_key: string, _value: string): Promise<void> {}

  protected async getUserIdentifierEmail(_user: AnalyticsUser): Promise<string | undefined> {
    return undefined;
  }

  protected getUniversalEventData(): AnalyticsData {
    return {};
  }

  protected async getAuthProviderName(): Promise<string | undefined> {
    return undefined;
  }

  protected mapViewName(name: string): string {
    return name;
  }

  /** Resolves to true if the SDK's user changed. */
  async #logIn(user: AnalyticsUser): Promise<boolean> {
    if (!this.#identityMap) return false;
    if (!this.#existingIdentitiesChecked) {
      this.#identifiers = this.#toIdentifiers(await this.mParticleGetCurrentUserIdentities());
      // Set after the read, so that if the read throws, the next `setUser` repeats it.
      this.#existingIdentitiesChecked = true;
    }
    // Comes after the read above, so a guest's events can still carry ids that the SDK remembers.
    // A null type goes on to the login.
    if (UNIDENTIFIED_USER_TYPES.has(user.userType)) return false;

    const identifiers = await this.#getUserIdentifiers(user);
    const current = getFingerprint(this.#identifiers);
    if (getFingerprint(identifiers) === current) return false;
    // Identifiers already in place must be logged out before new ones go in; a refused logout
    // stops the switch and leaves the old ones current. With no current fingerprint there is
    // nothing to log out.
    if (current && !(await this.mParticleIdentityLogOut())) return false;
    if (!(await this.mParticleIdentityLogIn(this.#toIdentities(identifiers)))) return false;
    this.#identifiers = identifiers;
    return true;
  }

  async #getUserIdentifiers(user: AnalyticsUser): Promise<Identifiers> {
    const profileId = user.profile?.id;
    // A user without a separate profile counts as the lead. With user 'A', profile 'B' and
    // `LEAD_ACCOUNT_ONLY`, no email is looked up; with `ALL` it is, provided that an identity maps
    // to email.
    const isLeadProfile = !profileId || profileId === user.id;
    const sendsEmail =
      Object.values(this.#identityMap ?? {}).includes(UserIdentifier.Email) &&
      (isLeadProfile || this.#settings.userProfileEmail === SettingUserProfileEmail.ALL);
    // A failed lookup leaves the email out rather than stopping the login.
    const email = sendsEmail && (await this.getUserIdentifierEmail(user).catch(() => undefined));
    return { accountId: user.id, profileId, identityRealm: user.id, ...(email && { email }) };
  }

  #toIdentities(identifiers: Identifiers): Identities {
    const identities: Identities = {};
    for (const [type, name] of Object.entries(this.#identityMap ?? {})) {
      if (isMParticleSettingIdentityType(type) && isUserIdentifier(name)) {
        // With `customer_id` mapped to `accountId` and code 1, user 'A' gives `{ 1: 'A' }`.
        // Without a code the type itself is the key; `??` keeps a code of 0.
        identities[this.#userIdentityKeyMap[type] ?? type] = identifiers[name];
      }
    }
    return identities;
  }

  #toIdentifiers(identities: Identities): Identifiers {
    const identityMap = this.#identityMap ?? {};
    const hasEmail = Object.values(identityMap).includes(UserIdentifier.Email);
    // Inverts the code map. Object keys are strings, so a numeric code must become one before it
    // can be found.
    const types = new Map(
      Object.entries(this.#userIdentityKeyMap).map(([type, code]) => [String(code), type]),
    );
    const identifiers: Identifiers = {};
    for (const [key, value] of Object.entries(identities)) {
      // Reverses `#toIdentities`: key '1' can lead to `customer_id` and then to `accountId`. An
      // unmapped key stands for itself and is kept if it is an identifier name.
      const name = identityMap[types.get(key) ?? key] ?? key;
      // 'email' is both an identity type and an identifier, so without the `hasEmail` test an
      // unmapped one would slip in and make the fingerprint differ from that of a login that sends
      // no email.
      if (isUserIdentifier(name) && (hasEmail || name !== UserIdentifier.Email))
        identifiers[name] = value;
    }
    return identifiers;
  }

  async #setUserAttributes(attributes: AnalyticsData): Promise<void> {
    // The async callback turns even a synchronous throw into a rejection, and `allSettled` keeps
    // one failed attribute from stopping the others, so callers can leave the promise unawaited.
    await Promise.allSettled(
      getStringEntries(attributes).map(async ([key, value]) =>
        this.mParticleSetUserAttribute(key, value),
      ),
    );
  }

  #mergeWithUniversalData(data?: AnalyticsData): AnalyticsData {
    if (data && !isRecord(data)) return data;
    // Dropping undefined values here keeps a missing id or view from overwriting a field of the
    // same name in the data.
    const computed = getStringEntries({
      currentViewName: this.#getMappedViewName(data?.currentView),
      previousViewName: this.#getMappedViewName(data?.previousView),
      account_id: this.#identifiers.accountId,
      profile_id: this.#identifiers.profileId,
      identity_realm: this.#identifiers.identityRealm,
    });
    // Later spreads win: universal data, UTM parameters, the event's own data, then the computed
    // names and ids.
    const merged = {
      ...this.getUniversalEventData(),
      ...this.#utm,
      ...data,
      ...Object.fromEntries(computed),
    };
    if (typeof merged.platform === 'string') merged.platform = merged.platform.toLowerCase();
    return merged;
  }

  #getMappedViewName(name: unknown): MParticleViewName | undefined {
    if (typeof name !== 'string') return undefined;
    const viewName = this.mapViewName(name);
    // A view that isn't recognised is reported as `Unknown`, while a missing one gives no name at
    // all.
    return isViewName(viewName) ? viewName : MParticleViewName.Unknown;
  }
}
