import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AdsMacroHeaders } from './AdsMacroHeaders';
import { consentProviders } from './consent/consentProviders';
import { DynamicModules } from './DynamicModules';
import { LiveRampAtsManager } from './LiveRampAtsManager';

const KEY = 'LIVERAMP_ATS_ENVELOPE';
const get = jest.fn();
let stored: Map<string, string>;

const envelope = (text: string, ttl: number) => ({
  envelopes: [
    { name: 'other', envelope: 'other', ttl: new Date(Date.now() + 1000).toISOString() },
    { name: '_lr_env', envelope: text, ttl: new Date(Date.now() + ttl).toISOString() },
  ],
});

beforeEach(() => {
  jest.restoreAllMocks();
  get.mockReset();
  stored = new Map();
  DependencyManager.instance = {
    httpService: { baseUrl: 'https://service.example/api/v2', get },
    realmService: { data: { preferredDomain: 'vantor.example' } },
    storageService: {
      get: async (key: string) => stored.get(key) ?? null,
      set: async (key: string, text: string) => void stored.set(key, text),
      remove: async (key: string) => void stored.delete(key),
    },
  } as unknown as DependencyManager;
  AdsMacroHeaders.adsMacroHeaders = undefined;
  for (const name of ['enableAds', 'enableAdvertisingId', 'enableLiveRampAts'] as const) {
    jest.replaceProperty(SupportedFeatures.dynamic, name, true);
  }
  jest.spyOn(consentProviders, 'isTrackingEnabled').mockResolvedValue(true);
  jest.spyOn(consentProviders, 'getConsentStringsForAds').mockResolvedValue({ tcString: 'tcf' });
  jest.spyOn(DynamicModules, 'advertisingId').mockReturnValue(undefined);
});

test('there are no headers when the realm has ads disabled', async () => {
  jest.replaceProperty(SupportedFeatures.dynamic, 'enableAds', false);
  await AdsMacroHeaders.init();
  await AdsMacroHeaders.update();
  expect(AdsMacroHeaders.adsMacroHeaders).toBeUndefined();
  expect(get).not.toHaveBeenCalled();
});

test('playback sends consent, device info and a fresh envelope', async () => {
  get.mockResolvedValue({ parsedData: envelope('fresh', 60_000) });
  await AdsMacroHeaders.init();
  await AdsMacroHeaders.update();
  expect(AdsMacroHeaders.adsMacroHeaders).toEqual({
    'CM-DVC-DNT': '0',
    'CM-CST-TCF': 'tcf',
    'CM-CST-USP': '',
    'CM-DVC-LAT': '0',
    'CM-DVC-IFA': '',
    'CM-DVC-ATS': 'fresh',
  });
  expect(get).toHaveBeenCalledWith('https://service.example/api/v1/liveramp-ats/envelope', {
    headers: { 'X-Alt-Origin': 'https://vantor.example', 'CM-CST-TCF': 'tcf' },
  });
  await AdsMacroHeaders.update();
  expect(get).toHaveBeenCalledTimes(1);
});

test('device headers are omitted when the advertising id cannot be read', async () => {
  jest.replaceProperty(SupportedFeatures.dynamic, 'enableLiveRampAts', false);
  const getAdvertisingId = jest.fn().mockRejectedValue(new Error('broken'));
  jest.spyOn(DynamicModules, 'advertisingId').mockReturnValue({ getAdvertisingId });
  await AdsMacroHeaders.init();
  await AdsMacroHeaders.update();
  expect(AdsMacroHeaders.adsMacroHeaders).not.toHaveProperty('CM-DVC-LAT');
});

test('unreadable consent is treated as withdrawn', async () => {
  await AdsMacroHeaders.init();
  jest.mocked(consentProviders.isTrackingEnabled).mockRejectedValue(new Error('broken'));
  await expect(AdsMacroHeaders.init()).rejects.toThrow('broken');
  expect(AdsMacroHeaders.adsMacroHeaders).toEqual({
    'CM-DVC-DNT': '1',
    'CM-CST-TCF': '',
    'CM-CST-USP': '',
  });
});

test('consent withdrawn while the headers are being built stays withdrawn', async () => {
  const getStrings = jest.mocked(consentProviders.getConsentStringsForAds);
  getStrings.mockImplementationOnce(async () => {
    jest.mocked(consentProviders.isTrackingEnabled).mockResolvedValue(false);
    await AdsMacroHeaders.init();
    return { tcString: 'old' };
  });
  await AdsMacroHeaders.init();
  expect(AdsMacroHeaders.adsMacroHeaders).toMatchObject({
    'CM-DVC-DNT': '1',
    'CM-CST-TCF': 'tcf',
  });
});

test('withdrawing consent while playback starts leaves no stale headers', async () => {
  await AdsMacroHeaders.init();
  get.mockImplementationOnce(async () => {
    jest.mocked(consentProviders.isTrackingEnabled).mockResolvedValue(false);
    await LiveRampAtsManager.forgetEnvelope();
    await AdsMacroHeaders.init();
    return { parsedData: envelope('old', 60_000) };
  });
  get.mockResolvedValueOnce({ parsedData: envelope('new', 60_000) });
  await AdsMacroHeaders.update();
  expect(AdsMacroHeaders.adsMacroHeaders).toMatchObject({
    'CM-DVC-DNT': '1',
    'CM-DVC-ATS': 'new',
  });
  expect(stored.get(KEY)).toContain('new');
});

describe('an envelope', () => {
  test('that has expired stays stored but unused when the API is unreachable', async () => {
    const text = JSON.stringify(envelope('old', -1000));
    stored.set(KEY, text);
    get.mockRejectedValue(new Error('Network request failed'));
    expect(await LiveRampAtsManager.getEnvelope('', '')).toBeUndefined();
    expect(stored.get(KEY)).toBe(text);
    expect(get.mock.calls[0][1].headers).toEqual({ 'X-Alt-Origin': 'https://vantor.example' });
  });

  test('that is corrupt in storage is requested again on the next playback', async () => {
    stored.set(KEY, '{"envelopes":');
    get.mockResolvedValue({ parsedData: envelope('fresh', 60_000) });
    expect(await LiveRampAtsManager.getEnvelope('', '')).toBeUndefined();
    expect(await LiveRampAtsManager.getEnvelope('', '')).toBe('fresh');
  });

  test('is not stored when the response is empty', async () => {
    get.mockResolvedValue({});
    expect(await LiveRampAtsManager.getEnvelope('', '')).toBeUndefined();
    expect(stored.size).toBe(0);
  });

  test('without a valid expiry date is not used', () => {
    const entry = { name: '_lr_env', envelope: 'e', ttl: 'soon' };
    expect(LiveRampAtsManager.findValidEnvelope({ envelopes: [entry] })).toBeUndefined();
  });
});

test('overlapping updates do not restart each other', async () => {
  get.mockResolvedValue({ parsedData: {} });
  await AdsMacroHeaders.init();
  await Promise.all([1, 2, 3].map(() => AdsMacroHeaders.update()));
  expect(get).toHaveBeenCalledTimes(3);
});

test("a sign-out drops the user's envelope header", async () => {
  get.mockResolvedValue({ parsedData: envelope('mine', 60_000) });
  await AdsMacroHeaders.init();
  await AdsMacroHeaders.update();
  await AdsMacroHeaders.forgetEnvelope();
  expect(AdsMacroHeaders.adsMacroHeaders).not.toHaveProperty('CM-DVC-ATS');
  expect(stored.has(KEY)).toBe(false);
});
