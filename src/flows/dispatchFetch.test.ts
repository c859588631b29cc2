import { type AppStore, openStore } from '#/base/store';
import { upstairs } from '#/base/upstairs';
import { dispatchFetchLiveEvents, dispatchFetchMenu } from './dispatchFetch';

const dispatch = jest.fn();
openStore({ dispatch } as unknown as AppStore);
const signIn = (authorisationToken: string) =>
  Object.assign(upstairs, {
    AuthenticationManager: { getState: async () => ({ tokens: { authorisationToken } }) },
  });

it('asks for menus only for a user or guest with a token', async () => {
  signIn('');
  await dispatchFetchMenu(true);
  expect(dispatch).not.toHaveBeenCalled();

  signIn('token');
  await dispatchFetchMenu();
  expect(dispatch).toHaveBeenCalledWith({
    type: '[Menu] FETCH_REQUEST',
    payload: { deviceType: 'MOBILE', legacy: false, downloadBottomTabIcons: false },
  });
});

it('asks for live events by the page', () => {
  dispatchFetchLiveEvents();
  expect(dispatch).toHaveBeenLastCalledWith({
    type: '[LiveEvent] FETCH_REQUEST',
    payload: { rpp: 20 },
  });
});
