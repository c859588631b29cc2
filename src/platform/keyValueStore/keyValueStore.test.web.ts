import type { TextStore } from './types';

function openPage(): TextStore {
  let store: TextStore | undefined;
  jest.isolateModules(() => {
    store = require('./index.web').keyValueStore;
  });
  if (!store) throw new Error('No store');
  return store;
}

afterEach(() => jest.restoreAllMocks());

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

it('keeps a value in memory if the browser has no space for it', async () => {
  const page = openPage();
  await page.set('realm', 'club');
  jest.spyOn(Storage.prototype, 'setItem').mockImplementationOnce(() => {
    throw new DOMException('The quota has been exceeded.', 'QuotaExceededError');
  });
  await expect(page.set('realm', 'other')).rejects.toThrow('quota');
  expect(await page.get('realm')).toBe('other');
  expect(await openPage().get('realm')).toBe('club');
});
