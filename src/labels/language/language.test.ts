/*
 * Runs the language slice, its selectors and its thunks together on a small Redux store, with the
 * label request, consent manager, overlays and menu fetch replaced by mocks. A test opens its own
 * store, sets the answer of the label request, dispatches, and then reads the slice or the
 * recorded action types. The mocks and the fetch counter in the thunks module are shared by the
 * tests, so only call records are cleared in between. An answer set with mockResolvedValue or
 * mockImplementation outlives that clearing.
 */
import { applyMiddleware, combineReducers, legacy_createStore, type Reducer } from 'redux';
import { thunk } from 'redux-thunk';
import { ConsentManager } from '#/analytics/ConsentManager';
import { DeviceInfo } from '#/base/DeviceInfo';
import { lateImports } from '#/base/lateImports';
import type { AppDispatch, RootState } from '#/base/store';
import { ContentActionTypes } from '#/content/actions';
import { dispatchFetchMenu } from '#/flows/dispatchFetch';
import { sleep } from '#/lib/sleep';
import { DependencyManager } from '#/realm/DependencyManager';
import { LanguageActions } from './actions';
import { LanguageApi } from './api';
import { resetServicesFetchState, servicesReducer } from './reducer';
import { LanguageSelectors } from './selectors';
import { LanguageThunks } from './thunks';
import type { LabelBundle } from './types';

// Jest hoists this above the imports, so the thunks module receives the mock. It returns
// undefined, which means that a menu fetch never counts towards a rebuild here.
jest.mock('#/flows/dispatchFetch', () => ({ dispatchFetchMenu: jest.fn() }));

/**
 * The table is keyed by the selected locale, as the lookup in getSelectedTranslations requires.
 */
const bundle = (locale: string, ok: string): LabelBundle => ({
  default_locale: 'en_US',
  selected_locale: locale,
  translations: { [locale]: { ok } },
});

/**
 * The argument becomes state.data.app, which lets a test start with the app in a given condition.
 */
function open(app = {}) {
  const types: string[] = [];
  const store = legacy_createStore(
    combineReducers({ services: servicesReducer, data: (() => ({ app })) as Reducer }),
    applyMiddleware(thunk, () => next => action => {
      // The recorder sits after thunk, so it sees plain actions but no thunk functions, in the
      // order in which they reach the reducers.
      types.push((action as { type: string }).type);
      return next(action);
    }),
  );
  const getState = () => store.getState() as unknown as RootState;
  // A function, because each reducer change creates a new slice object and a stored one would go
  // stale.
  const read = () => LanguageSelectors.getState(getState());
  return { dispatch: store.dispatch as AppDispatch, getState, read, types };
}

const overlays = { showSplashScreen: jest.fn(async () => undefined), hideSplashOverlay: jest.fn() };
const setLocale = jest.spyOn(ConsentManager, 'setLocale').mockResolvedValue();
const getTranslations = jest.spyOn(LanguageApi, 'getTranslations');

beforeEach(() => {
  jest.clearAllMocks();
  // The thunks look up lateImports.overlays when they run, so filling it before each test is early
  // enough.
  Object.assign(lateImports, { overlays, LanguageThunks });
});

test('a language change updates locale, translations and alignment, and clears stale data', async () => {
  const { dispatch, getState, read, types } = open();
  getTranslations.mockResolvedValue(bundle('ar_SA', 'حسنًا'));
  await dispatch(
    LanguageActions.updateAppLanguage({
      locale: 'ar_SA',
      shouldFetchMenu: true,
      shouldFetchTranslations: true,
      shouldUpdatePreferences: true,
    }),
  );
  expect(read()).toMatchObject({
    setLanguage: 'ar_SA',
    translations: { ok: 'حسنًا' },
    isFetching: false,
    canInitialiseLanguageOnFirstLaunch: false,
  });
  // ar_SA starts with ar, which the language table marks as right-to-left, so the stored alignment
  // is "right".
  expect(LanguageSelectors.getIsRTL(getState())).toBe(true);
  expect(LanguageSelectors.getLanguagePrefix(getState())).toBe('ar');
  expect(setLocale).toHaveBeenCalledWith('ar_SA');
  expect(dispatchFetchMenu).toHaveBeenCalledWith(true);
  // The preferences request comes before FETCH_TRANSLATIONS_SUCCESS because the thunk starts the
  // fetch without awaiting it; only the request action is dispatched synchronously.
  expect(types).toEqual([
    '[Language] SET_APP_LOCALE',
    ContentActionTypes.EMPTY,
    '[Authentication] DELETE_CONSENT_LABELS',
    '[Language] FETCH_TRANSLATIONS_REQUEST',
    '[Account] UPDATE_USER_PREFERENCES_REQUEST',
    '[Language] FETCH_TRANSLATIONS_SUCCESS',
  ]);
  // Rebuilding the screens hides the splash.
  expect(overlays.hideSplashOverlay).not.toHaveBeenCalled();
});

/**
 * A function, so that each attempt gets its own rejection and none exists before it is handled.
 */
const fail = () => Promise.reject(new Error('Network request failed'));
const withoutTexts = async () => ({ ...bundle('de_DE', 'OK'), translations: {} });

