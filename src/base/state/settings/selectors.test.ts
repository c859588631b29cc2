import type { RootState } from '#/base/store';
import { DependencyManager } from '#/realm/DependencyManager';
import { settingsInitialState } from './reducer';
import { SettingsSelectors } from './selectors';

function select(slice: object, defaultDataSaverMode?: string) {
  const data = { settings: { defaultDataSaverMode } };
  DependencyManager.init({ realmService: { data } } as unknown as DependencyManager);
  const state = { settings: { ...settingsInitialState, ...slice } } as RootState;
  expect(SettingsSelectors.makeGetState()(state)).toEqual(SettingsSelectors.getState(state));
  return SettingsSelectors.getState(state).bandwidthPolicyMode;
}

it.each([
  [{ bandwidthPolicyMode: 'AUTO', playbackQuality: 'low' }, 'DATA_SAVER', 'AUTO'],
  [{ playbackQuality: 'low' }, 'AUTO', 'DATA_SAVER'],
  [{ playbackQuality: 'best' }, 'AUTO', 'UNLIMITED'],
  [{}, 'HIGHER_BANDWIDTH', 'UNLIMITED'],
  [{}, 'DATA_SAVER', 'DATA_SAVER'],
  [{}, undefined, 'UNLIMITED'],
])('takes the bandwidth policy from %j, then from the realm (%s): %s', (slice, realm, expected) => {
  expect(select(slice, realm)).toBe(expected);
});
