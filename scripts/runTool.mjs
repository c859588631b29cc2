import { spawn } from 'node:child_process';
import { join } from 'node:path';

export const root = join(import.meta.dirname, '..');

/** Starts a package's command. Expo's stay offline, and leave the project's files alone. */
export function runTool(command, args, { env, stdio }) {
  return spawn(process.execPath, [join(root, 'node_modules', command), ...args], {
    cwd: root,
    env: {
      ...process.env,
      EXPO_NO_TELEMETRY: '1',
      EXPO_NO_TYPESCRIPT_SETUP: '1',
      EXPO_OFFLINE: '1',
      ...env,
    },
    stdio,
  });
}
