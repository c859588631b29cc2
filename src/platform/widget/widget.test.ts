import { waitFor } from '@testing-library/react-native';
import { registerWidgetTaskHandler, requestWidgetUpdate } from 'react-native-android-widget';
import { registerWidget, upcomingWidget } from './index';

jest.mock('#/platform/settings', () => ({ settings: { switches: { WIDGET_ENABLED: true } } }));
jest.mock('expo-linking', () => ({
  createURL: (path: string, { queryParams }: { queryParams: Record<string, string> }) =>
    `vantor://${path}?${new URLSearchParams(queryParams)}`,
}));
jest.mock('react-native-android-widget', () => ({
  ...jest.requireActual('react-native-android-widget'),
  registerWidgetTaskHandler: jest.fn(),
  requestWidgetUpdate: jest.fn(),
}));

// The SDK's own conversion, which rejects anything that it can't render.
const { buildWidgetTree } = require('react-native-android-widget/src/api/build-widget-tree');

/** What the SDK sends to Android when the system asks for an update. */
async function renderInBackground(): Promise<string> {
  registerWidget();
  const handler = jest.mocked(registerWidgetTaskHandler).mock.lastCall?.[0];
  const renderWidget = jest.fn();
  await handler?.({ widgetAction: 'WIDGET_UPDATE', renderWidget } as never);
  return JSON.stringify(buildWidgetTree(renderWidget.mock.lastCall[0]));
}

const HOUR = 3_600_000;
const event = (id: string, start: number, thumbnailUrl = '') => ({
  id,
  title: `Event ${id}`,
  startDate: String(Date.now() + start),
  endDate: new Date(Date.now() + start + HOUR).toISOString(),
  thumbnailUrl,
});

it('asks the user to open the app until it has received a schedule', async () => {
  expect(await renderInBackground()).toContain('please open the application');
});

it('lists the stored events that have not ended, each with its link', async () => {
  upcomingWidget?.setLocalisation({
    isRtl: false,
    language: 'de',
    region: 'DE',
    translation: { translation_no_result: 'Nichts geplant', translation_title: 'Demnächst' },
  });
  upcomingWidget?.setUpcomingEvents([
    event('1', -2 * HOUR),
    event('2', -HOUR / 2),
    event('3', HOUR, 'https://images.test/3.png'),
  ]);
  await waitFor(() => expect(requestWidgetUpdate).toHaveBeenCalledTimes(2));

  const widget = await renderInBackground();
  expect(widget).toContain('Demnächst');
  expect(widget).toContain('https://images.test/3.png');
  expect(widget.match(/vantor:[^"]+/g)).toEqual([
    'vantor://live/2?fromWidget=1',
    'vantor://live/3?fromWidget=1',
  ]);
});
