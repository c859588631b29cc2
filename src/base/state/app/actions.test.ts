import { lateImports } from '#/base/lateImports';
import { AppActions } from './actions';

it.each([
  ['the session restarts', async () => {}, async () => {}],
  ['the splash fails', () => Promise.reject(new Error('splash')), async () => {}],
  ['the session fails', async () => {}, () => Promise.reject(new Error('session'))],
])('clears isReloading when %s', async (_, showSplashScreen, init) => {
  Object.assign(lateImports, { overlays: { showSplashScreen }, session: { init: jest.fn(init) } });
  const dispatch = jest.fn();
  await AppActions.reinit({ shouldShowUserProfilesSelector: true })(
    dispatch,
    () => ({}) as never,
    undefined,
  );
  expect(dispatch).toHaveBeenLastCalledWith(AppActions.update({ isReloading: false }));
});
