import * as environment from '#/base/environment';
import { LoggerService } from '#/base/logging/LoggerService';
import { type AppStore, setStore } from '#/base/store';
import { tracking } from '#/platform/tracking';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { flushPromises } from '#/testing/flushPromises';
import { AdsMacroHeaders } from './AdsMacroHeaders';
import { AnalyticsManager } from './AnalyticsManager';
import { BatchdotcomService } from './BatchdotcomService';
import { ConsentManager } from './ConsentManager';
import { AppTrackingTransparencyProvider } from './consent/AppTrackingTransparencyProvider';
import { consentProviders } from './consent/consentProviders';
import type { ConsentProvider } from './consent/types';
import { LiveRampAtsManager } from './LiveRampAtsManager';

jest.mock('#/platform/tracking', () => ({
  tracking: { getPermission: jest.fn(), requestPermission: jest.fn() },
}));

/**
 * Stands in for the store's dispatch, so the privacy menu flag can be checked without a real
 * store.
 */
const dispatch = jest.fn();
const startAnalytics = jest.spyOn(AnalyticsManager, 'init');
const updateEngagement = jest.spyOn(BatchdotcomService, 'updateConsent');
const refreshAdHeaders = jest.spyOn(AdsMacroHeaders, 'init');
const forgetEnvelope = jest.spyOn(LiveRampAtsManager, 'forgetEnvelope');

/**
 * Has just the basic methods; tests spread in optional ones such as setLocale to see how they are
 * used.
 */
const makeService = (isAllowed = true) => ({
  isTrackingEnabled: jest.fn(async () => isAllowed),
  askForConsent: jest.fn(),
  showPrivacySettings: jest.fn(),
});

/**
 * The stub both fills the shared list and returns the same array, so code reading either one sees
 * these sources.
 */
function useSources(...sources: ConsentProvider[]) {
  jest.spyOn(consentProviders, 'build').mockImplementation(() => {
    consentProviders.list = sources;
    return sources;
  });
  return ConsentManager.init();
}

beforeEach(() => {
  // Clears recorded calls but keeps implementations, which is why the stubs are set again below.
  jest.clearAllMocks();
  // The list lives on a shared module object and would otherwise carry providers into the next
  // test.
  consentProviders.list = [];
  for (const step of [startAnalytics, updateEngagement, refreshAdHeaders, forgetEnvelope]) {
    // Also undoes the rejection that one test gives to the engagement update.
    step.mockResolvedValue(undefined);
  }
  jest.spyOn(environment, 'isE2E').mockReturnValue(false);
  jest.spyOn(LoggerService, 'logError').mockImplementation(() => undefined);
  setStore({ dispatch } as unknown as AppStore);
});

test('without providers, tracking is allowed and no consent data is passed on', async () => {
  await useSources();
  expect(await ConsentManager.isTrackingEnabled()).toBe(true);
  expect(await ConsentManager.getConsentStringsForAds()).toEqual({});
  // Query and fragment are included to show that the URL comes back unchanged.
  expect(await ConsentManager.transformUrlWithConsent('https://a.example/?a=1#b')).toBe(
    'https://a.example/?a=1#b',
  );
  expect(dispatch).toHaveBeenCalledWith(
    expect.objectContaining({ payload: { hasPrivacySettingsMenuItem: false } }),
  );
});

test('tracking is off if any provider denies it', async () => {
  // One refusal outweighs the other provider's permission.
  await useSources(makeService(true), makeService(false));
  await ConsentManager.startAnalyticsTracking();
  expect(startAnalytics).toHaveBeenCalledWith(false);
});

describe('with the system tracking prompt', () => {
  const permission = jest.mocked(tracking.getPermission);
  const request = jest.mocked(tracking.requestPermission);

  // The number serves twice: as the expected count of provider prompts and, when it is 0, as the
  // sign that analytics must not be started.
  test.each([
    ['denied', 0],
    ['granted', 1],
  ] as const)(
    'when the system permission is "%s", the provider prompts %i times',
    async (answer, times) => {
      permission.mockResolvedValue('undetermined');
      // The answer changes the stored permission as well, so code that reads it again after the
      // prompt sees the user's choice.
      request.mockImplementation(async () => {
        permission.mockResolvedValue(answer);
        return answer;
      });
      const service = makeService();
      await useSources(new AppTrackingTransparencyProvider(), service);
      await ConsentManager.askForConsent();
      // Lets promise callbacks that are still queued finish before calls are counted; a prompt
      // that came late would otherwise be missed.
      await flushPromises();
      expect(request).toHaveBeenCalledTimes(1);
      expect(service.askForConsent).toHaveBeenCalledTimes(times);
      // After a refusal askForConsent starts no analytics at all, not even with false.
      expect(startAnalytics.mock.calls).toEqual(times ? [[true]] : []);
    },
  );

  test('the pre-prompt is shown before the system prompt', async () => {
    permission.mockResolvedValue('undetermined');
    // The order is checked from inside the pre-prompt, at the moment it is shown; call counts read
    // afterwards could not tell which came first.
    const showATTPrePrompt = jest.fn(async () => expect(request).not.toHaveBeenCalled());
    request.mockResolvedValue('denied');
    jest.replaceProperty(SupportedFeatures.dynamic, 'enableATTPrePrompt', true);
    await useSources(new AppTrackingTransparencyProvider(), { ...makeService(), showATTPrePrompt });
    await ConsentManager.askForConsent();
    expect(showATTPrePrompt).toHaveBeenCalled();
    expect(request).toHaveBeenCalled();
  });

  test('an end-to-end build never prompts', async () => {
    jest.mocked(environment.isE2E).mockReturnValue(true);
    await useSources(new AppTrackingTransparencyProvider());
    await ConsentManager.askForConsent();
    expect(request).not.toHaveBeenCalled();
  });
});