// The last column is the number of requests expected: quick failures are repeated up to three in
// total, a failure after ten seconds is not repeated.
test.each([
  ['a lost connection', fail, 3],
  ['a timeout', () => sleep(10_000).then(fail), 1],
  ['no body', async () => undefined, 3],
  ['a response without its own texts', withoutTexts, 3],
])('%s keeps the existing translations', async (_case, response, requests) => {
  const { dispatch, read } = open();
  dispatch(LanguageActions.setAppLocale({ locale: 'de_DE' }));
  getTranslations.mockClear().mockImplementation(response);
  // Fake timers must be in place before the fetch starts, or its waits would run in real time.
  jest.useFakeTimers();
  // Not awaited yet: the promise can settle only once the timers below have been run.
  const fetching = dispatch(LanguageThunks.fetchTranslations());
  await jest.runAllTimersAsync();
  await fetching;
  jest.useRealTimers();
  expect(getTranslations).toHaveBeenCalledTimes(requests);
  // "OK" comes from the built-in labels of the initial state, so the failed fetch has replaced
  // nothing.
  expect(read()).toMatchObject({
    setLanguage: 'de_DE',
    isFetching: false,
    translations: { ok: 'OK' },
  });
  expect(read().error).toBeTruthy();
});

// The only table is stored under fr_FR, which selected_locale does not name, so the reducer takes
// its failure branch and keeps the very same translations object.
test('validates translations from the start-up response the same way', () => {
  const { dispatch, read } = open();
  const before = read().translations;
  dispatch(
    LanguageActions.fetchTranslationsSuccess({ ...bundle('fr_FR', ''), selected_locale: '' }),
  );
  expect(read().translations).toBe(before);
});

test('uses the translations of the last of two quick changes, whatever the response order', async () => {
  const { dispatch, read } = open();
  // The promise constructor runs its callback at once, so this placeholder is replaced before
  // respondToFirst is called.
  let respondToFirst: (answer: LabelBundle) => void = () => undefined;
  getTranslations
    .mockReturnValueOnce(new Promise(resolve => (respondToFirst = resolve)))
    .mockResolvedValueOnce(bundle('es_MX', 'Vale'));
  // Left pending while the second fetch raises the counter. When the first answer arrives, its
  // number is no longer the newest and its outcome is not dispatched.
  const first = dispatch(LanguageThunks.fetchTranslations());
  await dispatch(LanguageThunks.fetchTranslations());
  respondToFirst(bundle('de_DE', 'In Ordnung'));
  await first;
  expect(read().translations).toEqual({ ok: 'Vale' });
});

// Without fetch flags both results are undefined, so no rebuild is expected and the thunk must
// hide the splash.
test('a language change that fetches nothing hides the splash itself, unless the app is loading', async () => {
  await open().dispatch(LanguageThunks.updateAppLanguage({ locale: 'en_US' }));
  expect(overlays.hideSplashOverlay).toHaveBeenCalledTimes(1);
  // The mocks are shared between both stores, so an unchanged count of 1 proves that the second
  // run did not hide it.
  const loading = open({ isLoggingIn: true });
  await loading.dispatch(LanguageThunks.updateAppLanguage({ locale: 'en_US' }));
  expect(overlays.hideSplashOverlay).toHaveBeenCalledTimes(1);
});

// A match needs only the same language, and the first one in realm order wins: en_US yields en_GB
// although en_US is listed too. Without a match, the first realm language is used.
test.each([
  ['pt_PT', ['en_US', 'pt_BR'], 'pt_BR'],
  ['de_DE', ['es_MX', 'pt_BR'], 'es_MX'],
  ['en_US', ['en_GB', 'en_US'], 'en_GB'],
  ['', ['ja_JP'], 'ja_JP'],
  ['fr_FR', [], 'en_US'],
])('device locale %s with realm locales %j starts in %s', async (deviceLocale, locales, chosen) => {
  jest.replaceProperty(DeviceInfo, 'deviceLocale', deviceLocale);
  // pt_BR becomes language "pt" and region "BR"; index 2 is the separator.
  const languages = locales.map(locale => ({
    language: locale.slice(0, 2),
    region: locale.slice(3),
  }));
  jest.spyOn(DependencyManager, 'getRealmData').mockReturnValue({ languages } as never);
  const { dispatch, read } = open();
  await dispatch(LanguageThunks.initialiseDefaultLanguage());
  expect(read().setLanguage).toBe(chosen);
});

test('stores an error without its response, whose headers may contain a token', () => {
  const { dispatch, read } = open();
  const headers = { ReplacementAuthorisation: 'secret' };
  const failure = { status: 500, response: { headers } };
  dispatch(LanguageActions.fetchTranslationsFailure(failure));
  expect(read().error).toEqual({ status: 500 });
});

// An undefined state makes the reducer start from its initial state, so isFetching is true only
// through the request action.
test('resets a fetch that was in flight when the app was closed', () => {
  const state = servicesReducer(undefined, LanguageActions.fetchTranslationsRequest());
  expect(resetServicesFetchState(state).language.isFetching).toBe(false);
});
