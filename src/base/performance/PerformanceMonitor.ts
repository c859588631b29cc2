import { files } from '#/platform/files';
import { performance } from '#/platform/performance';
import { isAndroid } from '../deviceType';
import { isE2E } from '../environment';

const MEBIBYTE = 1024 ** 2;

interface Snapshot {
  cpuUsed: string;
  memoryUsed: string;
  params: Record<string, unknown>;
  /** Seconds since the process started. */
  timestamp: number;
}

interface Results {
  preJStartupTime?: number;
  postJSStartupTime?: number;
  measurements: Snapshot[];
}

function truncate(value: number): number {
  return Math.floor(value * 100) / 100;
}

async function getSecondsSinceStart(): Promise<number> {
  return truncate((await performance.getTimeSinceStartup()) / 1000);
}

function formatTime(time: Date): string {
  const pad = (value: number) => String(value).padStart(2, '0');
  const date = [pad(time.getDate()), pad(time.getMonth() + 1), time.getFullYear()].join('-');
  const clock = [time.getHours(), time.getMinutes(), time.getSeconds()].map(pad).join(':');
  return `${date}_${clock}`;
}

/** Measures performance in e2e builds on iOS. A no-op everywhere else. */
export class PerformanceMonitor {
  private static readonly results: Results = { measurements: [] };
  private static isStartMeasured = false;

  static get isEnabled(): boolean {
    return isE2E() && !isAndroid;
  }

  static measurePreJSBootTime(): void {
    PerformanceMonitor.measure('preJStartupTime');
  }

  /** Start-up ends with the first screen; later calls are ignored. */
  static measureStartupTime(): void {
    if (PerformanceMonitor.isStartMeasured) return;
    PerformanceMonitor.isStartMeasured = true;
    PerformanceMonitor.measure('postJSStartupTime');
  }

  private static measure(name: 'preJStartupTime' | 'postJSStartupTime'): void {
    if (!PerformanceMonitor.isEnabled) return;
    setTimeout(() => {
      getSecondsSinceStart()
        .then(seconds => {
          PerformanceMonitor.results[name] = seconds;
        })
        // A missing measurement must not fail the test run.
        .catch(() => {});
    }, 0);
  }

  static async snapshotPerformance(params: Record<string, unknown> = {}): Promise<void> {
    if (!PerformanceMonitor.isEnabled) return;
    try {
      const memory = await performance.getMemoryUsage();
      const cpu = await performance.getCpuUsage();
      PerformanceMonitor.results.measurements.push({
        cpuUsed: `${truncate(cpu)}%`,
        memoryUsed: `${truncate(memory / MEBIBYTE)} MB`,
        params: { type: 'snapshot', ...params },
        timestamp: await getSecondsSinceStart(),
      });
    } catch {
      // A failed snapshot must not affect the test run.
    }
  }

  /** Saves the results where the simulator's host machine can read them. */
  static async saveResult(tag: string): Promise<void> {
    if (!PerformanceMonitor.isEnabled) return;
    const name = tag.replace(/[/\\]|\.\./g, '-');
    const file = `${name}_performance_(${formatTime(new Date())}).json`;
    try {
      await files.write(
        `${files.folders.documents}../../../${file}`,
        JSON.stringify(PerformanceMonitor.results),
      );
    } catch {
      // The folder isn't writable on a real device.
    }
  }
}
