import { ContentActions } from '#/content/actions';
import { SeasonActions, SeasonActionTypes } from '#/flows/season/actions';
import { DependencyManager } from '#/realm/DependencyManager';
import { createStore } from './createStore';
import { LoggerService } from './logging/LoggerService';
import { AppActions } from './state/app/actions';

const get = jest.fn();
const season = (id: number) => ({ parsedData: { id, episodes: [] } });
const settle = () => new Promise(resolve => setImmediate(resolve));

/** An answer that arrives when the test says so. */
function answerLater() {
  let answer: (result: object) => void = () => undefined;
  get.mockReturnValueOnce(
    new Promise(resolve => {
      answer = resolve;
    }),
  );
  return async (result: object) => {
    answer(result);
    await settle();
  };
}

beforeEach(() => {
  get.mockReset();
  DependencyManager.instance = {
    httpService: { baseUrl: 'https://service.example/api/v2', get },
    realmService: {},
  } as unknown as DependencyManager;
});

test('a handler that breaks takes nothing else down, nor its own watcher', async () => {
  const log = jest.spyOn(LoggerService, 'logError').mockImplementation(() => undefined);
  const { store } = createStore();
  store.dispatch({ type: SeasonActionTypes.FETCH_REQUEST });
  expect(log).toHaveBeenCalledWith(
    expect.objectContaining({ message: expect.stringContaining(SeasonActionTypes.FETCH_REQUEST) }),
  );
  get.mockResolvedValue(season(5));
  store.dispatch(SeasonActions.fetchRequest({ seasonId: 5 }));
  await settle();
  expect(store.getState().season.ids).toEqual([5]);
});

test('what was asked for one user never reaches the next', async () => {
  const { store } = createStore();
  const answer = answerLater();
  store.dispatch(SeasonActions.fetchRequest({ seasonId: 5 }));
  store.dispatch(AppActions.purge());
  await answer(season(5));
  expect(store.getState().season.ids).toEqual([]);

  get.mockResolvedValue(season(6));
  store.dispatch(SeasonActions.fetchRequest({ seasonId: 6 }));
  await settle();
  expect(store.getState().season.ids).toEqual([6]);
});

test('of two requests for one record in a row only the newer one counts', async () => {
  const { store } = createStore();
  const [answerOld, answerNew] = [answerLater(), answerLater()];
  store.dispatch(ContentActions.fetchContentByIdRequest({ id: 1, type: 'VOD' }));
  store.dispatch(ContentActions.fetchContentByIdRequest({ id: 2, type: 'VOD' }));
  await answerNew({ parsedData: { id: 2, type: 'VOD' } });
  await answerOld({ parsedData: { id: 1, type: 'VOD' } });
  expect(Object.keys(store.getState().content.contents)).toEqual(['VOD.2']);
});
