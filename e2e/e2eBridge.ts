import type { Page } from 'playwright-core';
import type { ContentItem } from '#/content/types';

type Command = (...inputs: unknown[]) => Promise<void>;

/** What the app exposes in end-to-end builds. */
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

/** Build settings that enable the e2e bridge. */
export const E2E_SETTINGS = { APP_BUILD_TYPE: 'E2E', APP_ENVIRONMENT: 'production' };

export async function waitForScreen(page: Page, name: string): Promise<void> {
  await page.waitForFunction(
    wanted => window.vantorTest?.NavigationState.componentName === wanted,
    name,
  );
}

/** Opens a deep link in the running app, the same way as an external link. */
export async function follow(page: Page, link: string): Promise<void> {
  await page.evaluate(path => {
    location.hash = `#/${path}`;
  }, link);
}

/** Deep link that signs in a sample user. */
export const SIGN_IN = 'directLogin?id=fan@vantor.example&secret=first-bell';
