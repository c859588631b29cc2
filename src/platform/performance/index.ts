import { type Runtime, runtime } from '#/platform/runtime';
import type { PerformanceReadings } from './types';

function meter(): Runtime {
  if (!runtime) throw new Error('Nothing measures this device');
  return runtime;
}

export const performance: PerformanceReadings = {
  getTimeSinceStartup: async () => meter().getTimeSinceStartup(),
  getMemoryUsage: async () => meter().getMemoryUsage(),
  getCpuUsage: async () => meter().getCpuUsage(),
};
