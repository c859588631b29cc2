import type { PerformanceReadings } from './types';

/** React Native's additions to the Performance API. */
interface NativePerformance {
  now(): number;
  rnStartupTiming?: { startTime?: number | null };
  memory?: { usedJSHeapSize?: number | null };
}

const getNative = (): NativePerformance => globalThis.performance;

function required(reading: number | null | undefined): number {
  if (typeof reading !== 'number') throw new Error('This device does not report the metric');
  return reading;
}

export const performance: PerformanceReadings = {
  getTimeSinceStartup: async () =>
    getNative().now() - required(getNative().rnStartupTiming?.startTime),
  getMemoryUsage: async () => required(getNative().memory?.usedJSHeapSize),
  getCpuUsage: async () => required(undefined),
};
