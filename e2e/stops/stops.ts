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
 * - `npm run screenshots -- android '^home$'` saves what a phone or a browser shows.
 * - `npm run test:native -- -t '^home$'` runs them as Android and iOS code under Jest (add
 *   `--selectProjects android` for one system), with the layout of a phone. It fails on a logged
 *   error, on a worklet that would throw on the UI thread, and on the checks of
 *   e2e/native/layout/LayoutCheck.ts. A new native module may need a mock in
 *   e2e/native/mockDevice.ts.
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
