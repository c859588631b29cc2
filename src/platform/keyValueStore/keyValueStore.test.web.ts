import type { TextStore } from './types';

function openPage(): TextStore {
  let store: TextStore | undefined;
  jest.isolateModules(() => {
    store = require('./index.web').keyValueStore;
  });
  if (!store) throw new Error('No store');
  return store;
}

it('persists across page loads, and falls back to memory when storage is blocked', async () => {
  await openPage().set('realm', 'club');
  expect(await openPage().get('realm')).toBe('club');

  jest.spyOn(window, 'localStorage', 'get').mockImplementation(() => {
    throw new Error('The user has said no');
  });
  const page = openPage();
  expect(await page.get('realm')).toBeNull();
  await page.set('realm', 'club');
  expect(await page.get('realm')).toBe('club');
  await page.remove('realm');
  expect(await page.get('realm')).toBeNull();
});
