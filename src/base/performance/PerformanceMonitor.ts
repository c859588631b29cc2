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

function cut(value: number): number {
  return Math.floor(value * 100) / 100;
}

async function getSecondsSinceStart(): Promise<number> {
  return cut((await performance.getTimeSinceStartup()) / 1000);
}

function formatTime(time: Date): string {
  const pad = (value: number) => String(value).padStart(2, '0');
  const date = [pad(time.getDate()), pad(time.getMonth() + 1), time.getFullYear()].join('-');
  const clock = [time.getHours(), time.getMinutes(), time.getSeconds()].map(pad).join(':');
  return `${date}_${clock}`;
}

/** Measures an automated run on an iPhone; everywhere else its operations do nothing. */
export class PerformanceMonitor {
  private static readonly results: Results = { measurements: [] };
  private static isStartMeasured = false;

  static get isEnabled(): boolean {
    return isE2E() && !isAndroid;
  }

  static measurePreJSBootTime(): void {
    PerformanceMonitor.measure('preJStartupTime');
  }

  /** Only the first screen ends the start. */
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
        // A run without this number is still a run.
        .catch(() => {});
    }, 0);
  }

  static async snapshotPerformance(params: Record<string, unknown> = {}): Promise<void> {
    if (!PerformanceMonitor.isEnabled) return;
    try {
      const memory = await performance.getMemoryUsage();
      const cpu = await performance.getCpuUsage();
      PerformanceMonitor.results.measurements.push({
        cpuUsed: `${cut(cpu)}%`,
        memoryUsed: `${cut(memory / MEBIBYTE)} MB`,
        params: { type: 'snapshot', ...params },
        timestamp: await getSecondsSinceStart(),
      });
    } catch {
      // A missed snapshot must not disturb what is measured.
    }
  }

  /** Leaves the results where the machine that runs a simulator finds them. */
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
      // On a real phone that folder is out of reach.
    }
  }
}
