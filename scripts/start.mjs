/** Starts local development: the mock server and the app, reachable at one URL. */
import { spawn } from 'node:child_process';
import { get } from 'node:http';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { serveFrame } from './frame.mjs';
import { installPackages, root } from './install.mjs';
import { takePort } from './ports.mjs';

installPackages();

const { preset = '' } = parseArgs({ options: { preset: { type: 'string' } } }).values;

/** Exits with the list of known presets when the name is unknown. */
function readPresetSettings() {
  const tsx = createRequire(import.meta.url)('tsx/cjs/api');
  const presets = tsx.require('../mock-server/presets/presets.ts', import.meta.url);
  try {
    return presets.getPresetBuildSettings(preset);
  } catch (error) {
    console.error(error.message);
    process.exit(1);
  }
}

const presetSettings = readPresetSettings();

const children = [];

function run(name, command, args, env) {
  const child = spawn(process.execPath, [join(root, 'node_modules', command), ...args], {
    cwd: root,
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  const forwardOutput = chunk => {
    for (const line of String(chunk).split('\n')) if (line.trim()) console.log(`[${name}] ${line}`);
  };
  child.stdout.on('data', forwardOutput);
  child.stderr.on('data', forwardOutput);
  child.on('exit', code => {
    if (stopping) return;
    console.error(`${name} ended (${code ?? 'killed'}): see its lines above.`);
    stop(1);
  });
  children.push(child);
}

let stopping = false;
function stop(code = 0) {
  stopping = true;
  for (const child of children) child.kill();
  process.exit(code);
}
process.on('SIGINT', () => stop());
process.on('SIGTERM', () => stop());

/** Fetches a local path as text; undefined until the server responds successfully. */
function read(port, path) {
  return new Promise(resolve => {
    get({ host: '127.0.0.1', port, path }, async reply => {
      const text = (await reply.toArray()).join('');
      resolve(reply.statusCode === 200 ? text : undefined);
    }).on('error', () => resolve(undefined));
  });
}

/** Warms up the bundler so that neither the first page load nor the first tap waits for it. */
async function prepareApplication(port) {
  let page = await read(port, '/');
  while (page === undefined) {
    await new Promise(resolve => setTimeout(resolve, 200));
    page = await read(port, '/');
  }
  const script = page.match(/<script src="([^"]+)"/)?.[1];
  const bundle = script && (await read(port, script.replaceAll('&amp;', '&')));
  const chunks = bundle?.match(/\/[^"\s]*\/(featureTable|hls)\.bundle\?[^"]*/g) ?? [];
  await Promise.all([...new Set(chunks)].map(chunk => read(port, chunk)));
}

const servicePort = await takePort(4700, 'the mock server');
const appPort = await takePort(8081, 'the bundler');
const framePort = await takePort(Number(process.env.PORT) || 3000, 'the application');

run('service', 'tsx/dist/cli.mjs', ['mock-server/main.ts'], {
  PORT: String(servicePort),
  SERVICE_PRESET: preset,
});
run('app', 'expo/bin/cli', ['start', '--port', String(appPort)], {
  ...presetSettings,
  WEB_ONLY: '1',
  APP_SERVICE_ORIGIN: process.env.APP_SERVICE_ORIGIN ?? `http://127.0.0.1:${servicePort}`,
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_TYPESCRIPT_SETUP: '1',
  EXPO_OFFLINE: '1',
});
await prepareApplication(appPort);
await serveFrame({ port: framePort, appPort });
console.log(`\n  Vantor is at http://localhost:${framePort}\n`);
