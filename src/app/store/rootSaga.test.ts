import { LoggerService } from '#/base/logging/LoggerService';
import { AppActions } from '#/base/state/app/actions';
import { ContentActions } from '#/content/actions';
import { MenuActions } from '#/flows/menu/actions';
import { MenuTargetPlatform } from '#/flows/menu/types';
import { SeasonActions, SeasonActionTypes } from '#/flows/season/actions';
import { EPGActions } from '#/guide/epg/actions';
import { LanguageActions } from '#/labels/language/actions';
import { WatchlistActions } from '#/lists/watchlist/actions';
import { AccountActions } from '#/profiles/account/actions';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { DependencyManager } from '#/realm/DependencyManager';
import { flushPromises } from '#/testing/flushPromises';
import { type CreatedStore, createStore } from './createStore';

const get = jest.fn();
const season = (id: number) => ({ parsedData: { id, episodes: [] } });

/** Mocks a response that the test resolves manually. */
function deferResponse() {
  let response: (result: object) => void = () => undefined;
  get.mockReturnValueOnce(
    new Promise(resolve => {
      response = resolve;
    }),
  );
  return async (result: object) => {
    response(result);
    await flushPromises();
  };
}

let store: CreatedStore['store'];
let dispose: CreatedStore['dispose'];

afterEach(() => dispose());
beforeEach(() => {
  get.mockReset();
  DependencyManager.instance = {
    httpService: { baseUrl: 'https://service.example/api/v2', get },
    realmService: {},
  } as unknown as DependencyManager;
  ({ store, dispose } = createStore());
});

test('a saga that throws stops neither other sagas nor its own watcher', async () => {
  const log = jest.spyOn(LoggerService, 'logError').mockImplementation(() => undefined);
  store.dispatch({ type: SeasonActionTypes.FETCH_REQUEST });
  expect(log).toHaveBeenCalledWith(
    expect.objectContaining({ message: expect.stringContaining(SeasonActionTypes.FETCH_REQUEST) }),
  );
  get.mockResolvedValue(season(5));
  store.dispatch(SeasonActions.fetchRequest({ seasonId: 5 }));
  await flushPromises();
  expect(store.getState().season.ids).toEqual([5]);
});

const deviceType = MenuTargetPlatform.MOBILE;

test.each([
  ['episodes', SeasonActions.fetchRequest({ seasonId: 5 }), season(5), 'season'],
  ['menus', MenuActions.fetchRequest({ deviceType }), { parsedData: { menus: [] } }, 'menu'],
  [
    'names and addresses',
    AccountActions.fetchAccountInformationRequest(),
    { parsedData: { email: 'ada@arena.example' } },
    'account',
  ],
  [
    'watchlists',
    WatchlistActions.fetchRequest(),
    { parsedData: { watchlists: [{ watchlistExternalId: 7, name: 'Finishes' }] } },
    'watchlist',
  ],
  [
    'profiles',
    UserProfileActions.fetchProfileListRequest(),
    { parsedData: { profiles: [{ profileId: '1', displayName: 'Ada' }] } },
    'userProfile',
  ],
] as const)(
  '%s requested for one user never reach the next',
  async (_what, request, given, slice) => {
    const response = deferResponse();
    store.dispatch(request);
    store.dispatch(AppActions.purge());
    const purged = store.getState()[slice];
    await response(given);
    expect(store.getState()[slice]).toBe(purged);

    get.mockResolvedValue(given);
    store.dispatch(request);
    await flushPromises();
    expect(store.getState()[slice]).not.toEqual(purged);
  },
);

test('drops content that arrives after a language switch', async () => {
  const response = deferResponse();
  store.dispatch(ContentActions.fetchContentByIdRequest({ id: 1, type: 'VOD' }));
  store.dispatch(ContentActions.empty());
  await response({ parsedData: { id: 1, type: 'VOD', title: 'Weigh-in' } });
  expect(store.getState().content.contents).toEqual({});
});

test('drops a guide that arrives after a language switch', async () => {
  const channels = [{ channelId: 'arena', title: 'Arena', programmes: [] }];
  const programmePagingResponse = { from: '2026-01-01', to: '2026-01-02' };
  const guide = { parsedData: { channels, pagingResponse: {}, programmePagingResponse } };
  const response = deferResponse();
  store.dispatch(EPGActions.fetchRequest({}));
  store.dispatch(LanguageActions.setAppLocale({ locale: 'es_MX' }));
  await response(guide);
  expect(store.getState().epg.ids).toEqual([]);

  get.mockResolvedValue(guide);
  store.dispatch(EPGActions.fetchRequest({}));
  await flushPromises();
  expect(store.getState().epg.ids).toEqual(['arena']);
});

test('keeps only the latest of two consecutive content requests', async () => {
  const [respondToOld, respondToNew] = [deferResponse(), deferResponse()];
  store.dispatch(ContentActions.fetchContentByIdRequest({ id: 1, type: 'VOD' }));
  store.dispatch(ContentActions.fetchContentByIdRequest({ id: 2, type: 'VOD' }));
  await respondToNew({ parsedData: { id: 2, type: 'VOD' } });
  await respondToOld({ parsedData: { id: 1, type: 'VOD' } });
  expect(Object.keys(store.getState().content.contents)).toEqual(['VOD.2']);
});
