/*
 * Runs the consent flow from launch to ad headers and analytics, with fakes in place of the SDKs
 * and the system permission. The setup function builds fakes that share one user choice, so the
 * same scenario can run against each provider. A test calls launch to imitate an app start and
 * choose to imitate the user's answer, then checks what reaches the consumers. Other tests cover
 * failed, missing and slow SDKs and the formats of single providers.
 */
import { runInNewContext } from 'node:vm';
import { lateImports } from '#/base/lateImports';
import { openInAppBrowser } from '#/platform/inAppBrowser';
import { tracking } from '#/platform/tracking';
import { flushPromises } from '#/testing/flushPromises';
import { setupTestAnalytics } from '#/testing/setupTestAnalytics';
import { AdsMacroHeaders } from '../AdsMacroHeaders';
import { AnalyticsManager } from '../AnalyticsManager';
import { ConsentManager } from '../ConsentManager';
import { DynamicModules } from '../DynamicModules';
import { consentProviders } from './consentProviders';

/**
 * Jest moves mock factories above the imports and lets them use outer variables only if the name
 * begins with "mock".
 */
let mockIsIos = false;
jest.mock('#/base/deviceType', () => ({
  // A getter, so that setup can switch the platform after the module has been loaded.
  get isIos() {
    return mockIsIos;
  },
}));
jest.mock('#/platform/inAppBrowser');
jest.mock('#/platform/tracking', () => ({
  tracking: { getPermission: jest.fn(), requestPermission: jest.fn() },
}));

/**
 * The ids have the form each provider reads: comma-separated strings for two of them, an array for
 * CmSdk. The system permission needs no realm configuration.
 */
const CONFIGS = {
  OneTrust: { type: 'ONETRUST', analyticsCategoryId: 'C1, C2', domainId: 'd', sourceUrl: 's' },
  Didomi: { type: 'DIDOMI', apiKey: 'k', noticeId: 'n', purposeIds: 'C1, C2' },
  CmSdk: { type: 'CONSENT_MANAGER', urlConfig: { id: 'i', domain: 'd', purposeIds: ['C1', 'C2'] } },
  ATT: undefined,
} as const;
type Kind = keyof typeof CONFIGS;
/**
 * The system permission is left out, because it has no SDK whose start could fail.
 */
const SDK_KINDS = ['OneTrust', 'Didomi', 'CmSdk'] as const;

/**
 * Analytics never really starts; the tests only look at the consent value it is given.
 */
const startAnalytics = jest.spyOn(AnalyticsManager, 'init').mockResolvedValue();

