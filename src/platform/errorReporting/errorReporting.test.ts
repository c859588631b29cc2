import { getIsolationScope } from '@sentry/react-native';
import { errorReporting } from './index';

jest.unmock('.');
jest.mock('#/platform/navigation', () => ({ navigation: { onComponentDidAppear: () => {} } }));

// The SDK leaves timers behind.
beforeAll(() => jest.useFakeTimers({ advanceTimers: true }));
afterAll(() => jest.useRealTimers());

const options = {
  dsn: 'https://key@reports.test/1',
  sampleRate: 1,
  getTraceSampleRate: () => 1,
  maxTextLength: 100,
  filterEvent: <Event>(event: Event) => event,
  filterTrace: <Trace>(trace: Trace) => trace,
  filterBreadcrumb: () => null,
  isRequestTraced: () => true,
};

test('adds no trace headers to the requests that it watches', async () => {
  const send = jest.fn(async () => new Response());
  globalThis.fetch = Object.assign(send, { [Symbol.for('expo.builtin')]: true });
  await errorReporting.start(options);
  await fetch('https://cdn.test/a.vtt');
  expect(send).toHaveBeenCalledWith('https://cdn.test/a.vtt');
});

test('forgets the steps of a user who leaves', async () => {
  await errorReporting.start({ ...options, filterBreadcrumb: breadcrumb => breadcrumb });
  const getSteps = () =>
    getIsolationScope()
      .getScopeData()
      .breadcrumbs.map(({ message }) => message);
  errorReporting.addBreadcrumb({ message: 'watched' });
  expect(getSteps()).toContain('watched');
  errorReporting.clearBreadcrumbs();
  expect(getSteps()).toEqual([]);
});
