import { Platform } from 'react-native';
import { settings } from '#/platform/settings';
import type { UpcomingWidget } from './types';

const isSupported = Platform.OS === 'android' && settings.switches.WIDGET_ENABLED;

// Not `import()`: the task must be registered by the time the bundle has been evaluated.
const load = (): typeof import('./androidWidget') => require('./androidWidget');

export const upcomingWidget: UpcomingWidget | undefined = isSupported
  ? {
      setUpcomingEvents: events => load().updateWidget({ events }),
      setLocalisation: localisation => load().updateWidget({ localisation }),
    }
  : undefined;

/** Lets Android render the widget, for which it may start the bundle without any screen. */
export function registerWidget(): void {
  if (isSupported) load().registerTask();
}