/** Fakes of all four over one choice. C1 is always granted, so the choice is about C2. */
function setup(kind: Kind) {
  // The system permission's provider is built only on iOS, so the SDK providers are tested without
  // it.
  mockIsIos = kind === 'ATT';
  // The list and the headers live in modules and would otherwise carry over from the previous
  // test.
  consentProviders.list = [];
  AdsMacroHeaders.adsMacroHeaders = undefined;
  const session = setupTestAnalytics({
    features: { enableAds: true, [`enable${kind}`]: true },
    realm: { consentManagementProvider: JSON.parse(JSON.stringify(CONFIGS[kind] ?? null)) },
  });
  // Undefined means that the user hasn't answered yet, which is when the fakes say a notice is
  // due.
  let choice: boolean | undefined;
  let onChange = () => {};
  // Ends in "=" like padded consent strings, so that wrong splitting or encoding shows up.
  const tc = (): string => (choice ? 'YES=' : 'NO=');
  const listen = (...values: unknown[]) => {
    // The callback comes second for OneTrust and Didomi, after an id or event type, and first for
    // CmSdk; the last argument fits all three.
    onChange = values.at(-1) as () => void;
  };
  const prompt = jest.fn();
  // Stands for the start call of each SDK, so a test can make any of them fail or hang in the same
  // way.
  const startSdk = jest.fn();
  const oneTrust = {
    startSDK: startSdk,
    shouldShowBanner: async () => choice === undefined,
    showBannerUI: prompt,
    // C1 gives 1. C2 gives 1 after a grant, 0 after a refusal and NaN before an answer, and only 1
    // counts as consent.
    getConsentStatusForCategory: async (id: string) =>
      Number(id === 'C1' || (id === 'C2' && choice)),
    listenForConsentChanges: listen,
    getOTConsentJSForWebView: async () =>
      `var OTExternalConsent = {"tcString":"${tc()}","USPrivacy":"1YNN"};`,
  };
  const didomi = {
    initializeWithParameters: startSdk,
    shouldUserStatusBeCollected: async () => choice === undefined,
    setupUI: prompt,
    addEventListener: listen,
    getCurrentUserStatus: async () => ({
      purposes: { C1: { enabled: true }, C2: { enabled: choice } },
      consent_string: tc(),
    }),
    getQueryStringForWebView: async () => `didomi=${tc()}`,
  };
  const cmSdk = {
    setUrlConfig: startSdk,
    setWebViewConfig() {},
    checkAndOpen: prompt,
    addConsentListener: listen,
    addClickLinkListener: jest.fn(),
    addErrorListener: jest.fn(),
    exportCMPInfo: async () => tc(),
    getUserStatus: async () => ({
      purposes: { C1: 'granted', C2: choice ? 'GRANTED' : 'denied' },
      tcf: tc(),
    }),
  };
  // Works although the providers are already imported, because they look up their module on each
  // call.
  Object.assign(DynamicModules, {
    cmSdk: () => cmSdk,
    didomi: () => ({ module: didomi, EventType: { CONSENT_CHANGED: 'changed' } }),
    oneTrust: () => oneTrust,
  });
  jest
    .mocked(tracking.getPermission)
    .mockImplementation(async () => (choice ? 'granted' : 'denied'));
  // By default the prompt resolves to undefined, which the provider treats like a refusal.
  jest.mocked(tracking.requestPermission).mockImplementation(prompt);

  async function launch() {
    consentProviders.list = [];
    // Not awaited, so the calls below start while the providers may still be setting up.
    void ConsentManager.init();
    await Promise.all([
      AdsMacroHeaders.init(),
      ConsentManager.startAnalyticsTracking(),
      ConsentManager.askForConsent(),
    ]);
    await flushPromises();
  }

  async function choose(isAllowed: boolean) {
    if (kind !== 'ATT') {
      // Set before the listener runs, since the new status is read in response to it.
      choice = isAllowed;
      onChange();
    } else if (isAllowed) {
      // The choice may change only inside the prompt: if the permission were already granted,
      // askForConsent would return without prompting or notifying anyone.
      prompt.mockImplementationOnce(async () => {
        choice = true;
        return 'granted';
      });
      await ConsentManager.askForConsent();
    } else {
      // iOS ends the app when the permission is changed in the settings.
      choice = false;
      await launch();
    }
    await flushPromises();
  }
  return { ...session, choose, cmSdk, launch, oneTrust, prompt, startSdk };
}

it.each([
  ['ATT', '', '', ''],
  ['OneTrust', 'YES=', 'NO=', '1YNN'],
  ['Didomi', 'YES=', 'NO=', ''],
  ['CmSdk', 'YES=', 'NO=', ''],
] as const)(
  '%s: refusal, grant and withdrawal reach the ad headers and analytics',
  async (kind, yes, no, usp) => {
    const { choose, launch, logged, prompt } = setup(kind);
    // Do-not-track is the opposite of consent, so a grant is sent as '0' and anything else as '1'.
    const expectAllowed = (isAllowed: boolean) => {
      expect(AdsMacroHeaders.adsMacroHeaders).toEqual({
        'CM-DVC-DNT': isAllowed ? '0' : '1',
        'CM-CST-TCF': isAllowed ? yes : no,
        'CM-CST-USP': usp,
      });
      expect(startAnalytics).toHaveBeenLastCalledWith(isAllowed);
    };
    await launch();
    // Checked before the loop, because withdrawing the system permission launches again and
    // prompts once more.
    expect(prompt).toHaveBeenCalledTimes(1);
    expectAllowed(false);
    // The first refusal changes nothing compared with the launch; the last one withdraws the grant
    // before it.
    for (const isAllowed of [false, true, false]) {
      await choose(isAllowed);
      expectAllowed(isAllowed);
    }
    expect(logged).not.toHaveBeenCalled();
  },
);

