import type { Step, Stop } from './types';

const FAMILY = { preset: 'profiles,account-menu', user: 'family@vantor.example' };

const stop = (name: string, screen: string, steps: Step[], more?: Partial<Stop>): Stop => ({
  name: `account-${name}`,
  steps,
  screens: [screen],
  ...more,
});

const openAccount: Step[] = [{ link: 'account' }, { waitFor: 'ACCOUNT_SCREEN' }];
const openDeletion: Step[] = [...openAccount, { press: 'NAVIGATE_TO_DELETE_ACCOUNT' }];
const openTvCode: Step[] = [...openAccount, { press: 'PREFERENCES_BUTTON_PREFIX_SIGNINONTV' }];
const openProviders: Step[] = [
  ...openAccount,
  { press: 'PREFERENCES_BUTTON_PREFIX_ADOBEPROVIDERLOGIN' },
  { waitFor: 'TV_PROVIDER_brisa' },
];
const signInWithForm: Step[] = [
  { link: 'login' },
  { fill: 'FORM_EMAIL', text: 'free@vantor.example' },
  { fill: 'FORM_PASSWORD', text: 'first-bell' },
  { press: 'SUBMIT_BUTTON' },
  { waitFor: 'SELECT_PROVIDER_BUTTON' },
];
const openCreation: Step[] = [
  { press: 'CREATE_PROFILE_BUTTON' },
  { fill: 'PIN_INPUT', text: '2580' },
  { press: 'CONFIRM_BUTTON' },
  { waitFor: 'CHANGE_AVATAR_BUTTON' },
];
const openList: Step[] = [{ open: 'userProfileList' }, { waitFor: 'PROFILE_TILE_0' }];
const optional = { preset: 'tv-provider,account-menu' };
const mandatory = { preset: 'tv-provider-mandatory', user: null };
const profiles = { preset: 'profiles' };

export const accountStops: Stop[] = [
  stop('menu', 'account', openAccount, { preset: 'profiles,account-menu,tv-provider' }),
  stop('delete', 'deleteAccount', [...openDeletion, { waitFor: 'NEXT_BUTTON' }]),
  stop('delete-confirm', 'deleteAccount', [...openDeletion, { press: 'NEXT_BUTTON' }]),
  stop('tv-code', 'pinLogin', [...openTvCode, { fill: 'PIN_INPUT', text: '470' }], optional),
  stop('tv-code-small', 'pinLogin', openTvCode, { ...optional, phone: 'small' }),
  stop('tv-prompt', 'adobeProviderPrompt', signInWithForm, mandatory),
  stop(
    'tv-providers-root',
    'adobeProviderSelect',
    [...signInWithForm, { press: 'SELECT_PROVIDER_BUTTON' }, { waitFor: 'TV_PROVIDER_brisa' }],
    mandatory,
  ),
  stop(
    'tv-providers',
    'actionSheet',
    [...openProviders, { press: 'MORE_PROVIDERS_BUTTON' }],
    optional,
  ),
  stop(
    'tv-sign-in',
    'loginAdobe',
    [...openProviders, { press: 'TV_PROVIDER_brisa' }, { waitFor: 'LOGIN_ADOBE_SCREEN' }],
    optional,
  ),
  stop('whos-watching', 'userProfileList', [{ waitFor: 'PROFILE_TILE_1' }], FAMILY),
  stop(
    'whos-watching-offline',
    'userProfileList',
    [
      { waitFor: 'PROFILE_TILE_1' },
      {
        call: ({ store }) => {
          store.dispatch({
            type: '[ConnectionState] UPDATE_CONNECTION_TYPE',
            payload: { network: { isConnected: false } },
          });
          store.dispatch({ type: '[User Profile] CLEAR_STATE' });
        },
      },
      { waitFor: 'NO_RESULTS' },
    ],
    FAMILY,
  ),
  stop(
    'pin',
    'actionSheet',
    [{ press: 'PROFILE_TILE_0' }, { fill: 'PIN_INPUT', text: '25' }],
    FAMILY,
  ),
  stop('profile-create', 'preferences', openCreation, FAMILY),
  stop(
    'profile-avatars',
    'userProfileAvatarSelect',
    [...openCreation, { press: 'CHANGE_AVATAR_BUTTON' }, { waitFor: 'AVATAR_OPTION_0' }],
    FAMILY,
  ),
  stop(
    'profiles-edit',
    'userProfileList',
    [...openList, { press: 'EDIT_USER_PROFILES_BUTTON' }],
    profiles,
  ),
  stop(
    'profile-overlay',
    'preferences',
    [
      { waitFor: 'HOME_SCREEN' },
      { call: ({ overlays }) => overlays.navigateToPreferencesOverlay?.() },
      { waitFor: 'CHANGE_AVATAR_BUTTON' },
    ],
    { ...profiles, scrolls: 1 },
  ),
];
