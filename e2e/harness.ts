import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { startService } from '../mock-server/createService';
import { servePage } from './page';

export const PHONE = { width: 390, height: 844 };
export const TABLET = { width: 1366, height: 1024 };

export interface Visit {
  path?: string;
  /** Overrides of the build settings for this page, keyed by environment variable. */
  settings?: Record<string, string>;
  context?: BrowserContextOptions;
}

const pictures = join(__dirname, '..', 'dist', 'pictures');

/**
 * Starts a browser, a mock server and the web build for an end-to-end test, and closes them
 * together. `script` runs in each page before the app.
 */
export async function startHarness(script?: string) {
  const service = await startService({ port: 0 });
  let settings: Record<string, string> = {};
  const { origin, server } = await servePage(
    () => ({
      APP_SERVICE_ORIGIN: service.origin,
      ...settings,
    }),
    script,
  );
  const browser: Browser = await chromium.launch({
    executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium',
    args: ['--disable-quic', '--no-first-run', '--disable-background-networking'],
  });
  /** Uncaught page errors; each test checks them at the end. */
  const pageErrors: string[] = [];

  async function open({ path = '/', settings: own = {}, context }: Visit = {}): Promise<Page> {
    settings = own;
    const visitor = await browser.newContext({ viewport: PHONE, hasTouch: true, ...context });
    const page = await visitor.newPage();
    // tsx wraps functions in a `__name` helper that the page doesn't define.
    await page.addInitScript('globalThis.__name = value => value');
    page.on('pageerror', error => pageErrors.push(String(error.stack ?? error)));
    await page.goto(origin + path);
    return page;
  }

  async function picture(page: Page, name: string): Promise<void> {
    mkdirSync(pictures, { recursive: true });
    await page.screenshot({ path: join(pictures, `${name}.png`) });
  }

  async function close(): Promise<void> {
    await browser.close();
    server.closeAllConnections();
    server.close();
    await service.close();
  }

  return { browser, close, pageErrors, open, origin, picture, service };
}

export type Harness = Awaited<ReturnType<typeof startHarness>>;
