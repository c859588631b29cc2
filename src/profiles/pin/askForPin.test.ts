import * as alerts from '#/components/alerts/alerts';
import * as overlays from '#/navigation/overlays';
import { dialog } from '#/platform/dialog';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { setupTestApp } from '#/testing/setupTestApp';
import { offerPinReset } from './askForPin';

afterEach(() => jest.restoreAllMocks());

it.each([true, false])('reports a PIN reset only after its response (succeeded: %s)', succeeded => {
  setupTestApp();
  const toast = jest.spyOn(overlays, 'showToast').mockReturnValue();
  const alert = jest.spyOn(alerts, 'callAlert').mockResolvedValue();
  jest.spyOn(dialog, 'alert').mockImplementation(({ buttons }) => buttons?.[0]?.onPress?.());
  const request = jest.fn(UserProfileActions.resetPinRequest);
  offerPinReset(request);
  expect(toast).not.toHaveBeenCalled();
  request.mock.lastCall?.[0]?.callback?.(succeeded);
  expect(toast).toHaveBeenCalledTimes(Number(succeeded));
  expect(alert).toHaveBeenCalledTimes(Number(!succeeded));
});
