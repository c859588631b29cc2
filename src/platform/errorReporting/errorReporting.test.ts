import { errorReporting } from './index';

jest.unmock('.');
jest.mock('#/platform/navigation', () => ({ navigation: { onComponentDidAppear: () => {} } }));

// The SDK leaves timers behind.
beforeAll(() => jest.useFakeTimers({ advanceTimers: true }));
afterAll(() => jest.useRealTimers());

test('adds no trace headers to the requests that it watches', async () => {
  const send = jest.fn(async () => new Response());
  globalThis.fetch = Object.assign(send, { [Symbol.for('expo.builtin')]: true });
  await errorReporting.start({
    dsn: 'https://key@reports.test/1',
    sampleRate: 1,
    getTraceSampleRate: () => 1,
    maxTextLength: 100,
    filterEvent: event => event,
    filterTrace: trace => trace,
    filterBreadcrumb: () => null,
    isRequestTraced: () => true,
  });
  await fetch('https://cdn.test/a.vtt');
  expect(send).toHaveBeenCalledWith('https://cdn.test/a.vtt');
});
