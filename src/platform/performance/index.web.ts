import type { PerformanceReadings } from './types';

const missing = () => Promise.reject(new Error('Nothing measures a browser'));

export const performance: PerformanceReadings = {
  getTimeSinceStartup: async () => globalThis.performance.now(),
  getMemoryUsage: missing,
  getCpuUsage: missing,
};
