import { Mixpanel } from 'mixpanel-react-native';
import { MixpanelQueueManager } from 'mixpanel-react-native/javascript/mixpanel-queue';
import { appState } from '#/platform/appState';
import { settings } from '#/platform/settings';

/** The public versions of these return no promise, but later calls must wait for them. */
interface Internals {
  mixpanelImpl: {
    alias(token: string, alias: string, distinctId: string): Promise<void>;
    reset(token: string): Promise<void>;
    optOutTracking(token: string): Promise<void>;
    core: { startProcessingQueue(token: string): void };
  };
}

const EVENTS_ENDPOINT = '/track/';

/** Mixpanel in its JavaScript mode, with the gaps of that mode's opt-out closed. */
export function createClient(token: string) {
  const mixpanel = new Mixpanel(token, true, false);
  const { mixpanelImpl } = mixpanel as unknown as Internals;
  // The flush timer doesn't run in the background.
  appState.addListener(state => state === 'background' && mixpanel.flush());
  return {
    mixpanel,
    token,
    async start() {
      await mixpanel.init(false, {}, settings.analytics.mixpanelUrl);
      // An opt-out ends the flush timer, and opting in again doesn't restart it.
      mixpanelImpl.core.startProcessingQueue(token);
    },
    alias: (id: string, distinctId: string) => mixpanelImpl.alias(token, id, distinctId),
    reset: () => mixpanelImpl.reset(token),
    async optOut() {
      // The timer that is already running would still send the queued events.
      await Promise.all([
        mixpanelImpl.optOutTracking(token),
        MixpanelQueueManager.clearQueue(token, EVENTS_ENDPOINT),
      ]);
    },
  };
}
