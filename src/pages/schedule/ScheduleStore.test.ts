import { flushPromises } from '#/testing/flushPromises';
import { findElement, getNextAction } from '../engine/elements';
import { getEntries } from '../view/appendPage';
import { MOCK_PAGE, MockScheduleViewApi } from './MockScheduleViewApi';
import { ScheduleStore } from './ScheduleStore';
import { ScheduleViewApi } from './ScheduleViewApi';

async function setup() {
  const client = Object.assign(new MockScheduleViewApi(), { timezone: 'Asia/Tokyo' });
  const store = new ScheduleStore(client);
  store.actions.FETCH_VIEW({ from: '2024-02-01T00:00:00' });
  await flushPromises();
  const find = (type: string) =>
    findElement(store.snapshot.get().view.elements, ({ $type }) => $type === type) ?? { $type: '' };
  return { client, store, find };
}

test('the client sends its defaults and one parameter for each facet', async () => {
  const get = jest.fn().mockResolvedValue({});
  const client = new ScheduleViewApi({ baseUrl: 'https://a.example/api/v2', get }, 'Europe/London');
  await client.fetchScheduleRow('a/b', { facet: { Sport: ['Judo', 'Tennis'] }, groupsPerPage: 3 });
  expect(get).toHaveBeenCalledWith('https://a.example/api/v1/view/schedule/a%2Fb', {
    queryParams: {
      timezone: 'Z',
      groupsPerPage: 3,
      itemsPerGroup: 5,
      facet: ['Sport:Judo,Tennis'],
    },
  });
});

test('a day and the list of days page at once, each with its own cursor', async () => {
  const { client, store, find } = await setup();
  const fetchRow = jest.spyOn(client, 'fetchScheduleRow');
  const fetchDays = jest.spyOn(client, 'fetchSchedule').mockResolvedValue(MOCK_PAGE);
  store.actions.GROUP_CARDLIST_PAGE_NEXT(getNextAction(find('cardList'))?.data);
  store.actions.GROUP_PAGE_NEXT(getNextAction(find('groupList'))?.data);
  await flushPromises();

  const params = { from: '2024-02-01T00:00:00', timezone: 'Asia/Tokyo' };
  expect(fetchRow).toHaveBeenCalledWith('2024-02-01', { ...params, lastSeen: '3' });
  expect(fetchDays).toHaveBeenCalledWith({ ...params, lastSeen: '2024-02-02' });
  expect(getEntries(find('cardList'))).toHaveLength(6);
  expect(getEntries(find('groupList'))).toHaveLength(8);
  expect(store.snapshot.get().state.isFetchingNext).toBe(false);
});

test('drops a month that arrives after the user has moved on', async () => {
  const { client, store, find } = await setup();
  let respond: (page: unknown) => void = () => {};
  jest.spyOn(client, 'fetchSchedule').mockReturnValueOnce(
    new Promise(resolve => {
      respond = resolve;
    }),
  );
  store.actions.FETCH_VIEW({ from: '2024-03-01T00:00:00' });
  store.actions.FETCH_VIEW({ from: '2024-04-01T00:00:00' });
  await flushPromises();
  respond(MOCK_PAGE);
  await flushPromises();
  expect(find('cardList').attributes).toMatchObject({ id: '2024-04-01' });
});
