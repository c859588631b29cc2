import * as alerts from '#/components/alerts/alerts';
import * as navigation from '#/navigation/navigate';
import * as position from '#/platform/navigation/getScreenPosition';
import { AdobeActions } from '#/session/adobe/actions';
import { AdobeApi } from '#/session/adobe/api';
import * as providers from '#/session/providers/getProviders';
import { setupTestApp } from '#/testing/setupTestApp';
import { cancelAdobeProviderSelect, handleAdobeProviderSelect } from './handleAdobeProviderSelect';

const select = (id: string) =>
  handleAdobeProviderSelect({ id, displayName: id, logoUrl: '' }, 'list');

function setup() {
  jest.useFakeTimers();
  setupTestApp();
  const screen = { isMounted: true, isFront: true, isInModal: false, canPop: true };
  jest.spyOn(position, 'getScreenPosition').mockReturnValue(screen);
  jest.spyOn(providers, 'getProviderByName').mockReturnValue({ name: 'ADOBE_DCR' });
  jest.spyOn(AdobeActions, 'clearAdobeDcrClientData').mockReturnValue(async () => {});
  const client = { clientId: 'id', clientGrantType: 'grant', clientSecret: 'secret' };
  return {
    screen,
    register: jest
      .spyOn(AdobeActions, 'registerAdobeDcrClient')
      .mockReturnValue(async () => client),
    getUrl: jest.spyOn(AdobeApi, 'getAdobeWebviewUrl').mockResolvedValue('https://tv.example'),
    navigate: jest.spyOn(navigation, 'navigate').mockReturnValue(),
    alert: jest.spyOn(alerts, 'callErrorAlert').mockReturnValue(''),
  };
}

afterEach(() => {
  cancelAdobeProviderSelect();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('opens one sign-in page for a double tap', async () => {
  const { navigate } = setup();
  select('first');
  select('second');
  await jest.advanceTimersByTimeAsync(10_000);
  expect(navigate.mock.calls.map(([{ passProps }]) => passProps?.mvpd)).toEqual(['first']);
});

it('opens nothing once the user has left the list', async () => {
  const { navigate, screen } = setup();
  select('first');
  screen.isFront = false;
  await jest.advanceTimersByTimeAsync(10_000);
  expect(navigate).not.toHaveBeenCalled();
});

it('registers the client again and retries once before it alerts', async () => {
  const { alert, getUrl, register } = setup();
  getUrl.mockRejectedValue({ status: 401 });
  select('first');
  await jest.advanceTimersByTimeAsync(20_000);
  expect(register).toHaveBeenCalledTimes(1);
  expect(getUrl).toHaveBeenCalledTimes(2);
  expect(alert.mock.calls).toEqual([[{ status: 401 }, 'adobe']]);
});
