import { accountStops } from './account';
import { browseStops } from './browse';
import { chromeStops } from './chrome';
import { downloadStops } from './downloads';
import { fightStops } from './fights';
import { guideStops } from './guide';
import { listStops } from './lists';
import { pagesStops } from './pages';
import { playerStops } from './player';
import { pluginStops } from './plugins';
import { signInStops } from './signIn';
import type { Stop } from './types';

/**
 * Every screen of the app and how a user reaches it. Two tools visit these stops:
 *
 * - `npm run screenshots -- phone '^home'` captures them in a browser.
 * - `npm run test:native -- -t '^home'` runs them as Android and iOS code under Jest (add
 *   `--selectProjects android` for one system). It fails on a logged error, a string outside
 *   `Text`, a role that Android doesn't know, or a worklet that would throw on the UI thread.
 *   A new native module may need a mock in e2e/native/mockDevice.ts.
 */
export const stops: Stop[] = [
  ...accountStops,
  ...browseStops,
  ...chromeStops,
  ...downloadStops,
  ...listStops,
  ...pagesStops,
  ...fightStops,
  ...guideStops,
  ...playerStops,
  ...pluginStops,
  ...signInStops,
];
