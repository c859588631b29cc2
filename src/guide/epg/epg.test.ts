import { flushPromises } from '#/testing/flushPromises';
import { setupTestStore } from '#/testing/setupTestStore';
import { EPGPlayerActions } from '../epgPlayer/actions';
import { epgPlayerReducer } from '../epgPlayer/reducer';
import { epgPlayerSagas } from '../epgPlayer/sagas';
import { EPGActions } from './actions';
import { epgReducer } from './reducer';
import { epgSagas } from './sagas';

const at = (hour: number) => Date.UTC(2030, 2, 1, hour);
const iso = (hour: number) => new Date(at(hour)).toISOString();
const programme = (id: number, hour: number, episode: unknown = 'Held') => ({
  id,
  episode,
  startDate: iso(hour),
  endDate: iso(hour + 1),
});
const page = (
  channelId: number,
  programmes: unknown,
  from: number,
  to: number,
  moreDataAvailable = false,
) => ({
  parsedData: {
    channels: [{ channelId, programmes }],
    pagingResponse: { moreDataAvailable, lastSeen: `after-${channelId}` },
    programmePagingResponse: { from: iso(from), to: iso(to) },
  },
});

function setup() {
  const slices = { epg: epgReducer, epgPlayer: epgPlayerReducer } as never;
  return setupTestStore(slices, [...epgSagas, ...epgPlayerSagas]);
}

it('merges a later window, keeping stored programmes and repeats at other times', async () => {
  const { dispatch, get, getState } = setup();
  get.mockResolvedValueOnce(page(1, [programme(7, 12)], 10, 14));
  await dispatch(EPGActions.fetchRequest({ from: at(10), to: at(14), channel: [], rpp: 20 }));
  expect(get).toHaveBeenCalledWith('https://service.example/api/v4/epg', {
    queryParams: { from: iso(10), to: iso(14), rpp: '20', channel: [] },
  });

  const more = [programme(7, 12, 'New'), programme(7, 8, {}), null, { id: 9, startDate: 'soon' }];
  get.mockResolvedValueOnce(page(1, more, 8, 13));
  await dispatch(EPGActions.fetchNextProgrammes({ from: at(8), to: at(13), channel: [1] }));
  const { data, loaded, programmeMetadata } = getState().epg;
  expect(data[1]?.programmes).toMatchObject([
    { startDate: at(8), episode: undefined, live: false },
    { startDate: at(12), episode: 'Held' },
  ]);
  expect(programmeMetadata).toEqual({ from: at(8), to: at(14) });
  expect(loaded).toEqual([{ from: at(8), to: at(14) }]);

  get.mockResolvedValueOnce(page(1, [], 18, 20));
  await dispatch(EPGActions.fetchNextProgrammes({ from: at(18), to: at(20), channel: [1] }));
  expect(getState().epg.loaded).toEqual([
    { from: at(8), to: at(14) },
    { from: at(18), to: at(20) },
  ]);
});

it('adds the channels of further pages, and stops when a page repeats', async () => {
  const { dispatch, get, getState } = setup();
  for (const id of [1, 2]) get.mockResolvedValueOnce(page(id, [programme(id, 12)], 10, 14, true));
  get.mockResolvedValue(page(2, [], 10, 14, true));
  const query = { from: at(10), to: at(14), rpp: 20 };
  await dispatch(EPGActions.fetchRequest(query));
  await flushPromises();
  expect(get.mock.calls.map(([, options]) => options?.queryParams?.['lastSeen'])).toEqual([
    undefined,
    'after-1',
    'after-2',
  ]);
  const { data, ids, loaded } = getState().epg;
  expect(ids).toEqual([1, 2]);
  expect(data[2]?.programmes).toHaveLength(1);
  expect(loaded).toEqual([{ from: at(10), to: at(14) }]);

  get.mockResolvedValue(page(2, [], 14, 18, true));
  await dispatch(EPGActions.fetchNextProgrammes({ from: at(14), to: at(18) }));
  await flushPromises();
  expect(getState().epg.loaded).toEqual([{ from: at(10), to: at(18) }]);
});

it('keeps the channels when a further page fails', async () => {
  const { dispatch, get, getState } = setup();
  const onFailure = jest.fn();
  get.mockResolvedValueOnce(page(1, [], 10, 14, true)).mockRejectedValueOnce(new Error('Offline'));
  await dispatch(EPGActions.fetchRequest({ onFailure }));
  await flushPromises();
  expect(getState().epg).toMatchObject({ ids: [1], error: true, isFetching: false });
  expect(onFailure).toHaveBeenCalledTimes(1);

  // The other channels would seem to be off the air on that day.
  get.mockResolvedValueOnce(page(1, [], 14, 20, true)).mockRejectedValueOnce(new Error('Offline'));
  await dispatch(EPGActions.fetchNextProgrammes({ from: at(14), to: at(20) }));
  await flushPromises();
  expect(getState().epg.loaded).toEqual([{ from: at(10), to: at(14) }]);
});

it('drops the further pages of a guide that is being reloaded', async () => {
  const { dispatch, get, getState } = setup();
  const respond: ((response: unknown) => void)[] = [];
  get.mockImplementation(() => new Promise(resolve => respond.push(resolve as never)));
  await dispatch(EPGActions.fetchRequest({}));
  respond[0]?.(page(1, [], 10, 14, true));
  await flushPromises();
  await dispatch(EPGActions.fetchNextProgrammes({ from: at(14), to: at(20) }));
  await dispatch(EPGActions.fetchRequest({}));
  for (const index of [1, 2]) respond[index]?.(page(9, [], 14, 20));
  await flushPromises();
  expect(getState().epg).toMatchObject({ ids: [1], isFetching: true });
  respond[3]?.(page(3, [], 10, 14));
  await flushPromises();
  expect(getState().epg).toMatchObject({ ids: [3], loaded: [{ from: at(10), to: at(14) }] });
});

it.each([
  ['no paging', { parsedData: { channels: [] } }],
  ['no programme list', page(2, null, 10, 14)],
])('treats a response with %s as a failure', async (_case, response) => {
  const { dispatch, get, getState } = setup();
  const onFailure = jest.fn();
  get.mockResolvedValueOnce(page(1, [], 10, 14)).mockResolvedValueOnce(response);
  await dispatch(EPGActions.fetchRequest({}));
  await dispatch(EPGActions.fetchRequest({ onFailure }));
  expect(getState().epg).toMatchObject({ ids: [1], error: true, isFetching: false });
  expect(onFailure).toHaveBeenCalled();
});

it("appends the player's next channels for the same window", async () => {
  const { dispatch, get, getState } = setup();
  get.mockResolvedValueOnce(page(1, [], 10, 14)).mockResolvedValueOnce(page(2, [], 10, 14));
  await dispatch(EPGPlayerActions.fetchRequest({}));
  await dispatch(EPGPlayerActions.fetchNextChannels({ rpp: 0 }));
  const queryParams = { from: iso(10), to: iso(14), rpp: '5', lastSeen: 'after-1' };
  expect(get).toHaveBeenLastCalledWith(expect.any(String), { queryParams });
  expect(getState().epgPlayer).toMatchObject({
    ids: [1, 2],
    channelMetadata: { lastSeen: 'after-2' },
    isFetchingNextChannels: false,
  });
});
