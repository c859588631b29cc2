import { AppActions } from '#/base/state/app/actions';
import { ConnectionStateActions } from '#/base/state/connection/actions';
import { fetchIconsSuccess } from '#/base/state/icons/actions';
import { LabActions } from '#/base/state/lab/actions';
import { PlayerStateActions } from '#/base/state/player/actions';
import { SettingsActions } from '#/base/state/settings/actions';
import { LanguageActions } from '#/labels/language/actions';
import { AccountReduxActions } from '#/profiles/account/creators';
import { type RootState, rootReducer } from './rootReducer';

const network = { type: 'wifi', isConnected: true, isInternetReachable: null } as const;

function createUsedState(): RootState {
  const actions = [
    AppActions.update({ hasPrivacySettingsMenuItem: true }),
    AccountReduxActions.fetchUserPreferencesSuccess({ language: 'es_MX', parentalPin: '1234' }),
    ConnectionStateActions.updateNetwork(network),
    fetchIconsSuccess({ home: {} }),
    LabActions.update({ key: 'enableMiniPlayer', value: false }),
    PlayerStateActions.setPlayerActive(true),
    SettingsActions.update({ key: 'downloadQuality', value: 'LOW' }),
  ];
  const state = actions.reduce<RootState | undefined>(rootReducer, undefined) as RootState;
  return {
    ...state,
    menu: { ...state.menu, menus: [] },
    userProfile: { ...state.userProfile, pin: '9876', ids: ['p1'], isFetching: true },
  };
}

describe('a purge', () => {
  const before = createUsedState();
  const initial = rootReducer(undefined, { type: 'start' });

  it.each([
    ['sign-out', AppActions.purge()],
    ['a switch of profile', AppActions.profileSwitchPurge()],
    ['new parental control', AccountReduxActions.updateParentalControlSuccess()],
  ])('on %s keeps device state and clears user state', (_, purge) => {
    const after = rootReducer(before, purge);

    expect(after.account).toEqual({ userPreferences: { data: { language: 'es_MX' } } });
    expect(after.userProfile).toEqual({ pin: '9876', ids: [], data: {} });
    expect(after.menu).toBe(initial.menu);
    expect(after.data.playerState).toBe(initial.data.playerState);
    for (const slice of ['authentication', 'icons', 'lab', 'partitions', 'settings'] as const) {
      expect(after[slice]).toBe(before[slice]);
    }
    expect(after.services.language).toBe(before.services.language);
    expect(after.data.app).toBe(before.data.app);
    expect(after.data.connectionState).toBe(before.data.connectionState);
    expect(rootReducer(after, purge)).toEqual(after);
  });
});

it('a change of language drops the guide, which would stay in the old one', () => {
  const before = createUsedState();
  before.epg = { ...before.epg, isFetching: true };
  const after = rootReducer(before, LanguageActions.setAppLocale({ locale: 'es_MX' }));
  expect(after.epg.isFetching).toBe(false);
  expect(after.userProfile).toBe(before.userProfile);
});

it('returns the same state when the player host dispatches an unchanged value', () => {
  const state = rootReducer(undefined, { type: 'start' });
  expect(rootReducer(state, PlayerStateActions.setMiniBarVisible(false))).toBe(state);
});
