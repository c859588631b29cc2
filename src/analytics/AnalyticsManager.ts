/*
 * Gathers events and user changes from the app and passes them to the services that the current
 * consent permits. Calls made before the first init are remembered: events in a queue, the user in
 * currentUser. init builds a provider, settles who the user is and only then releases the queue.
 * From there an event gets its final name, loses titles the realm does not allow, gains the user
 * type and is handed to the provider in a timer. All state is static, and each later init replaces
 * the provider but keeps the user.
 */
import { isE2E } from '#/base/environment';
import { lateImports } from '#/base/lateImports';
import { store } from '#/base/store';
import { DependencyManager } from '#/realm/DependencyManager';
import { AuthenticationProviderNames, DisplayMode } from '#/realm/vocabulary';
import { SessionProfileTypes, type TokenClaims } from '#/session/types';
import { AnalyticsProvider } from './AnalyticsProvider';
import { buildServices } from './services/buildServices';
import {
  type AnalyticsData,
  type AnalyticsEventOverride,
  AnalyticsProfileType,
  type AnalyticsService,
  type AnalyticsServiceName,
  type AnalyticsUser,
  AnalyticsUserType,
} from './types';

type User = Omit<TokenClaims, 'rpd'>;

const THROTTLE_MS = 300;
/**
 * Matched as whole, case-sensitive keys at the top level of the data; a title under another key,
 * such as content_title, passes through.
 */
const TITLE_KEYS = ['epgChannelTitle', 'programTitle', 'title', 'videoTitle'];
/**
 * The element type includes undefined so that includes accepts a missing provider claim.
 */
const TV_PROVIDERS: (string | undefined)[] = [
  AuthenticationProviderNames.ADOBE,
  AuthenticationProviderNames.ADOBE_DCR,
];

/** Strips content titles unless the realm allows them. */
export function filterAnalyticsEventData(data?: AnalyticsData): AnalyticsData | undefined {
  // Read on every call, so a changed setting applies at once. Without realm data the titles are
  // removed.
  const contentTitles = DependencyManager.getRealmData()?.settings.contentTitles;
  if (!data || contentTitles === DisplayMode.SHOW) return data;
  return Object.fromEntries(Object.entries(data).filter(([key]) => !TITLE_KEYS.includes(key)));
}

function toAnalyticsUser(user: User, userType: AnalyticsUserType | null): AnalyticsUser {
  // A profile with any other type value, or none, is reported as a child.
  const isAdult = user.pro?.tp === SessionProfileTypes.ADULT;
  return {
    id: user.sub,
    provider: user.ap?.apt ?? user.apr,
    userType,
    ...(user.pro && {
      profile: {
        id: user.pro.id,
        type: isAdult ? AnalyticsProfileType.ADULT : AnalyticsProfileType.CHILD,
      },
    }),
  };
}

/** The app's single entry point for analytics. */
export class AnalyticsManager {
  /** Events are queued until the user's consent is known. */
  static isInitialized = false;
  /**
   * Undefined until the first init; until then setUser and unsetUser only record the user.
   */
  static manager: AnalyticsProvider | undefined;
  static readonly pendingEvents: { event: string; data?: AnalyticsData }[] = [];
  static readonly throttledTrackTimers = new Map<string, ReturnType<typeof setTimeout>>();
  static userType: AnalyticsUserType | null = null;
  /** Undefined until a user is set or unset; a null value means signed out. */
  static currentUser: { value: User | null } | undefined;
  /** Event name overrides from the API; applied by the next `init`. */
  static globalEvents: AnalyticsEventOverride[] | null | undefined;

  /** Runs when the app is ready and again on every consent change. */
  static async init(isTrackingAllowed: boolean): Promise<void> {
    // Must come before the provider is replaced, or the old services would never be closed.
    AnalyticsManager.manager?.broadcast('close', isTrackingAllowed);
    const current = new AnalyticsProvider({
      services: buildServices(isTrackingAllowed),
      globalEvents: AnalyticsManager.globalEvents,
    });
    // Assigned before the wait below, so a sign-in during the token read already reaches the new
    // services.
    AnalyticsManager.manager = current;
    current.broadcast('setTrackingEnabled', isTrackingAllowed);

    // The wrapper object tells a known sign-out, { value: null }, from a user never set, so the
    // tokens are not read again after a sign-out.
    const stored = AnalyticsManager.currentUser ? undefined : await AnalyticsManager.#findUser();
    // A sign-in or sign-out during the token read takes precedence.
    const { value: user } = AnalyticsManager.currentUser ?? { value: stored };
    AnalyticsManager.setUser(user);

    // Set before draining, because track would otherwise put each event back in the queue. It
    // stays true during later runs.
    AnalyticsManager.isInitialized = true;
    AnalyticsManager.trackPendingEvents();
  }

