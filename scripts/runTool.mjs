import { spawn } from 'node:child_process';
import { join } from 'node:path';

export const root = join(import.meta.dirname, '..');

const hasGroups = process.platform !== 'win32';

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
  process.on(signal, () => process.exit(process.exitCode ?? 1));
}

/**
 * Starts a package's command, which ends with this process. Expo's stay offline, and leave the
 * project's files alone.
 */
export function runTool(command, args, { env, stdio }) {
  const child = spawn(process.execPath, [join(root, 'node_modules', command), ...args], {
    cwd: root,
    // In a group of its own, because Jest's workers outlive it.
    detached: hasGroups,
    env: {
      ...process.env,
      EXPO_NO_TELEMETRY: '1',
      EXPO_NO_TYPESCRIPT_SETUP: '1',
      EXPO_OFFLINE: '1',
      ...env,
    },
    stdio,
  });
  const end = () => (hasGroups ? process.kill(-child.pid) : child.kill());
  process.once('exit', end);
  child.once('exit', () => process.off('exit', end));
  return child;
}
