/*
 * Plays the dialog through a refused deletion and then a successful one, with spies on the
 * request, the downloads, the logout and the alert. The test gives the answers itself, by calling
 * the callback recorded with the request.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { lateImports } from '#/base/lateImports';
import { DownloadManager } from '#/downloads/DownloadManager';
import { dialog } from '#/platform/dialog';
import { AccountActions } from '#/profiles/account/actions';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { session } from '#/session/session';
import { setupTestApp } from '#/testing/setupTestApp';
import { DeleteAccount } from './DeleteAccount';

it('keeps the downloads and allows another try when the deletion fails', async () => {
  const request = jest.spyOn(AccountActions, 'deleteAccountRequest');
  const deleteAll = jest.spyOn(DownloadManager, 'deleteAll').mockResolvedValue([]);
  const logout = jest.spyOn(session, 'logout').mockResolvedValue();
  const alert = jest.spyOn(dialog, 'alert').mockReturnValue();
  const tokens = { authorisationToken: 'a', refreshToken: 'r' };
  jest.spyOn(AuthenticationManager, 'getTokens').mockResolvedValue(tokens);
  // Answers the latest request; the async act also lets the steps run that follow the answer in
  // the component.
  const respond = (succeeded: boolean) =>
    act(async () => request.mock.lastCall?.[0]?.callback?.(succeeded));
  setupTestApp().render(<DeleteAccount componentId="delete" />);
  // The switch exists only in the second step, and the confirm button is disabled until it is on.
  fireEvent.press(screen.getByTestId('NEXT_BUTTON'));
  fireEvent(screen.getByTestId('DELETE_ACCOUNT_IRREVERSIBLE'), 'valueChange', true);

  const confirm = screen.getByTestId('CONFIRM_BUTTON');
  // Both presses share one act, so no render comes between them and only the component's ref can
  // stop the second.
  await act(async () => {
    fireEvent.press(confirm);
    fireEvent.press(confirm);
  });
  expect(request).toHaveBeenCalledTimes(1);
  await respond(false);
  expect(alert).toHaveBeenCalledTimes(1);
  expect(deleteAll).not.toHaveBeenCalled();

  // This press gets through only because the refusal released that ref.
  fireEvent.press(screen.getByTestId('CONFIRM_BUTTON'));
  await respond(true);
  expect(deleteAll).toHaveBeenCalledTimes(1);
  expect(logout).toHaveBeenCalledWith('logout.user-requested');

  // Releasing the downloads with the deleted account's token ends in a rejected refresh.
  Object.assign(lateImports, { session });
  await AuthenticationManager.handleExpiredRefreshToken();
  // Still the one alert from the refused attempt: the expired token must not add a second.
  expect(alert).toHaveBeenCalledTimes(1);
});
