import { AppActions } from '#/base/state/app/actions';
import type { AppState } from '#/base/state/app/types';
import { ThemeActions } from '#/base/state/theme/actions';
import { dispatch, store } from '#/base/store';
import { MenuActions } from '#/flows/menu/actions';
import { LanguageActions } from '#/labels/language/actions';
import { NavigationState } from '#/navigation/NavigationState';
import { builtInRealm } from '#/realm/documents/builtInRealm';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { clientTheme } from '#/realm/theme/clientTheme';
import { transform } from '#/realm/transformRealm';
import { makeToken } from '#/testing/makeToken';
import { setupTestSession } from '#/testing/setupTestSession';
import { getAppScreenState } from './getAppScreenState';

interface Situation {
  user?: 'ann' | 'guest';
  guests?: boolean;
  providers?: boolean;
  app?: Partial<AppState>;
  /** The minimum app version that the realm requires. */
  version?: string;
  prompts?: ('AdobeProviderPrompt' | 'AppNotSupported' | 'UserProfileInit' | 'UserProfileSelect')[];
  before?: () => void;
}

const tokens = {
  ann: makeToken({ sub: 'ann' }),
  guest: makeToken({ sub: 'guest', gue: true }),
};
const fetchMenu = () =>
  dispatch(
    MenuActions.fetchRequest({ deviceType: 'MOBILE', legacy: false, downloadBottomTabIcons: true }),
  );

/** Sets up a session in the built-in realm, with the initial loading finished. */
function openRealm(supportedVersion?: string) {
  const test = setupTestSession();
  const realm = transform(builtInRealm, clientTheme, 'en_US');
  const appSettings = { ...realm.appSettings, android: { supportedVersion } };
  test.realmService.data = { ...realm, appSettings };
  dispatch(AppActions.update({ dependencyManagerIsLoading: false, showSplashRoot: false }));
  return test;
}

async function getState(situation: Situation) {
  const { user, guests = true, providers = true, version, prompts = [] } = situation;
  const { signIn } = openRealm(version);
  SupportedFeatures.updateConfig({ enableGuests: guests });
  if (user) await signIn({ authorisationToken: tokens[user], refreshToken: tokens[user] });
  if (situation.app) dispatch(AppActions.update(situation.app));
  for (const prompt of prompts) {
    jest.spyOn(NavigationState, `getShouldShow${prompt}`).mockReturnValue(true);
  }
  situation.before?.();
  return getAppScreenState(providers);
}

beforeEach(() => jest.restoreAllMocks());

test.each<[string, Situation, string]>([
  ['the first root stands', { app: { showSplashRoot: true } }, 'SPLASH_ROOT'],
  [
    'the theme is on its way',
    { before: () => dispatch(ThemeActions.setupRequest()) },
    'THEME_SETUP',
  ],
  ['the tabs are on their way', { before: fetchMenu }, 'SPLASH_ROOT'],
  ['nobody can sign in', { guests: false, providers: false }, 'OFFLINE'],
  [
    'another language is on its way',
    { user: 'ann', before: () => dispatch(LanguageActions.fetchTranslationsRequest()) },
    'SPLASH_ROOT',
  ],
  ['the realm is gone', { prompts: ['AppNotSupported'], version: '99.0' }, 'SPLASH_ROOT'],
  ['it is too old, whoever signs in', { version: '13.0.1', app: { isLoggingIn: true } }, 'UPGRADE'],
  ['it is as old as it may be', { user: 'guest', version: '13.0' }, 'GUEST'],
  ['somebody signs out', { user: 'guest', app: { isLoggingOut: true } }, 'SPLASH_ROOT'],
  ['a guest is welcome', { user: 'guest', prompts: ['UserProfileSelect'] }, 'GUEST'],
  ['a guest is not welcome', { user: 'guest', guests: false }, 'LOGIN'],
  ['nobody is there, and guests are welcome', {}, 'APP'],
  ['nobody is there, and guests are not', { guests: false }, 'LOGIN'],
  [
    'a user owes several answers',
    { user: 'ann', prompts: ['AdobeProviderPrompt', 'UserProfileInit'] },
    'ADOBE_PROVIDER_PROMPT',
  ],
  ['a user has no profile yet', { user: 'ann', prompts: ['UserProfileInit'] }, 'USER_PROFILE_INIT'],
  ['a user has several', { user: 'ann', prompts: ['UserProfileSelect'] }, 'USER_PROFILE_SELECT'],
  ['a user is back', { user: 'ann', guests: false, providers: false }, 'APP'],
])('while %s', async (_name, situation, expected) => {
  expect(await getState(situation)).toBe(expected);
});

test('treats a malformed stored token as signed out', async () => {
  const { storage } = openRealm();
  await storage.set('authToken', 'no token');
  expect(await getAppScreenState(true)).toBe('LOGIN');
  expect(store.getState().authentication.session.user).toBeUndefined();
});
