/** Starts local development: the mock server and the app, reachable at one URL. */
import { get } from 'node:http';
import { createRequire } from 'node:module';
import { createInterface } from 'node:readline';
import { parseArgs } from 'node:util';
import { serveFrame } from './frame.mjs';
import { takePort } from './ports.mjs';
import { runTool } from './runTool.mjs';

/** What Expo prints even though nothing is wrong. */
const EXPO_NOTICE =
  /^(Using src\/app as|Waiting on|Logs for your project|Web Bundled|Skipping TypeScript)/;

/** Exits with the reason when an option is unknown. */
function readPresetName() {
  try {
    return parseArgs({ options: { preset: { type: 'string' } } }).values.preset ?? '';
  } catch (error) {
    console.error(`${error.message}\n\nUsage: npm start -- --preset name,name`);
    process.exit(1);
  }
}

const preset = readPresetName();
const tsx = createRequire(import.meta.url)('tsx/cjs/api');
const presets = tsx.require('../mock-server/presets/presets.ts', import.meta.url);
const { SAMPLE_PASSWORD } = tsx.require('../mock-server/session/sampleUsers.ts', import.meta.url);

/** Exits with the list of known presets when the name is unknown. */
function readPresetSettings() {
  try {
    return presets.getPresetBuildSettings(preset);
  } catch (error) {
    console.error(error.message);
    process.exit(1);
  }
}

const presetSettings = readPresetSettings();

const { isTTY } = process.stdout;
let step = '';

function print(line) {
  if (isTTY) process.stdout.write('\r\x1b[K');
  console.log(line);
}

function startStep(name) {
  step = `${name} …`;
  if (isTTY) process.stdout.write(`\r\x1b[K${step}`);
  else console.log(step);
}

/** Takes one of Expo's structured log events. */
function showProgress({ _e: event, progress, total }) {
  if (isTTY && step && event === 'metro:bundling:progress' && total > 1)
    process.stdout.write(`\r\x1b[K${step} ${Math.round(100 * progress)} %`);
}

// Ctrl+C is how it ends.
process.exitCode = 0;

function run(name, command, args, env, stdio) {
  const child = runTool(command, args, { env, stdio });
  for (const stream of [child.stdout, child.stderr].filter(Boolean)) {
    createInterface(stream).on('line', line => {
      if (line.trim() && !EXPO_NOTICE.test(line)) print(line);
    });
  }
  child.on('exit', code => {
    print(`${name} has ended (${code ?? 'killed'}): see above.`);
    process.exit(1);
  });
  return child;
}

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
  startStep('Building the app, which takes a minute or two the first time');
  let page = await read(port, '/');
  while (page === undefined) {
    await new Promise(resolve => setTimeout(resolve, 200));
    page = await read(port, '/');
  }
  const script = page.match(/<script src="([^"]+)"/)?.[1];
  const bundle = script && (await read(port, script.replaceAll('&amp;', '&')));
  const chunks = bundle?.match(/\/[^"\s]*\/(featureTable|hls)\.bundle\?[^"]*/g) ?? [];
  startStep('Building the remaining screens');
  await Promise.all([...new Set(chunks)].map(chunk => read(port, chunk)));
  step = '';
}

const servicePort = await takePort(4700);
const appPort = await takePort(8081);
const framePort = await takePort(Number(process.env.PORT) || 3000);

run(
  'The mock server',
  'tsx/dist/cli.mjs',
  ['mock-server/main.ts'],
  { PORT: String(servicePort), SERVICE_PRESET: preset },
  ['ignore', 'ignore', 'pipe'],
);
const expo = run(
  'The development server',
  'expo/bin/cli',
  ['start', '--port', String(appPort)],
  {
    ...presetSettings,
    APP_SERVICE_ORIGIN: process.env.APP_SERVICE_ORIGIN ?? `http://127.0.0.1:${servicePort}`,
    // Without this, Expo downloads React Native's debugger, and warns if it can't.
    EXPO_UNSTABLE_HEADLESS: '1',
    LOG_EVENTS: '3',
    WEB_ONLY: '1',
  },
  ['ignore', 'pipe', 'pipe', 'pipe'],
);
createInterface(expo.stdio[3]).on('line', line => showProgress(JSON.parse(line)));

await prepareApplication(appPort);
await serveFrame({ port: framePort, appPort });
print(`
  Vantor is at http://localhost:${framePort}

  Sign in as fan@vantor.example with the password ${SAMPLE_PASSWORD}. Ctrl+C stops the app.
`);
if (preset) console.log(`Where to look:\n${presets.describePresets(preset)}\n`);
