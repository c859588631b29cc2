/**
 * Runs a script of this folder with the project's packages and Node: `node scripts/run.mjs start`.
 * Only this file must work on an older Node.
 */
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const scripts = dirname(fileURLToPath(import.meta.url));
const root = join(scripts, '..');
const readJson = file => JSON.parse(readFileSync(join(root, file), 'utf8'));

/** The packages include Node for Linux, which npm's scripts then prefer to the machine's own. */
const nodePackage = `node-${process.platform}-${process.arch}`;
const packagedNode = join(root, 'node_modules', nodePackage, 'bin', 'node');

function exitIfNodeIsTooOld() {
  const [needed] = readJson('package.json').engines.node.match(/\d+\.\d+/);
  const { node } = process.versions;
  if (node.localeCompare(needed, 'en', { numeric: true }) >= 0) return;
  console.error(
    `Vantor needs Node ${needed} or newer, and this is Node ${node}.\n` +
      'Install the current one from https://nodejs.org, or with "nvm install", and try again.',
  );
  process.exit(1);
}

/** npm records what it installed as its last step, so an interrupted installation doesn't count. */
function isInstalled() {
  if (!existsSync(join(root, 'node_modules/.package-lock.json'))) return false;
  const { '': _project, ...wanted } = readJson('package-lock.json').packages;
  const installed = readJson('node_modules/.package-lock.json').packages;
  return Object.entries(wanted).every(([path, { version, optional, devOptional }]) =>
    installed[path] ? installed[path].version === version : optional || devOptional,
  );
}

function installPackages() {
  console.log('Installing packages, which takes a few minutes …');
  const options = ['--no-audit', '--no-fund', '--no-engine-strict', '--loglevel', 'error'];
  const { status } = spawnSync('npm', ['ci', ...options], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status === 0) return;
  console.error('The packages could not be installed: see what npm says above.');
  process.exit(1);
}

if (!(nodePackage in readJson('package.json').optionalDependencies)) exitIfNodeIsTooOld();
if (!isInstalled()) installPackages();
if (!existsSync(packagedNode)) exitIfNodeIsTooOld();

const [name, ...args] = process.argv.slice(2);
const node = existsSync(packagedNode) ? packagedNode : process.execPath;
const child = spawn(node, [join(scripts, `${name}.mjs`), ...args], { stdio: 'inherit' });
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => child.kill(signal));
child.on('exit', code => process.exit(code ?? 1));
