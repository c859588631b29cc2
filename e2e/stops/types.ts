import type { Service } from '../../mock-server/createService';
import type { E2EBridge } from '../e2eBridge';

/** One user action. Elements are found by test id, which is the same in every language. */
export type Step =
  | { link: string }
  | { press: string; isPhoneOnly?: boolean }
  | { fill: string; text: string }
  | { waitFor: string }
  /** Pushes a screen by name, like a menu item (whose test id depends on the language). */
  | { open: string; props?: object }
  /** Makes something happen on the mock server, such as a live message. */
  | { server: (service: Service) => unknown }
  /** For what no link or tap can cause. Serialised in the browser, so it can't capture variables. */
  | { call: (bridge: E2EBridge) => unknown };

/** A screen in one state. The native smoke test and the screenshots both visit every stop. */
export interface Stop {
  /** Unique; names the test and the screenshot. */
  name: string;
  /** Comma-separated presets of the mock server. */
  preset?: string;
  /** Forces a realm; otherwise the Arabic screenshots use the second one. */
  realm?: string;
  /** A sample user's e-mail address, or `null` to stay signed out. Defaults to the fan. */
  user?: string | null;
  /** Not captured on tablets, whose player is always full screen and has no panel below it. */
  isPhoneOnly?: boolean;
  /**
   * The kind of phone, or of launch, as in the screenshots' variants (see CONTRIBUTING.md). Browsers
   * skip these stops.
   */
  phone?: 'landscape' | 'no-insets' | 'small' | 'small-tablet' | 'split' | 'tablet';
  /** Run on a freshly started app. */
  steps: Step[];
  /** The `Screens` values that must be mounted after the last step. */
  screens: string[];
  /** Parts of the messages of errors that the app is meant to log on the way. */
  expectedErrors?: string[];
  /** Further screenshots to take, each one page further down. */
  scrolls?: number;
}