describe('a consent change', () => {
  test('reaches every service, even when the engagement platform fails', async () => {
    await useSources(makeService(false));
    // Only this step rejects. The expectations below show that the remaining steps still run with
    // the denied consent and that the error is logged.
    updateEngagement.mockRejectedValue(new Error('broken'));
    await ConsentManager.onConsentValueChange();
    expect(startAnalytics).toHaveBeenCalledWith(false);
    expect(LoggerService.logError).toHaveBeenCalledWith(
      expect.objectContaining({ message: expect.stringMatching(/^Batchdotcom: /) }),
    );
    expect(forgetEnvelope).toHaveBeenCalled();
    expect(refreshAdHeaders).toHaveBeenCalled();
  });

  test('that cannot be read is treated as denied', async () => {
    const service = makeService();
    // A provider that can't answer must not count as permission, so analytics is expected to start
    // with false.
    service.isTrackingEnabled.mockRejectedValue(new Error('broken'));
    await useSources(service);
    await ConsentManager.onConsentValueChange();
    expect(startAnalytics).toHaveBeenCalledWith(false);
  });

  // Both ways of starting analytics are tried as the older request, since either may still be
  // waiting when consent changes.
  test.each([
    ['change', () => ConsentManager.onConsentValueChange()],
    ['start', () => ConsentManager.startAnalyticsTracking()],
  ])('is not overwritten by the late result of an earlier %s', async (_name, ask) => {
    const service = makeService(false);
    // The placeholder only satisfies the compiler; the promise below replaces it immediately,
    // because its callback runs during construction.
    let respondLate: (isAllowed: boolean) => void = () => undefined;
    // Only the first query hangs. Later ones fall back to the service's normal answer, false.
    service.isTrackingEnabled.mockReturnValueOnce(
      new Promise(resolve => {
        respondLate = resolve;
      }),
    );
    await useSources(service);
    // Not awaited here, because it can't finish until respondLate is called.
    const older = ask();
    await ConsentManager.onConsentValueChange();
    // The older request now learns true, after the newer one has already applied false. The single
    // recorded call shows that the late answer is dropped.
    respondLate(true);
    await older;
    expect(startAnalytics.mock.calls).toEqual([[false]]);
  });
});

// The first provider has no script method and adds nothing. Each script in the result follows a
// line break, including the first.
test('web views get the scripts of all providers, one per line', async () => {
  const source = (script: string) => ({
    ...makeService(),
    getWebViewInjectableParams: async () => script,
  });
  await useSources(makeService(), source('a()'), source(''), source('b()'));
  expect(ConsentManager.shouldWaitForWebViewInjectableParams()).toBe(true);
  expect(await ConsentManager.getWebViewInjectableParams()).toBe('\na()\nb()');
});

// The old consent value is removed and the new pair is added at the end of the query, before #top.
// Its value is encoded, so 'a b&c' becomes a%20b%26c and the ampersand can't start another
// parameter. The provider with an empty list adds nothing.
test('a sign-in URL keeps everything except stale consent parameters', async () => {
  await useSources(
    { ...makeService(), getQueryParamsForURLs: async () => ['consent', 'a b&c'] },
    { ...makeService(), getQueryParamsForURLs: async () => [] },
  );
  // This value contains an encoded URL with its own query. It must come back character for
  // character, as must x=%20, so the existing parameters can't be decoded and written anew.
  const back = 'redirect=vantor%3A%2F%2Flogin%3Fa%3D1';
  expect(
    await ConsentManager.transformUrlWithConsent(
      `https://id.example/in?consent=old&${back}&x=%20#top`,
    ),
  ).toBe(`https://id.example/in?${back}&x=%20&consent=a%20b%26c#top`);
});

test('a provider that rejects a locale does not block the language switch', async () => {
  const setLocale = jest.fn().mockRejectedValue(new Error('broken'));
  await useSources({ ...makeService(), setLocale });
  // The await would throw if the provider's rejection were passed on.
  await ConsentManager.setLocale('es_MX');
  // Providers receive the language alone: es_MX is cut to es.
  expect(setLocale).toHaveBeenCalledWith('es');
});
