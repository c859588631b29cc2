import { files } from '#/platform/files';

jest.mock('../environment', () => ({ isE2E: () => true }));
jest.mock('#/platform/performance', () => ({
  performance: {
    getTimeSinceStartup: async () => 12_345.6,
    getMemoryUsage: async () => 150.999 * 1024 ** 2,
    getCpuUsage: async () => 7.129,
  },
}));

const write = jest.spyOn(files, 'write');

function load(isAndroid: boolean): typeof import('./PerformanceMonitor').PerformanceMonitor {
  jest.resetModules();
  jest.doMock('#/platform/files', () => ({ files }));
  jest.doMock('../deviceType', () => ({ isAndroid }));
  return require('./PerformanceMonitor').PerformanceMonitor;
}

beforeEach(() => {
  write.mockReset();
  jest.useFakeTimers({ now: new Date(2026, 11, 20, 6, 45, 12) });
});
afterEach(() => jest.useRealTimers());

test('writes the measurements of an iOS e2e run to their own file', async () => {
  const monitor = load(false);
  monitor.measureStartupTime();
  await jest.runAllTimersAsync();
  await monitor.snapshotPerformance({ type: 'monitor 1', componentId: 'a' });
  await monitor.saveResult('login');
  const [file, text] = write.mock.lastCall ?? [];
  expect(file).toMatch(/\/\.\.\/\.\.\/login_performance_\(20-12-2026_06:45:12\)\.json$/);
  expect(JSON.parse(text ?? '')).toEqual({
    postJSStartupTime: 12.34,
    measurements: [
      {
        cpuUsed: '7.12%',
        memoryUsed: '150.99 MB',
        params: { type: 'monitor 1', componentId: 'a' },
        timestamp: 12.34,
      },
    ],
  });
});

test('prevents path traversal through the tag', async () => {
  await load(false).saveResult('../../a\\b');
  expect(write.mock.lastCall?.[0]).toMatch(/\/\.\.\/----a-b_performance_/);
});

test('measures nothing on Android', async () => {
  const monitor = load(true);
  await monitor.snapshotPerformance();
  await monitor.saveResult('login');
  expect(write).not.toHaveBeenCalled();
});
