import { DependencyManager } from '#/realm/DependencyManager';
import { AvailabilityState } from '#/realm/vocabulary';

let realmSwitches: { enableEPGPlayback: boolean; renderHoursBehind: number } | undefined;

/** Read at first use, because the realm isn't loaded at import, and then fixed for the run. */
function getRealmSwitches() {
  const settings = DependencyManager.getRealmData()?.settings;
  if (!settings) return { enableEPGPlayback: false, renderHoursBehind: 0 };
  realmSwitches ??= {
    enableEPGPlayback: settings.epgPlaybackContentStatus === AvailabilityState.ENABLED,
    renderHoursBehind: Math.max(0, Number(settings.epgDvrHoursLive) || 0),
  };
  return realmSwitches;
}

/** The guide's feature switches. */
export const customisation = {
  /** Programmes inside the DVR window can be played from the channel's stream. */
  get enableEPGPlayback(): boolean {
    return getRealmSwitches().enableEPGPlayback;
  },
  get renderHoursBehind(): number {
    return getRealmSwitches().renderHoursBehind;
  },
  highlightLiveCards: true,
  longLiveIndicator: false,
  renderHoursAhead: 72,
  showBackToNow: true,
  showContentRating: true,
  showPlayIcon: false,
  showTimeSelector: true,
  smallTimebar: false,
  usePrimaryColorAsLiveIndicator: false,
  withLogoBackground: false,
  withRowSpacing: true,
};
