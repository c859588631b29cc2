import { execFileSync } from 'node:child_process';
import { join } from 'node:path';

const root = join(__dirname, '..', '..');

/**
 * Bundles a script in this folder for the browser, the same way as the app, and returns its path.
 */
export function buildScript(name: string): string {
  const script = join(root, 'dist', 'bench', `${name}.js`);
  const cli = join(root, 'node_modules', 'expo', 'bin', 'cli');
  const what = ['--platform', 'web', '--dev', 'false', '--entry-file', join(__dirname, name)];
  execFileSync(process.execPath, [cli, 'export:embed', ...what, '--bundle-output', script], {
    cwd: root,
    env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  return script;
}
