/**
 * Takes a screenshot of every stop in every size and language.
 *
 * npm run screenshots -- [variant,…|all] [pattern of stop names]
 */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { E2E_SETTINGS, follow, signInLink } from './e2eBridge';
import { type Harness, PHONE, startHarness, TABLET } from './harness';
import { stops } from './stops/stops';
import type { Step, Stop } from './stops/types';

const folder = join(__dirname, '..', 'dist', 'screenshots');

interface Variant {
  name: string;
  viewport: typeof PHONE;
  realm?: string;
  locale?: string;
}

const arabic = { realm: 'qor.second', locale: 'ar_AE' };
const variants: Variant[] = [
  { name: 'phone', viewport: PHONE },
  { name: 'tablet', viewport: TABLET },
  { name: 'phone-arabic', viewport: PHONE, ...arabic },
  { name: 'tablet-arabic', viewport: TABLET, ...arabic },
];

const isSkipped = (item: Stop | Step, { viewport }: Variant) =>
  ('phone' in item && item.phone !== undefined) ||
  (viewport === TABLET && 'isPhoneOnly' in item && item.isPhoneOnly);

/** Waits until the images are loaded and the DOM is quiet. A playing video never is, hence the limit. */
async function waitUntilStill(page: Page): Promise<void> {
  await page.evaluate(async () => {
    const deadline = performance.now() + 4000;
    let changedAt = performance.now();
    const observer = new MutationObserver(() => {
      changedAt = performance.now();
    });
    observer.observe(document.body, { subtree: true, childList: true, attributes: true });
    const isLoading = () =>
      [...document.images].some(image => !image.complete && image.loading !== 'lazy');
    while (performance.now() < deadline && (performance.now() - changedAt < 700 || isLoading())) {
      await new Promise(requestAnimationFrame);
    }
    observer.disconnect();
  });
}

async function runStep({ service }: Harness, page: Page, step: Step): Promise<void> {
  const find = (testID: string) => page.getByTestId(testID).filter({ visible: true }).first();
  if ('link' in step) await follow(page, step.link);
  else if ('press' in step) {
    // Moving the mouse brings back the player's controls, which may have faded meanwhile.
    await find(step.press).hover({ force: true });
    await find(step.press).click();
  } else if ('fill' in step) await find(step.fill).fill(step.text);
  else if ('waitFor' in step) await find(step.waitFor).waitFor();
  else if ('server' in step) step.server(service);
  else if ('open' in step) {
    await page.evaluate(({ open, props }) => window.vantorTest.openScreen(open, props), step);
  } else await page.evaluate(`void (${step.call})(window.vantorTest)`);
  await waitUntilStill(page);
}

async function setLocale(page: Page, locale: string): Promise<void> {
  await page.evaluate(async locale => {
    const { store, LanguageThunks } = window.vantorTest;
    const change = { locale, shouldFetchMenu: true, shouldFetchTranslations: true };
    await store.dispatch(LanguageThunks.updateAppLanguage(change));
  }, locale);
}

async function waitForRoot(page: Page): Promise<void> {
  await page.waitForFunction(() => {
    const name = window.vantorTest?.NavigationState.componentName;
    if (!name || name === 'splash') return false;
    const { app } = window.vantorTest.store.getState().data;
    return !app.isLoggingIn && !app.showSplashOverlay;
  });
  await waitUntilStill(page);
}

async function capture(harness: Harness, variant: Variant, stop: Stop): Promise<void> {
  const realm = stop.realm ?? variant.realm;
  const page = await harness.open({
    path: stop.user === null ? '/' : `/${signInLink(stop.user)}`,
    settings: { ...E2E_SETTINGS, ...(realm && { APP_REALM: realm }) },
    preset: stop.preset,
    context: { viewport: variant.viewport },
  });
  // Stops are static and can't know the mock server's port, so they link to the realm's website.
  if (stop.name.startsWith('web-')) {
    const site = `${harness.service.origin}/site/${realm ?? 'qor.vantor'}/${variant.locale ?? 'en'}`;
    await page.route('https://www.vantor.example/help', async route =>
      route.fulfill({ response: await route.fetch({ url: `${site}/help` }) }),
    );
  }
  page.setDefaultTimeout(20_000);
  const take = (name: string) =>
    page.screenshot({ path: join(folder, `${variant.name}-${name}.png`) });
  try {
    // The guest's home can be still for a while before the sign-in link is handled.
    if (stop.user !== null) await page.waitForResponse(/\/login$/, { timeout: 60_000 });
    await waitForRoot(page);
    if (variant.locale && realm === variant.realm) {
      await setLocale(page, variant.locale);
      await waitForRoot(page);
    }
    for (const step of stop.steps) {
      if (!isSkipped(step, variant)) await runStep(harness, page, step);
    }
    await take(stop.name);
    const { width, height } = variant.viewport;
    for (let scroll = 1; scroll <= (stop.scrolls ?? 0); scroll += 1) {
      await page.mouse.move(width / 2, height / 2);
      await page.mouse.wheel(0, height * 0.8);
      await waitUntilStill(page);
      await take(`${stop.name}-${scroll}`);
    }
  } catch (error) {
    await take(`${stop.name}-FAILED`);
    console.error(`${variant.name}, ${stop.name}: ${error}`);
    process.exitCode = 1;
  }
  await page.context().close();
}

async function captureVariant(variant: Variant, pattern: RegExp): Promise<void> {
  for (const stop of stops.filter(({ name }) => pattern.test(name))) {
    if (isSkipped(stop, variant)) continue;
    // A stop may change its user's data, so each gets a mock server of its own.
    const harness = await startHarness();
    await capture(harness, variant, stop);
    await harness.close();
    for (const error of harness.pageErrors)
      console.error(`${variant.name}, ${stop.name}: ${error}`);
  }
}

async function main(): Promise<void> {
  mkdirSync(folder, { recursive: true });
  const [names = 'all', pattern = ''] = process.argv.slice(2);
  const chosen = variants.filter(({ name }) => names === 'all' || names.split(',').includes(name));
  await Promise.all(chosen.map(variant => captureVariant(variant, new RegExp(pattern))));
  console.log(`The screenshots are in ${folder}`);
}

main().catch(error => {
  console.error(error);
  process.exit(1);
});
