import { dispatch } from '#/base/store';
import { PluginsActions } from '#/plugins/actions';
import { AccountActions } from '#/profiles/account/actions';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { AuthenticationActions } from '#/session/authentication/actions';
import { setupTestApp } from '#/testing/setupTestApp';
import { exportStoreState } from './exportStoreState';

it('exports everything except tokens, PINs and passwords', () => {
  setupTestApp();
  const tokens = { authorisationToken: 'SECRET-1', refreshToken: 'SECRET-2' };
  dispatch(AuthenticationActions.updateSession({ tokens }));
  dispatch(UserProfileActions.setPinSuccess({ pin: 'SECRET-3' }));
  dispatch(
    AccountActions.fetchUserPreferencesSuccess({
      parentalPin: 'SECRET-4',
      pluginAccessTokens: 'SECRET-5',
      videoOverlayToken: 'SECRET-6',
      autoAdvance: true,
    }),
  );
  const fields = {
    email: { fieldName: 'email', value: 'ada@club.example' },
    password: { fieldName: 'password', value: 'SECRET-7' },
    passwordConfirm: { fieldName: 'passwordConfirm', value: 'SECRET-8' },
  };
  dispatch(AuthenticationActions.createFlowSuccess({ corvaneIdLogin: { fields } as never }));
  for (const payload of [{ apiAccessToken: 'SECRET-9' }, '{"apiAccessToken":"SECRET-10"']) {
    const plugin = { id: 1, payload } as never;
    dispatch(PluginsActions.fetchSuccess({ pluginInstanceId: typeof payload, plugin }));
  }

  const text = exportStoreState();
  expect(text).not.toContain('SECRET');
  const state = JSON.parse(text);
  expect(state.account.userPreferences.data.autoAdvance).toBe(true);
  expect(text).toContain('ada@club.example');
  expect(state.services.language.translations).toMatchObject({ password: 'Password', pin: 'PIN' });
});
