import type { Page } from 'playwright-core';
import type { ContentItem } from '#/content/types';

type Command = (...inputs: unknown[]) => Promise<void>;

/** What the application leaves open in end-to-end builds. */
interface E2EBridge {
  navigation: Record<string, Command>;
  overlays: Record<string, Command>;
  sheets: Record<string, Command>;
  NavigationState: { componentId: string; componentName: string; activeBottomTabIndex: number };
  LanguageThunks: { updateAppLanguage(request: object): unknown };
  counts: { mounted: number };
  store: {
    dispatch(action: unknown): unknown;
    getState(): { content: { contents: Record<string, ContentItem> } };
  };
}

declare global {
  interface Window {
    vantorTest: E2EBridge;
  }
}

/** The settings of a build that lets automated runs in. */
export const E2E_SETTINGS = { APP_BUILD_TYPE: 'E2E', APP_ENVIRONMENT: 'production' };

export async function waitForScreen(page: Page, name: string): Promise<void> {
  await page.waitForFunction(
    wanted => window.vantorTest?.NavigationState.componentName === wanted,
    name,
  );
}

/** Follows a link inside the running application, as the page does with one from outside. */
export async function follow(page: Page, link: string): Promise<void> {
  await page.evaluate(path => {
    location.hash = `#/${path}`;
  }, link);
}

/** The way in for somebody with an account, as a link would do it. */
export const SIGN_IN = 'directLogin?id=fan@vantor.example&secret=first-bell';
