import type { Page } from 'playwright-core';
import type { AppState } from '#/base/state/app/types';
import type { RootState } from '#/base/store';
import type { ContentItem } from '#/content/types';

type Command = (...props: unknown[]) => Promise<void>;

/** What the app exposes in end-to-end builds. */
export interface E2EBridge {
  navigation: Record<string, Command>;
  openScreen(screen: string, props?: object): void;
  overlays: Record<string, Command>;
  sheets: Record<string, Command>;
  NavigationState: { componentId: string; componentName: string; activeBottomTabIndex: number };
  LanguageThunks: { updateAppLanguage(request: object): unknown };
  DownloadManager: typeof import('#/downloads/DownloadManager').DownloadManager;
  SupportedFeatures: { updateConfig(features: object): void };
  counts: { mounted: number };
  store: {
    dispatch(action: unknown): unknown;
    getState(): { content: { contents: Record<string, ContentItem> }; data: { app: AppState } };
  };
}

declare global {
  interface Window {
    vantorTest: E2EBridge;
  }
}

/** Build settings that enable the e2e bridge. */
export const E2E_SETTINGS = { APP_BUILD_TYPE: 'E2E', APP_ENVIRONMENT: 'production' };

/**
 * Waits until the screen has slid in. A press that opens another one has no effect before that.
 */
export async function waitForScreen(page: Page, name: string): Promise<void> {
  await page.waitForFunction(
    wanted => window.vantorTest?.NavigationState.componentName === wanted,
    name,
  );
}

/** Waits until the session's user has the claim. Before that, a sign-in link shows a guest's home. */
export async function waitForUser(page: Page, claim: string): Promise<void> {
  await page.waitForFunction(wanted => {
    const state = window.vantorTest?.store.getState() as RootState | undefined;
    return JSON.stringify(state?.authentication.session.user)?.includes(wanted);
  }, claim);
}

/** Opens a deep link in the running app, the same way as an external link. */
export async function follow(page: Page, link: string): Promise<void> {
  await page.evaluate(path => {
    location.hash = `#/${path}`;
  }, link);
}

/** The link that signs a sample user in. */
export const signInLink = (email = 'fan@vantor.example') =>
  `directLogin?id=${email}&secret=first-bell`;

export const SIGN_IN = signInLink();
