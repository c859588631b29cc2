import { flushPromises } from '#/testing/flushPromises';
import { setupTestApp } from '#/testing/setupTestApp';
import { setupTestStore } from '#/testing/setupTestStore';
import { ExternalEPGActions } from './actions';
import { externalEPGReducer } from './reducer';
import { externalEPGSagas } from './sagas';
import { filterAndSort } from './tabWindows';
import { withSectionTitles } from './withSectionTitles';

const query = { fromTs: 100, toTs: 200, epgId: 1, rpp: 25 };
const page = (...starts: number[]) => ({
  parsedData: { epg: starts.map(startTime => ({ videoID: 5, startTime, duration: 1 })) },
});

it('appends pages, and drops the items and late responses of another feed', async () => {
  const slices = { externalEPG: externalEPGReducer } as never;
  const { dispatch, get, getState } = setupTestStore(slices, externalEPGSagas);
  get.mockResolvedValueOnce(page(100, 110)).mockResolvedValueOnce(page(110, 120));
  await dispatch(ExternalEPGActions.fetchRequest(query));
  await dispatch(ExternalEPGActions.fetchNextPageRequest({ ...query, lastSeen: 'a' }));
  expect(getState().externalEPG.ids).toEqual(['5.100', '5.110', '5.120']);

  let respond = (_response: object) => {};
  get.mockReturnValueOnce(new Promise(resolve => (respond = resolve)));
  get.mockRejectedValueOnce(new Error('Offline'));
  await dispatch(ExternalEPGActions.fetchNextPageRequest({ ...query, lastSeen: 'b' }));
  await dispatch(ExternalEPGActions.fetchRequest({ ...query, epgId: 2 }));
  respond(page(130));
  await flushPromises();
  expect(getState().externalEPG).toMatchObject({ ids: [], error: true, isFetchingNext: false });
});

it.each([
  [true, [90, 100, 150]],
  [false, [100, 150]],
])('keeps the items of a window (today: %s), including one at its start', (isToday, starts) => {
  const items = [150, 200, 100, 90].map(startTime => ({ id: 1, startTime, duration: 60 }));
  expect(filterAndSort(items, isToday, 100, 200).map(item => item.startTime)).toEqual(starts);
});

it('heads running programmes, the next one and the first of each later day', () => {
  setupTestApp();
  const rows = [1, 1, 1, 1, 2, 2].map((day, index) => ({
    day,
    startTime: new Date(2030, 2, day, index).getTime(),
    isLive: index < 2,
  }));
  const titles = withSectionTitles(rows, ({ day }) => day === 1).map(row => row.sectionTitle);
  expect(titles).toEqual([
    'Now Playing',
    'Now Playing',
    'Up Next',
    '',
    expect.stringMatching(/2/),
    '',
  ]);
});
