/** Takes screenshots of the main screens in every size and language: npm run screenshots. */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { E2E_SETTINGS, follow, SIGN_IN, waitForScreen } from './e2eBridge';
import { type Harness, PHONE, startHarness, TABLET } from './harness';

const folder = join(__dirname, '..', 'dist', 'screenshots');

interface Look {
  name: string;
  viewport: typeof PHONE;
  settings: Record<string, string>;
  locale?: string;
}

const looks: Look[] = [
  { name: 'phone', viewport: PHONE, settings: E2E_SETTINGS },
  { name: 'tablet', viewport: TABLET, settings: E2E_SETTINGS },
  {
    name: 'phone-arabic',
    viewport: PHONE,
    settings: { ...E2E_SETTINGS, APP_REALM: 'qor.second' },
    locale: 'ar_AE',
  },
  {
    name: 'tablet-arabic',
    viewport: TABLET,
    settings: { ...E2E_SETTINGS, APP_REALM: 'qor.second' },
    locale: 'ar_AE',
  },
];

/** Deep links to the screens of the main flow. */
const stops = [
  'home',
  'browse',
  'section/trial-60x40',
  'live',
  'schedule',
  'news',
  'favourites',
  'history',
  'playlist/801',
  'season/241',
  'section/trial-empty',
  'video/900001',
];

async function settle(page: Page): Promise<void> {
  await page.waitForLoadState('networkidle', { timeout: 5000 }).catch(() => {});
  await page.waitForTimeout(900);
}

async function takeScreenshots(harness: Harness, look: Look, wanted: string[]): Promise<void> {
  const page = await harness.open({
    path: `/${SIGN_IN}`,
    settings: look.settings,
    context: { viewport: look.viewport },
  });
  await waitForScreen(page, 'home');
  if (look.locale) {
    await page.evaluate(locale => {
      const { store, LanguageThunks } = window.vantorTest;
      store.dispatch(
        LanguageThunks.updateAppLanguage({
          locale,
          shouldFetchMenu: true,
          shouldFetchTranslations: true,
        }),
      );
    }, look.locale);
    await page.waitForTimeout(3000);
  }
  const take = (name: string) =>
    page.screenshot({ path: join(folder, `${look.name}-${name.replaceAll('/', '-')}.png`) });
  for (const stop of wanted) {
    await follow(page, stop);
    await page.waitForTimeout(700);
    await settle(page);
    await take(stop);
    if (stop === 'home') {
      await page.mouse.move(look.viewport.width / 2, look.viewport.height / 2);
      for (let screen = 1; screen <= 3; screen += 1) {
        await page.mouse.wheel(0, look.viewport.height * 0.8);
        await settle(page);
        await take(`${stop}-${screen}`);
      }
    }
  }
  await page.context().close();
}

async function main(): Promise<void> {
  mkdirSync(folder, { recursive: true });
  const [lookName, ...given] = process.argv.slice(2);
  const harness = await startHarness();
  for (const look of looks.filter(({ name }) => !lookName || name === lookName)) {
    await takeScreenshots(harness, look, given.length ? given : stops);
  }
  await harness.close();
  console.log(`The pictures are in ${folder}`);
  if (harness.pageErrors.length) console.log(harness.pageErrors.join('\n'));
}

main().catch(error => {
  console.error(error);
  process.exit(1);
});
