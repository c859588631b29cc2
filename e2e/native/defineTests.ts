import type { Stop } from '../stops/types';
import { nodeRealm } from './nodeRealm';

/**
 * Each file of e2e/stops is a test file, so that Jest's workers share the stops. It only exports
 * them: the tests are defined here.
 */
const { testPath = '' } = expect.getState();
const stops: Stop[] = Object.values(require(testPath)).flat() as Stop[];

const { isTablet } = nodeRealm.getDevice();

for (const stop of stops) {
  if (isTablet && stop.isPhoneOnly) continue;
  it(stop.name, () => require('./visitStop').visitStop(stop));
}
