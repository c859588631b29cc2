import { dispatch } from '#/base/store';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { setupTestSession } from '#/testing/setupTestSession';
import { AuthenticationActions } from './authentication/actions';
import { getInitialAuthScreen, getInitialProviderScreen, navigateInAuthFlow } from './navigation';
import type { AuthenticationProvider } from './types';

function openWith(providers: (string | AuthenticationProvider)[]) {
  const test = setupTestSession();
  const records = providers.map(entry => (typeof entry === 'string' ? { name: entry } : entry));
  dispatch(AuthenticationActions.fetchProvidersSuccess(records));
  SupportedFeatures.updateConfig({ enableRegistration: true, enableAppleLogin: true });
  return test;
}

const social = (...providers: string[]) => ({ name: 'FIREBASE', providers });

beforeEach(() => {
  const features = { ...SupportedFeatures.static, enableFirebase: true };
  jest.spyOn(SupportedFeatures, 'static', 'get').mockReturnValue(features);
});

it.each<[string, (string | AuthenticationProvider)[], boolean[], string, string | undefined]>([
  ['signs in', ['ID'], [], 'login', 'corvaneIdLogin'],
  ['registers', ['ID'], [true], 'register', 'corvaneIdRegister'],
  ['signs in to watch, whatever else was wished', ['ID'], [true, true], 'login', 'corvaneIdLogin'],
  ['chooses among several', ['ID', 'GIGYA'], [true], 'authOptions', undefined],
  [
    'skips the choice to register',
    ['OPENID_CONNECT', 'GIGYA'],
    [true, false, true],
    'registerOpenId',
    'openIdConnectRegister',
  ],
  ['chooses inside a group', [social('APPLE')], [], 'authOptions', undefined],
  ['finds e-mail alone in a group', [social()], [], 'login', 'firebaseIdLogin'],
  ['is welcomed where nothing else fits', ['KELTO'], [], 'welcome', undefined],
])('picks the first screen for a user who %s', (_name, providers, wishes, screen, flowId) => {
  openWith(providers);
  const initial = getInitialProviderScreen(...wishes);
  expect([initial.screen, initial.passProps.flowId]).toEqual([screen, flowId]);
});

it('shows the welcome screen first when the realm has one', () => {
  const test = openWith(['ID']);
  test.realmService.data = { settings: { showWelcomeScreen: true } };
  const passProps = { flowId: 'corvaneIdLogin' };
  expect(getInitialAuthScreen()).toMatchObject({ screen: 'welcome', passProps });
});

it('keeps the sign-in options screen in the stack below its replacement', () => {
  const test = openWith(['ID', 'GIGYA']);
  navigateInAuthFlow({ componentId: 'component', screen: 'register', type: 'replace' });
  expect(test.screens.setStackRoot).toHaveBeenCalledWith('component', [
    expect.objectContaining({
      name: 'authOptions',
      passProps: expect.objectContaining({ navigationType: 'modal' }),
    }),
    expect.objectContaining({ name: 'register', passProps: { navigationType: 'push' } }),
  ]);
});
