import type { Stop } from '../stops/types';
import { nodeRealm } from './nodeRealm';

/**
 * Each file of e2e/stops is a test file, so that Jest's workers share the stops. It only exports
 * them: the tests are defined here.
 */
const { testPath = '' } = expect.getState();
const stops: Stop[] = Object.values(require(testPath)).flat() as Stop[];

const { isTablet } = nodeRealm.getDevice();

/** With a cold cache this compiles the whole app, which takes minutes on a busy machine. */
const LOAD_TIMEOUT = 30 * 60_000;

// Skipped in files without a matching stop.
beforeAll(() => require('./visitStop').loadApp(), LOAD_TIMEOUT);

for (const stop of stops) {
  if (isTablet && stop.isPhoneOnly) continue;
  it(stop.name, () => require('./visitStop').visitStop(stop));
}
