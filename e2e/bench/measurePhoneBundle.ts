import { execFileSync } from 'node:child_process';
import { readdirSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import type { Measurement } from './types';

/** Megabytes. Raise it only for code that phones need: every launch loads the bundle. */
const MAX_SIZE = 11;

const root = join(__dirname, '..', '..');

/** Builds the app for Android and measures its bytecode. */
export function measurePhoneBundle(): Measurement[] {
  const folder = join('dist', 'bench', 'phone');
  rmSync(join(root, folder), { recursive: true, force: true });
  const cli = join(root, 'node_modules', 'expo', 'bin', 'cli');
  execFileSync(process.execPath, [cli, 'export', '--platform', 'android', '--output-dir', folder], {
    cwd: root,
    env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  const scripts = join(root, folder, '_expo', 'static', 'js', 'android');
  const sizes = readdirSync(scripts).map(name => statSync(join(scripts, name)).size);
  const size = Math.max(...sizes) / 1024 ** 2;
  return [{ name: 'The phone bundle', value: size, unit: 'MB', target: MAX_SIZE }];
}
