/**
 * Runs the benchmarks and checks them against their budgets: `npm run bench` for all of them,
 * `npm run bench -- start scroll` for some.
 */
import { measureCode } from './measureCode';
import { measureDownload } from './measureDownload';
import { measureGrid } from './measureGrid';
import { measureGuide } from './measureGuide';
import { measurePhoneBundle } from './measurePhoneBundle';
import { measurePlayback } from './measurePlayback';
import { measureScroll } from './measureScroll';
import { measureSection } from './measureSection';
import { measureStart } from './measureStart';
import { measureTap } from './measureTap';
import type { Benchmark, Measurement } from './types';

const benchmarks: Record<string, Benchmark> = {
  start: measureStart,
  tap: measureTap,
  scroll: measureScroll,
  grid: measureGrid,
  playback: measurePlayback,
  download: measureDownload,
  section: measureSection,
  guide: measureGuide,
  code: measureCode,
  phone: measurePhoneBundle,
};

function isKept({ value, floor, target }: Measurement): boolean {
  return (floor === undefined || value >= floor) && (target === undefined || value <= target);
}

function describe(measurement: Measurement): string {
  const { name, value, unit, floor, target } = measurement;
  const bounds = [
    floor !== undefined && `at least ${floor}`,
    target !== undefined && `at most ${target}`,
  ].filter(Boolean);
  const bound = bounds.length
    ? `  (${bounds.join(', ')}${isKept(measurement) ? '' : ': MISSED'})`
    : '';
  return `${name.padEnd(60)}${value.toFixed(2).padStart(10)} ${unit}${bound}`;
}

function getBenchmark(name: string): Benchmark {
  const benchmark = benchmarks[name];
  if (benchmark) return benchmark;
  throw new Error(
    `Unknown benchmark "${name}". Choose from: ${Object.keys(benchmarks).join(', ')}`,
  );
}

async function bench(names: string[]): Promise<void> {
  for (const run of (names.length ? names : Object.keys(benchmarks)).map(getBenchmark)) {
    try {
      for (const measurement of await run()) {
        console.log(describe(measurement));
        if (!isKept(measurement)) process.exitCode = 1;
      }
    } catch (error) {
      console.error(error);
      process.exitCode = 1;
    }
  }
}

bench(process.argv.slice(2)).catch(error => {
  console.error(error);
  process.exitCode = 1;
});
