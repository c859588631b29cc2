import { keyValueStore } from '#/platform/keyValueStore';
import { protectedStore } from '#/platform/protectedStore';
import { AsyncStorageProvider } from './AsyncStorageProvider';
import { createStorageProviderService } from './createStorageProviderService';

const provider = new AsyncStorageProvider();

it.each(['authToken', 'refresh', 'ADOBE_DCR_CLIENT_SECRET', 'ADOBE_DCR_ACCESS_TOKEN'])(
  'keeps %s in protected storage, and migrates an unprotected value from an older build',
  async key => {
    await keyValueStore.set(key, 'old');
    expect(await provider.get(key)).toBe('old');
    expect(await keyValueStore.get(key)).toBeNull();
    expect(await protectedStore.get(key)).toBe('old');

    await keyValueStore.set(key, 'older');
    await provider.set(key, 'new');
    expect(await keyValueStore.get(key)).toBeNull();
    expect(await provider.get(key)).toBe('new');

    await provider.remove(key);
    expect(await provider.get(key)).toBeNull();
  },
);

it('keeps everything else in the plain store', async () => {
  await provider.set('score', '3');
  expect(await keyValueStore.get('score')).toBe('3');
  expect(await protectedStore.get('score')).toBeNull();
  await provider.remove('score');
  expect(await provider.get('score')).toBeNull();
});

it('lets the app start when storage is full, and stores values changed by an update', async () => {
  await createStorageProviderService('club', 'key');
  const write = jest.spyOn(keyValueStore, 'set').mockRejectedValue(new Error('The device is full'));
  await expect(createStorageProviderService('club', 'key')).resolves.toBeDefined();
  write.mockRestore();
  await createStorageProviderService('club', 'new key');
  expect(await keyValueStore.get('apiKey')).toBe('new key');
});
