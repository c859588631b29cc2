import { LoggerService } from '#/base/logging/LoggerService';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { DynamicModules } from './DynamicModules';
import { MedalliaDigitalService } from './MedalliaDigitalService';

const sdk = { initialize: jest.fn(), showForm: jest.fn() };
const log = jest.spyOn(LoggerService, 'logError').mockImplementation(() => undefined);
const getConfig = jest.spyOn(MedalliaDigitalService, 'getConfig');

beforeEach(() => {
  jest.clearAllMocks();
  MedalliaDigitalService.isInitialized = false;
  jest.replaceProperty(SupportedFeatures.static, 'enableMedalliaDigitalInApp', true);
  jest.spyOn(DynamicModules, 'loadMedalliaDigital').mockResolvedValue(sdk);
  getConfig.mockReturnValue({ formId: 'form', token: 'token' });
  sdk.initialize.mockResolvedValue(undefined);
});

test('a form requested during start-up waits for the pending initialization', async () => {
  MedalliaDigitalService.init();
  expect(await MedalliaDigitalService.showFeedbackForm()).toBe(true);
  expect(sdk.initialize.mock.calls).toEqual([['token']]);
  expect(sdk.showForm).toHaveBeenCalledWith('form');
});

test('a failed initialization is retried by the next form', async () => {
  sdk.initialize.mockRejectedValueOnce(new Error('broken'));
  await expect(MedalliaDigitalService.showFeedbackForm()).rejects.toThrow('broken');
  expect(await MedalliaDigitalService.showFeedbackForm()).toBe(true);
});

test.each([
  ['the realm names no form', () => getConfig.mockReturnValue({ token: 'token' }), 1],
  [
    'the build ships without the SDK',
    () => jest.mocked(DynamicModules.loadMedalliaDigital).mockResolvedValue(undefined),
    0,
  ],
  [
    'the build has it switched off',
    () => jest.replaceProperty(SupportedFeatures.static, 'enableMedalliaDigitalInApp', false),
    0,
  ],
])('no form is shown when %s', async (_case, arrange, logged) => {
  arrange();
  expect(await MedalliaDigitalService.showFeedbackForm()).toBe(false);
  expect(log).toHaveBeenCalledTimes(logged);
});
