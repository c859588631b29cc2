/*
 * Checks which actions the fetch helpers send, using a mock dispatch in the store and a stubbed
 * session.
 */
import { type AppStore, setStore } from '#/base/store';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { dispatchFetchLiveEvents, dispatchFetchMenu } from './dispatchFetch';

/**
 * Both tests share this mock and neither clears it, so the first check that nothing was dispatched
 * has to come before the successful calls.
 */
const dispatch = jest.fn();
setStore({ dispatch } as unknown as AppStore);
const signIn = (authorisationToken: string) =>
  jest
    .spyOn(AuthenticationManager, 'getState')
    .mockResolvedValue({ tokens: { authorisationToken } } as never);

it('requests menus only for a user or guest with a token', async () => {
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

// The mock still holds the menu request, hence the check of the last call.
it('requests live events with a page size', () => {
  dispatchFetchLiveEvents();
  expect(dispatch).toHaveBeenLastCalledWith({
    type: '[LiveEvent] FETCH_REQUEST',
    payload: { rpp: 20 },
  });
});
