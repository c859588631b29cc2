import type { RootState } from '#/base/store';
import { DependencyManager } from '#/realm/DependencyManager';
import { setupTestStore } from '#/testing/setupTestStore';
import { PartitionsActions } from './actions';
import { partitionsReducer } from './reducer';
import { partitionsSagas } from './sagas';
import { getPartitionKey } from './selectors';

const open = () => setupTestStore({ partitions: partitionsReducer }, partitionsSagas);

test('a fetch replaces the list, and a failed one keeps it', async () => {
  const test = open();
  const club = { name: 'club', mappingKey: 'clb', options: { items: [] } };
  test.get.mockResolvedValueOnce({ parsedData: { items: [club] } });
  await test.dispatch(PartitionsActions.fetchPartitionsRequest({ useAuth: false }));
  expect(test.get).toHaveBeenCalledWith('https://service.example/api/v4/partition', {
    queryParams: { rpp: '20', optionRpp: '20' },
    useAuth: false,
  });
  test.get.mockRejectedValueOnce('busy');
  await test.dispatch(PartitionsActions.fetchPartitionsRequest({}));
  expect(test.getState().partitions).toMatchObject({
    data: [club],
    hasFetched: true,
    isFetching: false,
    fetchingError: 'busy',
  });
});

test('an update passes the new token to the callback when done, and never a missing one', async () => {
  const test = open();
  const put = jest.fn();
  Object.assign(DependencyManager.instance?.httpService ?? {}, { put });
  const callback = jest.fn(() => test.getState().partitions.isUpdating);
  const change = { partitionDataToAdd: { clb: ['red'] }, partitionDataToDelete: {} };
  const update = PartitionsActions.updateUserPartitionsRequest({ ...change, callback });

  put.mockResolvedValueOnce({ parsedData: { authorisationToken: 'fresh' } });
  await test.dispatch(update);
  expect(put).toHaveBeenCalledWith('https://service.example/api/v4/partition', change);
  expect(callback).toHaveBeenCalledWith('fresh');
  expect(callback).toHaveReturnedWith(false);

  put.mockResolvedValueOnce({ parsedData: {} });
  await test.dispatch(update);
  expect(callback).toHaveBeenCalledTimes(1);
});

test.each([
  [{ rpd: { clb: ['red'] } }, undefined, 'red'],
  [{ rpd: { clb: ['red', 'blue'] } }, { clb: ['green'] }, undefined],
  [undefined, { clb: ['green'] }, 'green'],
])('the user %j with the fallback %j has the partition %s', (user, fallback, key) => {
  const state = { authentication: { session: { user } } } as unknown as RootState;
  expect(getPartitionKey(state, fallback)).toBe(key);
});
