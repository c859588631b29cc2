import { registerWidgetTaskHandler, requestWidgetUpdate } from 'react-native-android-widget';
import { keyValueStore } from '#/platform/keyValueStore';
import type { WidgetData } from './types';
import { UpcomingEventsWidget } from './UpcomingEventsWidget';

/** As declared in settings/sdks.js. */
const WIDGET_NAME = 'Upcoming';
const STORAGE_KEY = 'upcomingWidget';

async function readData(): Promise<WidgetData> {
  try {
    return JSON.parse((await keyValueStore.get(STORAGE_KEY)) ?? '{}');
  } catch {
    return {};
  }
}

const render = async () => <UpcomingEventsWidget {...(await readData())} now={Date.now()} />;

/** Updates run one at a time, since each reads and rewrites the stored data. */
let queue = Promise.resolve();

export function updateWidget(change: WidgetData): void {
  queue = queue
    .then(async () => {
      await keyValueStore.set(STORAGE_KEY, JSON.stringify({ ...(await readData()), ...change }));
      await requestWidgetUpdate({ widgetName: WIDGET_NAME, renderWidget: render });
    })
    .catch(() => {
      // The widget keeps its content until the schedule loads again.
    });
}

export function registerTask(): void {
  registerWidgetTaskHandler(async ({ widgetAction, renderWidget }) => {
    if (widgetAction !== 'WIDGET_DELETED') renderWidget(await render());
  });
}
