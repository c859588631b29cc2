import assert from 'node:assert/strict';
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  type Page,
} from 'playwright-core';
import { startService } from '../mock-server/createService';
import { getPresetBuildSettings, getPresets } from '../mock-server/presets/presets';
import { getClockScript, START_TIME } from './clock';
import { servePage } from './page';

export const PHONE = { width: 390, height: 844 };
export const TABLET = { width: 1366, height: 1024 };

export interface Visit {
  path?: string;
  /** Overrides of the build settings for this page, keyed by environment variable. */
  settings?: Record<string, string>;
  /** Comma-separated presets. They apply to the whole mock server until the next page is opened. */
  preset?: string;
  context?: BrowserContextOptions;
}

const images = join(__dirname, '..', 'dist', 'screenshots');

/**
 * Starts a browser, a mock server and the web build for an end-to-end test, and closes them
 * together. Their clocks run from `START_TIME`. `script` runs in each page before the app.
 */
export async function startHarness(script = '') {
  const clockOffset = START_TIME - Date.now();
  const service = await startService({ port: 0, now: () => Date.now() + clockOffset });
  let settings: Record<string, string> = {};
  const { origin, server } = await servePage(
    () => ({
      APP_SERVICE_ORIGIN: service.origin,
      ...settings,
    }),
    getClockScript(clockOffset) + script,
  );
  const browser: Browser = await chromium.launch({
    executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium',
    args: ['--disable-quic', '--no-first-run', '--disable-background-networking'],
  });
  /** Uncaught page errors since the last reset. */
  const pageErrors: string[] = [];

  async function open({
    path = '/',
    settings: own = {},
    preset,
    context,
  }: Visit = {}): Promise<Page> {
    service.settings.presets = getPresets(preset);
    settings = { ...getPresetBuildSettings(preset), ...own };
    return openTab(await browser.newContext({ viewport: PHONE, hasTouch: true, ...context }), path);
  }

  /** Opens a page that shares its storage with the other pages of the context. */
  async function openTab(context: BrowserContext, path = '/'): Promise<Page> {
    const page = await context.newPage();
    // tsx wraps functions in a `__name` helper that the page doesn't define.
    await page.addInitScript('globalThis.__name = value => value');
    page.on('pageerror', error => pageErrors.push(String(error.stack ?? error)));
    await page.goto(origin + path);
    return page;
  }

  /** Reloads without a connection. The page's own files stand in for an installed app's. */
  async function reloadOffline(page: Page): Promise<void> {
    const context = page.context();
    await page.route(`${origin}/**`, async route => {
      const response = await fetch(route.request().url());
      const headers = Object.fromEntries(response.headers);
      await route.fulfill({ headers, body: Buffer.from(await response.arrayBuffer()) });
    });
    await context.setOffline(true);
    // Chromium 150 reports being online in a new document, whatever is emulated.
    const script = await page.addInitScript(() =>
      Object.defineProperty(navigator, 'onLine', { value: false, configurable: true }),
    );
    await page.reload();
    await script.dispose();
    const client = await context.newCDPSession(page);
    await client.send('Network.enable');
    await client.send('Network.overrideNetworkState', {
      offline: true,
      latency: 0,
      downloadThroughput: -1,
      uploadThroughput: -1,
    });
    await page.evaluate(() => Reflect.deleteProperty(navigator, 'onLine'));
  }

  async function screenshot(page: Page, name: string): Promise<void> {
    mkdirSync(images, { recursive: true });
    await page.screenshot({ path: join(images, `${name}.png`) });
  }

  /** Ends a test: closes its pages, clears its faults and fails it if a page threw. */
  async function reset(): Promise<void> {
    await Promise.all(browser.contexts().map(context => context.close()));
    service.faults.clear();
    assert.deepEqual(pageErrors.splice(0), []);
  }

  async function close(): Promise<void> {
    await browser.close();
    server.closeAllConnections();
    server.close();
    await service.close();
  }

  return {
    browser,
    close,
    pageErrors,
    open,
    openTab,
    origin,
    reloadOffline,
    reset,
    screenshot,
    service,
  };
}

export type Harness = Awaited<ReturnType<typeof startHarness>>;