  static async #findUser(): Promise<User | undefined> {
    const { tokens } = await lateImports.AuthenticationManager.getState().catch(() => ({
      // Unreadable tokens mean no user; the session code handles the error.
      tokens: undefined,
    }));
    // Read after the wait, so a session that started meanwhile is seen. The store's user wins over
    // the token claims.
    const user = store.getState().authentication.session.user;
    if (user || !tokens?.decodedAuthToken) return user;
    const { rpd: _partitions, ...claims } = tokens.decodedAuthToken;
    return claims;
  }

  static track(event: string, data?: AnalyticsData): void {
    if (isE2E()) return;
    if (!AnalyticsManager.isInitialized) {
      AnalyticsManager.pendingEvents.push({ event, data });
      return;
    }
    const name = AnalyticsManager.manager?.getEventOverrideName(event);
    // A disabled event has no name and ends here.
    if (!name) return;
    // userType comes last so that it replaces a value from the caller. The payload is fixed now,
    // while the provider is looked up when the timer fires, so after a consent change the new
    // services receive it.
    const payload = { ...filterAnalyticsEventData(data), userType: AnalyticsManager.userType };
    // Deferred so that no service blocks the caller.
    setTimeout(() => AnalyticsManager.manager?.track(name, payload), 0);
  }

  static trackPendingEvents(): void {
    // splice empties the queue before sending, so no event is sent twice.
    for (const { event, data } of AnalyticsManager.pendingEvents.splice(0)) {
      AnalyticsManager.track(event, data);
    }
  }

  /** Drops a call identical to one made in the last 300 ms. */
  static throttledTrack(event: string, data?: AnalyticsData): void {
    // Property order counts: { a, b } and { b, a } give different keys.
    const key = JSON.stringify([event, data]);
    const timers = AnalyticsManager.throttledTrackTimers;
    if (timers.has(key)) return;
    AnalyticsManager.track(event, data);
    // The window starts at the accepted call and dropped calls don't extend it: after a call at 0
    // ms, one at 299 is dropped and one at 300 is sent.
    timers.set(
      key,
      setTimeout(() => timers.delete(key), THROTTLE_MS),
    );
  }

  static setUser(user?: User | null): void {
    if (!user) {
      AnalyticsManager.unsetUser();
      return;
    }
    if (isE2E()) return;
    AnalyticsManager.currentUser = { value: user };
    if (!AnalyticsManager.manager) return;
    // Has to precede the conversion below, which copies the user type. Other types are set through
    // setUserType.
    if (user.gue) AnalyticsManager.userType = AnalyticsUserType.GUEST;
    AnalyticsManager.manager.setUser(toAnalyticsUser(user, AnalyticsManager.userType));
  }

  static unsetUser(): void {
    if (isE2E()) return;
    AnalyticsManager.currentUser = { value: null };
    if (!AnalyticsManager.manager) return;
    AnalyticsManager.userType = AnalyticsUserType.GUEST;
    AnalyticsManager.manager.unsetUser();
  }

  static setUserType(type: AnalyticsUserType): AnalyticsUserType {
    AnalyticsManager.userType = type;
    return type;
  }

  /** Derives the user type from the stored tokens. */
  static async determineUserType(): Promise<void> {
    // Unlike in #findUser, a failed token read rejects to the caller.
    const { isGuest, tokens } = await lateImports.AuthenticationManager.getState();
    const isFromTVProvider = TV_PROVIDERS.includes(tokens?.decodedAuthToken?.ap?.apt);
    const signedInType = isFromTVProvider ? AnalyticsUserType.EXTERNAL : AnalyticsUserType.FREE;
    // Being a guest or having no tokens outweighs the provider, so a guest with a TV provider
    // claim is still a guest.
    AnalyticsManager.setUserType(isGuest || !tokens ? AnalyticsUserType.GUEST : signedInType);
  }

  /**
   * Searches the current provider only, so a result kept across an init may belong to a closed
   * service.
   */
  static getServiceByName(name: AnalyticsServiceName): AnalyticsService | undefined {
    return AnalyticsManager.manager?.services.find(service => service.serviceName === name);
  }
}
