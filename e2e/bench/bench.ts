/** Runs the benchmarks and checks them against their budgets: npm run bench. */
import { measureCode } from './measureCode';
import { measureDownload } from './measureDownload';
import { measureGrid } from './measureGrid';
import { measurePlayback } from './measurePlayback';
import { measureScroll } from './measureScroll';
import { measureSection } from './measureSection';
import { measureStart } from './measureStart';
import { measureTap } from './measureTap';
import type { Benchmark, Measurement } from './types';

const benchmarks: Benchmark[] = [
  measureStart,
  measureTap,
  measureScroll,
  measureGrid,
  measurePlayback,
  measureDownload,
  measureSection,
  measureCode,
];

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

async function bench(): Promise<void> {
  for (const run of benchmarks) {
    for (const measurement of await run()) {
      console.log(describe(measurement));
      if (!isKept(measurement)) process.exitCode = 1;
    }
  }
}

bench().catch(error => {
  console.error(error);
  process.exitCode = 1;
});
