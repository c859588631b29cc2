import { LoggerService } from '#/base/logging/LoggerService';
import { LanguageThunks } from '#/labels/language/thunks';
import * as overlays from '#/navigation/overlays';
import { dialog } from '#/platform/dialog';
import type { DialogRequest } from '#/platform/dialog/types';
import { links } from '#/platform/links';
import { permissions } from '#/platform/permissions';
import { PermissionStatus } from '#/platform/permissions/types';
import { reachability } from '#/platform/reachability';
import { flushPromises } from '#/testing/flushPromises';
import { setupTestApp } from '#/testing/setupTestApp';
import { checkAndRequestPermission } from '../permissions';
import { callAlert, callConfirmLanguageChangeAlert, callErrorAlert } from './alerts';

const shown: DialogRequest[] = [];
jest.spyOn(dialog, 'alert').mockImplementation(request => void shown.push(request));
const logError = jest.spyOn(LoggerService, 'logError').mockResolvedValue(undefined as never);
const network = jest.spyOn(reachability, 'fetch');
const press = (text: string) =>
  shown
    .at(-1)
    ?.buttons?.find(button => button.text === text)
    ?.onPress?.();

beforeEach(() => {
  setupTestApp();
  shown.length = 0;
  logError.mockClear();
  network.mockResolvedValue({ type: 'wifi', isConnected: true, isInternetReachable: true });
});

const GENERIC = 'Sorry, something went wrong.';

it.each([
  [
    'what the context says about a status',
    { status: 404 },
    'navigation',
    'This content is not available',
    0,
  ],
  [
    'what is said about everything else, which alone is logged',
    { status: 404 },
    'action',
    GENERIC,
    1,
  ],
  [
    'a label that the error itself names',
    { message: 'invalidPin', status: 404 },
    'action',
    'Invalid PIN',
    0,
  ],
] as const)('shows the error message: %s', async (_, payload, context, text, logs) => {
  expect(callErrorAlert(payload, context)).toBe(text);
  await flushPromises();
  expect(shown).toMatchObject([{ title: '', message: text, buttons: [{ text: 'OK' }] }]);
  expect(logError).toHaveBeenCalledTimes(logs);
  if (logs) {
    const message = "ErrorAlert:sorrySomethingWentWrong in 'action' context";
    expect(logError).toHaveBeenCalledWith({ message, payload });
  }
});

it.each([
  ['no connection', { isConnected: false }],
  ['a connection of which nothing is known', { isConnected: null }],
  ['no answer', undefined],
])('shows the offline message with %s', async (_, state) => {
  if (state) network.mockResolvedValue(state as never);
  else network.mockRejectedValue(new Error('no answer'));
  await callAlert({ title: 'Oh', description: 'No' });
  expect(shown[0]?.title).toBe('Oh');
  expect(shown[0]?.message).toMatch(/^Unfortunately, you are offline/);
});

it('changes the language only on confirmation, after running the callback', () => {
  const update = jest.spyOn(LanguageThunks, 'updateAppLanguage').mockReturnValue(async () => {});
  const before = jest.fn(() => expect(update).not.toHaveBeenCalled());
  callConfirmLanguageChangeAlert('es_MX', before);
  press('No');
  expect(before).not.toHaveBeenCalled();
  press('Yes');
  expect(before).toHaveBeenCalledTimes(1);
  expect(update).toHaveBeenCalledWith(expect.objectContaining({ locale: 'es_MX' }));
});

describe('checkAndRequestPermission', () => {
  const { GRANTED, DENIED, BLOCKED, LIMITED, UNAVAILABLE } = PermissionStatus;
  const check = jest.spyOn(permissions, 'check');
  const request = jest.spyOn(permissions, 'request');
  const toast = jest.spyOn(overlays, 'showToast').mockReturnValue();

  it.each([
    [GRANTED, undefined, true, 0, 0],
    [DENIED, GRANTED, true, 0, 0],
    [DENIED, BLOCKED, false, 0, 0],
    [BLOCKED, undefined, false, 1, 0],
    [LIMITED, undefined, false, 0, 1],
    [UNAVAILABLE, undefined, false, 0, 1],
  ])(
    'handles status %s with request result %s',
    async (status, response, isUsable, alerts, toasts) => {
      toast.mockClear();
      check.mockResolvedValue(status);
      request.mockResolvedValue(response ?? status);
      expect(await checkAndRequestPermission('calendar', 'Calendar')).toBe(isUsable);
      expect([shown.length, toast.mock.calls.length]).toEqual([alerts, toasts]);
    },
  );

  it('links to the system settings when the permission is blocked', async () => {
    const openSettings = jest.spyOn(links, 'openSettings').mockResolvedValue();
    check.mockResolvedValue(BLOCKED);
    await checkAndRequestPermission('calendar', 'Calendar');
    expect(shown[0]?.title).toBe('Calendar');
    press('OK');
    expect(openSettings).toHaveBeenCalledTimes(1);
  });
});
