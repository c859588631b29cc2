import { dispatch } from '#/base/store';
import { socialSignIn } from '#/platform/socialSignIn';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationActions } from '#/session/authentication/actions';
import type { AuthenticationProvider } from '#/session/types';
import { setupTestSession } from '#/testing/setupTestSession';
import { getPrimaryAuthProvider, getProviderField, getProviders } from './getProviders';
import { getProvidersInfo, getTransformedFirebaseProviders } from './getValidProviders';
import { getAdobeProviderAuthflowConfig, setAdobeNavigationStates } from './tvProviderPrompt';

const allOn = { enableAppleLogin: true, enableFacebookLogin: true, enableGoogleLogin: true };

function openWith(...providers: AuthenticationProvider[]) {
  const test = setupTestSession();
  dispatch(AuthenticationActions.fetchProvidersSuccess(providers));
  SupportedFeatures.updateConfig(allOn);
  return test;
}

const named = (...names: string[]) => names.map(name => ({ name }));

describe('the providers available on a device', () => {
  it('are in a fixed order and exclude unsupported ones', () => {
    openWith(...named('GOOGLE', 'ADOBE_DCR', 'APPLE_ID', 'ID', 'UNKNOWN', 'FACEBOOK'));
    const { multipleProviders, primaryProvider, providers } = getProvidersInfo();
    expect(providers.map(({ name }) => name)).toEqual(['ID', 'FACEBOOK', 'GOOGLE']);
    expect([multipleProviders, primaryProvider?.name]).toEqual([true, 'ID']);
  });

  it('include Apple when the device supports it', () => {
    openWith(...named('APPLE_ID'));
    socialSignIn.appleWeb = { signIn: jest.fn() };
    expect(getProvidersInfo().providers).toMatchObject([
      { name: 'APPLE_ID', clientId: 'example.club.signinwithapple' },
    ]);
    socialSignIn.appleWeb = undefined;
  });

  it('come from the realm until the API returns some', () => {
    setupTestSession();
    expect(getProviders()).toEqual([{ name: 'ID' }]);
    dispatch(AuthenticationActions.fetchProvidersSuccess(named('ADOBE_DCR', 'FIREBASE')));
    expect(getPrimaryAuthProvider()?.name).toBe('ADOBE_DCR');
  });
});

it('lists email first in a Firebase group, then the providers of the group', () => {
  openWith();
  const group = { name: 'FIREBASE', providers: ['GOOGLE', 'APPLE'] };
  const namesWith = (enableFirebase: boolean) => {
    const features = { ...SupportedFeatures.static, enableFirebase };
    jest.spyOn(SupportedFeatures, 'static', 'get').mockReturnValue(features);
    return getTransformedFirebaseProviders(group).map(({ name }) => name);
  };
  expect(namesWith(true)).toEqual(['FIREBASE_ID', 'FIREBASE_GOOGLE', 'FIREBASE_APPLE']);
  expect(namesWith(false)).toEqual(['FIREBASE_ID']);
});

it('returns a sign-up form field, or an empty object', () => {
  const field = { fieldName: 'address', required: true };
  openWith({ name: 'ID', fields: [field] });
  expect(getProviderField('ID', 'address')).toEqual(field);
  expect(getProviderField('GIGYA', 'address')).toEqual({});
});

describe('the TV-provider prompt', () => {
  const linked = [{ provider: 'ADOBE_DCR' }];

  it.each([
    [true, [], true],
    [false, linked, false],
    [undefined, linked, false],
  ])('with mandatory %s and linked accounts %j, is shown: %s', (mandatory, accounts, asks) => {
    const test = openWith({ name: 'ADOBE_DCR', mandatory });
    const config = getAdobeProviderAuthflowConfig() ?? {};
    setAdobeNavigationStates(config, { linkedAccounts: accounts });
    expect(test.prompts.setShouldShowAdobeProviderPrompt).toHaveBeenCalledTimes(asks ? 1 : 0);
  });

  it('has no config in a realm without a TV provider', () => {
    openWith();
    expect(getAdobeProviderAuthflowConfig()).toBeUndefined();
  });
});
