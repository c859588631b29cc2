/*
 * Sends analytics events and identity changes to a Mixpanel client that arrives through the
 * `loaded` callback of `api.init`. Calls that need the client go through `#whenLoaded`, which runs
 * them at once or stores them as closures in `trackingQueue`. `onLoad` registers the context and
 * then replays that queue, so events keep their place relative to identity changes on both sides
 * of loading. Event names are resolved against the overrides in `track`, before anything is
 * queued.
 */
import { AnalyticsProviderCommon } from '../AnalyticsProviderCommon';
import { ContentEvents } from '../events';
import type { AnalyticsData, AnalyticsEventOverride, AnalyticsUser } from '../types';
import {
  MediaEvents,
  NavigationEvents,
  SearchEvents,
  SignUpEvents,
  UserEvents,
} from './mixpanelEvents';

export interface MixpanelWebClient {
  register(properties?: AnalyticsData): void;
  track(event: string, data?: AnalyticsData): void;
  alias(id?: string): void;
  identify(id?: string): void;
  reset(): void;
  time_event(event: string): void;
}

interface Options {
  api: { init(token: string, config: { loaded(client: MixpanelWebClient): void }): void };
  token: string;
  config?: object;
  /** Registered as super properties. */
  context?: AnalyticsData;
  globalEvents?: AnalyticsEventOverride[];
}

/** Drives Mixpanel's web library. The app itself uses `MixpanelAnalyticsService`. */
export class MixpanelAnalyticsProvider extends AnalyticsProviderCommon {
  /** The calls made before the library loaded, identity changes included, in order. */
  readonly trackingQueue: ((client: MixpanelWebClient) => void)[] = [];
  readonly context?: AnalyticsData;
  readonly config: object;
  #client?: MixpanelWebClient;

  /**
   * `loaded` is written after the spread, so a key of that name in `config` is replaced. `context`
   * has to be set before `init`, because `onLoad` reads it.
   */
  constructor({ api, token, config = {}, context, globalEvents }: Options) {
    super(globalEvents);
    this.context = context;
    this.config = config;
    // Last, because the library may call `loaded` synchronously.
    api.init(token, { ...config, loaded: client => this.onLoad(client) });
  }

  onLoad(client: MixpanelWebClient): void {
    this.#client = client;
    // Registered before the replay, so that queued events carry the super properties too.
    client.register(this.context);
    // `splice(0)` empties the queue as it hands the calls over, so a second `onLoad` would not
    // send them again.
    for (const call of this.trackingQueue.splice(0)) call(client);
  }

  setUser({ id }: AnalyticsUser): void {
    this.#whenLoaded(client => {
      client.alias(id);
      client.identify(id);
    });
  }

  unsetUser(): void {
    this.#whenLoaded(client => client.reset());
  }

  setGuestUser(username: string): void {
    this.track(UserEvents.GUEST, { username });
  }

  track(event: string, data?: AnalyticsData): void {
    // The lookup happens at call time, and an empty result drops the event, so a disabled event
    // never enters the queue.
    const name = this.getEventOverrideName(event);
    if (name) this.#whenLoaded(client => client.track(name, data));
  }

  setInternalCampaign(impressionId: string): void {
    this.track(ContentEvents.PROMO_VIEW, { impressionId });
  }

  trackSearch(keyword: string): void {
    this.track(SearchEvents.QUERY, { keyword });
  }

  trackSearchResultsClick(data?: AnalyticsData): void {
    this.track(SearchEvents.CLICK, data);
  }

  trackGeneralNavigation({
    previousView,
    currentView,
    isBackwardsNavigation,
  }: AnalyticsData): void {
    this.track(NavigationEvents.GENERAL, {
      source: previousView,
      title: currentView,
      isBackwardsNavigation,
    });
  }

  signUpStarted(): void {
    // Starts Mixpanel's timer for the completion event. Going through the same gate as `track`
    // keeps it ahead of the start event even when both are queued.
    this.#whenLoaded(client => client.time_event(SignUpEvents.SIGNUP_COMPLETED));
    this.track(SignUpEvents.SIGNUP_STARTED);
  }

  signUpDetailsEntered(): void {
    this.track(SignUpEvents.SIGNUP_DETAILS_ENTERED);
  }

  signUpCompleted(data: AnalyticsData & { email?: string }): void {
    this.track(SignUpEvents.SIGNUP_COMPLETED, data);
    this.#whenLoaded(client => client.alias(data.email));
  }

  trackFullScreenClick({ fullscreen, id }: AnalyticsData): void {
    this.track(fullscreen ? MediaEvents.FULLSCREEN_ON : MediaEvents.FULLSCREEN_OFF, { id });
  }

  trackPlaybackError({ id, description }: AnalyticsData): void {
    // `description` moves one level down: `{ id: 7, description: 'x' }` is sent as `{ id: 7, data:
    // { description: 'x' } }`.
    this.track(MediaEvents.VIDEO_PLAYBACK_ERROR, { id, data: { description } });
  }

  #whenLoaded(call: (client: MixpanelWebClient) => void): void {
    if (this.#client) call(this.#client);
    else this.trackingQueue.push(call);
  }
}
