import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
const macApps = ['Google Chrome', 'Chromium'].map(
  name => `/Applications/${name}.app/Contents/MacOS/${name}`,
);

function isExecutable(file) {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

function findInstalled() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const files = folders.flatMap(folder => names.map(name => join(folder, name)));
  return [...files, ...macApps].find(isExecutable);
}

function fail(message) {
  console.error(message);
  process.exit(1);
}

/**
 * Finds Chromium for the end-to-end tests: CHROMIUM_PATH, then PATH or a Mac's applications, then
 * Debian's package. Exits with a message if there is none.
 */
export function findBrowser() {
  const set = process.env.CHROMIUM_PATH;
  if (set) {
    if (existsSync(set)) return set;
    fail(`CHROMIUM_PATH names ${set}, which isn't there.`);
  }
  const found = findInstalled();
  if (found) return found;
  if (process.getuid?.() === 0 && existsSync('/etc/debian_version')) {
    console.log("Installing Debian's Chromium …");
    const quiet = { stdio: ['ignore', 'ignore', 'inherit'] };
    spawnSync('apt-get', ['update', '-qq'], quiet);
    spawnSync('apt-get', ['install', '-y', '-qq', 'chromium'], {
      ...quiet,
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
    const installed = findInstalled();
    if (installed) return installed;
  }
  return fail('The end-to-end tests need Chromium: install it, or name it in CHROMIUM_PATH.');
}
