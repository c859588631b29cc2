/*
 * Reduces analytics calls to a small set of Amplitude operations: track, set user id, identify,
 * reset and opt out. Event methods go through `track`, so overrides can rename or suppress them,
 * while the user and opt-out methods call their hooks directly. The hooks here do nothing, so
 * nothing is sent until a subclass overrides them.
 */
import { AnalyticsProviderCommon } from '../AnalyticsProviderCommon';
import {
  ContentEvents,
  FullscreenEvents,
  SearchEvents,
  SignupEvents,
  VideoEvents,
} from '../events';
import type { AnalyticsData, AnalyticsUser } from '../types';

/** Maps the analytics calls onto five hooks, which a subclass binds to an Amplitude client. */
export class AmplitudeAnalyticsProvider extends AnalyticsProviderCommon {
  track(event: string, data?: AnalyticsData): void {
    const name = this.getEventOverrideName(event);
    if (name) this.amplitudeTrack(name, data);
  }

  setUser({ id, userType, country }: AnalyticsUser): void {
    // The id goes first so that properties attached to the client's current user land on the new
    // one.
    this.amplitudeSetUserId(id);
    this.amplitudeIdentify({ userType, country });
  }

  unsetUser(): void {
    this.amplitudeReset();
  }

  setGuestUser(id: string): void {
    this.amplitudeSetUserId(id);
  }

  trackGeneralNavigation(data?: AnalyticsData): void {
    // The view's own name serves as the event name; without a string name nothing is tracked.
    if (typeof data?.currentView === 'string') this.track(data.currentView, data);
  }

  signUpStarted(): void {
    this.track(SignupEvents.FORM_STARTED);
  }

  signUpDetailsEntered(): void {
    this.track(SignupEvents.FORM_SUBMITTED);
  }

  signUpCompleted(data?: AnalyticsData): void {
    this.track(SignupEvents.SIGNUP_COMPLETED, data);
  }

  setInternalCampaign(impressionId: string): void {
    this.track(ContentEvents.INTERNAL_CAMPAIGN, { impressionId });
  }

  trackSearch(query: string): void {
    this.track(SearchEvents.QUERY, { query });
  }

  trackSearchResultsClick(data?: AnalyticsData): void {
    this.track(SearchEvents.CLICK, data);
  }

  trackPlaybackError(data?: AnalyticsData): void {
    this.track(VideoEvents.ERROR, data);
  }

  trackFullScreenClick(data?: AnalyticsData): void {
    // Missing data counts as leaving full screen.
    this.track(data?.fullscreen ? FullscreenEvents.ON : FullscreenEvents.OFF, data);
  }

  setOptOut(isOptedOut: boolean): void {
    this.amplitudeSetOptOut(isOptedOut);
  }

  protected amplitudeTrack(_name: string, _data?: AnalyticsData): void {}
  protected amplitudeSetUserId(_id?: string): void {}
  protected amplitudeReset(): void {}
  protected amplitudeSetOptOut(_isOptedOut: boolean): void {}
  protected amplitudeIdentify(_properties: AnalyticsData): void {}
}
