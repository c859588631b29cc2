import { appState } from '#/platform/appState';
import { device } from '#/platform/device';
import type { SetBackgroundWork } from './types';

export { requestProgressNotification } from './requestProgressNotification';

interface Notification {
  taskTitle: string;
  taskDesc: string;
  progressBar?: { max: number; value: number };
}

type Service = typeof import('react-native-background-actions').default;

const OPTIONS = {
  taskName: 'Background',
  // The icon that app.config.js gives to expo-notifications.
  taskIcon: { name: 'notification_icon', type: 'drawable' },
  foregroundServiceType: ['dataSync' as const],
};

let wanted: Notification | undefined;
/** Undefined while the service is stopped. */
let shown: Notification | undefined;
let shouldRestart = false;
let isBusy = false;
let isListening = false;

/** Android ends an app whose service takes longer to start, so it must have refused this one. */
const START_TIMEOUT = 60_000;
let startedAt = 0;
let abandonStart = () => {};

/**
 * Resolves when the service runs: Android crashes an app that stops it earlier. Its first title also
 * names the notification channel in the system's settings. Undefined if Android refused it, which
 * the package doesn't report.
 */
async function start(service: Service): Promise<Notification | undefined> {
  const notification = { taskTitle: device.appName, taskDesc: '' };
  let settle = (_isRunning: boolean) => {};
  const isRunning = new Promise<boolean>(resolve => {
    settle = resolve;
  });
  const runUntilStopped = () => {
    settle(true);
    return new Promise<void>(() => {});
  };
  startedAt = Date.now();
  abandonStart = () => settle(false);
  await service.start(runUntilStopped, { ...OPTIONS, ...notification });
  return (await isRunning) ? notification : undefined;
}

async function update(): Promise<void> {
  if (isBusy) return;
  isBusy = true;
  try {
    const { default: service } = await import('react-native-background-actions');
    while (shown !== wanted || (shown && shouldRestart)) {
      if (shown && wanted && !shouldRestart) {
        const next = wanted;
        await service.updateNotification(next);
        shown = next;
      } else if (shown) {
        shown = undefined;
        await service.stop();
      } else {
        // Android refuses to start it from the background. The return to the app tries again.
        if (appState.current !== 'active') return;
        shouldRestart = false;
        shown = await start(service);
      }
    }
  } catch {
    // Without the service, the work pauses in the background.
  } finally {
    isBusy = false;
  }
}

/** Android may have ended the service, whose time is limited, or only now allows its notification. */
function restart(): void {
  if (Date.now() - startedAt > START_TIMEOUT) abandonStart();
  shouldRestart = true;
  void update();
}

/** A service with a notification on Android. On iOS, the system grants less than a minute. */
export const setBackgroundWork: SetBackgroundWork = work => {
  const value = Math.floor((work?.progress ?? 0) * 100);
  const next = work && {
    taskTitle: work.title,
    taskDesc: `${value} %`,
    progressBar: { max: 100, value },
  };
  if (next?.taskTitle === wanted?.taskTitle && next?.taskDesc === wanted?.taskDesc) return;
  wanted = next;
  if (!isListening) appState.addListener(state => state === 'active' && restart());
  isListening = true;
  void update();
};
