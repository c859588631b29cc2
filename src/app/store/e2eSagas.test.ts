import { runSaga, stdChannel } from 'redux-saga';
import { isE2E } from '#/base/environment';
import { MenuActionTypes } from '#/flows/menu/actions';
import { files } from '#/platform/files';
import { flushPromises } from '#/testing/flushPromises';
import { E2ESagas } from './e2eSagas';

jest.mock('#/base/environment', () => ({ isE2E: jest.fn() }));

const write = jest.spyOn(files, 'write');

async function loadMenu(payload: unknown) {
  const channel = stdChannel();
  for (const watcher of E2ESagas) runSaga({ channel }, watcher);
  channel.put({ type: MenuActionTypes.FETCH_SUCCESS, payload });
  await flushPromises();
}

test('writes the loaded menu to a file in e2e builds only', async () => {
  await loadMenu({ menus: [] });
  expect(write).not.toHaveBeenCalled();

  jest.mocked(isE2E).mockReturnValue(true);
  write.mockRejectedValueOnce(new Error('The device is full'));
  await loadMenu({ menus: ['first'] });
  await loadMenu({ menus: ['second'] });
  expect(write).toHaveBeenLastCalledWith(
    `${files.folders.caches}[Menu] FETCH_SUCCESS.json`,
    '{"menus":["second"]}',
  );
});