it.each(SDK_KINDS)('%s denies tracking and shows nothing after a failed set-up', async kind => {
  const { choose, launch, logged, prompt, startSdk } = setup(kind);
  // The stored choice is a full grant, so the denial below can come only from the failed set-up.
  await choose(true);
  startSdk.mockRejectedValue(new Error('unreachable'));
  await launch();
  expect(await ConsentManager.isTrackingEnabled()).toBe(false);
  expect(prompt).not.toHaveBeenCalled();
  expect(logged.mock.calls[0]?.[0].message).toBe(`${kind}: Initialization error`);
});

it.each(SDK_KINDS)('%s without its SDK denies tracking but lets web views load', async kind => {
  const { launch } = setup(kind);
  // With modules that return undefined the set-up still completes, and the denial comes from the
  // missing consent status.
  Object.assign(DynamicModules, { cmSdk() {}, didomi() {}, oneTrust() {} });
  await launch();
  expect(AdsMacroHeaders.adsMacroHeaders?.['CM-DVC-DNT']).toBe('1');
  expect(await ConsentManager.getWebViewInjectableParams()).not.toBe('');
});

it('sends do-not-track while a slow SDK is starting, and the stored consent afterwards', async () => {
  const { choose, launch, startSdk } = setup('OneTrust');
  // Stands for consent given in an earlier session, which is known only once the SDK has started.
  await choose(true);
  let finish = () => {};
  startSdk.mockReturnValue(
    new Promise<void>(resolve => {
      // Keeps the resolver, so the test decides when the SDK's start completes.
      finish = resolve;
    }),
  );
  // Awaiting this here would never end, since the launch waits for finish.
  const launched = launch();
  await flushPromises();
  expect(AdsMacroHeaders.adsMacroHeaders?.['CM-DVC-DNT']).toBe('1');
  finish();
  await launched;
  expect(AdsMacroHeaders.adsMacroHeaders?.['CM-DVC-DNT']).toBe('0');
  expect(startAnalytics).toHaveBeenLastCalledWith(true);
});

it('OneTrust has no ad strings when its script is unreadable', async () => {
  const { launch, oneTrust } = setup('OneTrust');
  // The braces are found, but their content isn't valid JSON, so parsing throws.
  oneTrust.getOTConsentJSForWebView = async () => 'var OTExternalConsent = {broken};';
  await launch();
  expect(await ConsentManager.getConsentStringsForAds()).toEqual({});
});

it('Didomi keeps the padding of its consent string in a sign-in URL', async () => {
  // No choice has been made, so the consent is 'NO=' and its padding must arrive encoded as '%3D'.
  await setup('Didomi').launch();
  expect(await ConsentManager.transformUrlWithConsent('https://id.example/')).toBe(
    'https://id.example/?didomi=NO%3D',
  );
});

it('consentmanager cannot inject code into a web view', async () => {
  const { cmSdk, launch } = setup('CmSdk');
  // Holds a backslash, a quote, a newline and a line separator, the characters that the escaping
  // has to cover.
  const consent = "a\\';window.isHacked=true;'\n\u2028";
  cmSdk.exportCMPInfo = async () => consent;
  await launch();
  const window = { location: {} };
  runInNewContext(await ConsentManager.getWebViewInjectableParams(), { window });
  // Compares the whole object: injected code would add an isHacked property, and wrong escaping
  // would change the hash.
  expect(window).toEqual({ location: { hash: `cmpimport=${consent}` } });
});

it('consentmanager opens its links with the consent, and shows its errors', async () => {
  const { cmSdk, launch, realmService } = setup('CmSdk');
  const showToast = jest.fn();
  Object.assign(lateImports, { overlays: { showToast } });
  realmService.data.theme = { colors: { background: '#000' } };
  await launch();
  // Calls the listener registered during launch, as the SDK would when a link is tapped.
  cmSdk.addClickLinkListener.mock.lastCall[0]('https://club.example/?cmpimport=old');
  cmSdk.addErrorListener.mock.lastCall[0]('No connection');
  // The link listener returns nothing to wait for, so the pending promises are run here.
  await flushPromises();
  // The old parameter must be replaced, not repeated.
  expect(openInAppBrowser).toHaveBeenCalledWith('https://club.example/?cmpimport=NO%3D', '#000');
  expect(showToast).toHaveBeenCalledWith({ message: 'No connection' });
});
