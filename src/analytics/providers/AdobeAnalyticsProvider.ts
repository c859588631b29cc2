/*
 * Turns analytics calls into `track` calls on the Adobe API object passed to the constructor.
 * Named methods such as `trackSearch` build a fixed event and payload themselves, while the
 * generic `track` lets through supported events and resolves their names through the base class.
 * The three sign-up steps share one private method, which sends them as pages of the same funnel.
 * No user state is kept here, so `setUser` reports a login without saying whose it is.
 */
import { AnalyticsProviderCommon } from '../AnalyticsProviderCommon';
import { ContentEvents } from '../events';
import type { AnalyticsData, AnalyticsEventOverride } from '../types';
import {
  MediaEvents,
  NavigationEvents,
  SearchEvents,
  SignUpEvents,
  SUPPORTED_EVENTS,
  UserEvents,
} from '../webEvents';

interface AdobeApi {
  track(event: string, data?: AnalyticsData): void;
}

const SIGN_UP_TITLE = 'SignUp';

/** Only `track` applies the event overrides; the other methods send fixed names. */
export class AdobeAnalyticsProvider extends AnalyticsProviderCommon {
  readonly api: AdobeApi;

  constructor({ api, globalEvents }: { api: AdobeApi; globalEvents?: AnalyticsEventOverride[] }) {
    super(globalEvents);
    this.api = api;
  }

  setUser(): void {
    this.api.track(UserEvents.LOGIN);
  }

  unsetUser(): void {
    this.api.track(UserEvents.LOGOUT);
  }

  setGuestUser(username: string): void {
    this.api.track(UserEvents.GUEST, { username });
  }

  setInternalCampaign(impressionId: string): void {
    this.api.track(ContentEvents.INTERNAL_CAMPAIGN_IMPRESSION, { impressionId });
  }

  trackSearch(keyword: string): void {
    this.api.track(SearchEvents.QUERY, { keyword });
  }

  trackSearchResultsClick(data?: AnalyticsData): void {
    this.api.track(SearchEvents.CLICK, data);
  }

  /**
   * The current view fills three page fields: going from 'home' to 'search' sends `source: 'home'`
   * with 'search' as category, id and title. Other fields of the data are left out.
   */
  trackGeneralNavigation({
    previousView,
    currentView,
    isBackwardsNavigation,
  }: AnalyticsData): void {
    this.api.track(NavigationEvents.GENERAL, {
      source: previousView,
      pageCategory: currentView,
      pageId: currentView,
      pageTitle: currentView,
      isBackwardsNavigation,
    });
  }

  track(event: string, data?: AnalyticsData): void {
    // `hasOwn` keeps inherited keys such as 'toString' from counting as supported events.
    if (!Object.hasOwn(SUPPORTED_EVENTS, event)) return;
    const name = this.getEventOverrideName(event);
    // The payload rule is looked up by the original event, because an override changes just the
    // name that is sent. An empty name drops the event.
    if (name) this.api.track(name, SUPPORTED_EVENTS[event]?.usePayload ? data : undefined);
  }

  signUpStarted(): void {
    this.#trackSignUp({ pageId: SignUpEvents.SIGN_UP_STARTED, pageTitle: SIGN_UP_TITLE });
  }

  signUpDetailsEntered(): void {
    this.#trackSignUp({ pageId: SignUpEvents.SIGN_UP_DETAILS_ENTERED, pageTitle: SIGN_UP_TITLE });
  }

  signUpCompleted(): void {
    this.#trackSignUp({ pageId: SignUpEvents.SIGN_UP_COMPLETED });
  }

  trackFullScreenClick({ fullscreen, id }: AnalyticsData): void {
    this.api.track(fullscreen ? MediaEvents.FULLSCREEN_ON : MediaEvents.FULLSCREEN_OFF, { id });
  }

  trackPlaybackError({ id, description }: AnalyticsData): void {
    this.api.track(MediaEvents.VIDEO_PLAYBACK_ERROR, { id, data: { description } });
  }

  #trackSignUp(page: AnalyticsData): void {
    this.api.track(NavigationEvents.SIGN_UP, {
      pageCategory: SignUpEvents.SIGN_UP_FUNNEL,
      ...page,
    });
  }
}
