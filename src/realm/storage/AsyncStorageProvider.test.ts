import AsyncStorage from '@react-native-async-storage/async-storage';
import { setItemAsync } from 'expo-secure-store';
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

it('lets the app start and a user sign in when the device is full', async () => {
  const refuse = () => Promise.reject(new Error('The device is full'));
  const writes = [
    jest.spyOn(AsyncStorage, 'setItem').mockImplementation(refuse),
    jest.spyOn(AsyncStorage, 'removeItem').mockImplementation(refuse),
    jest.mocked(setItemAsync).mockImplementation(refuse),
  ];
  const storage = await createStorageProviderService('club', 'key');
  await storage.set('authToken', 'token');
  expect(await Promise.all(['realm', 'apiKey', 'authToken'].map(storage.get))).toEqual([
    'club',
    'key',
    'token',
  ]);
  for (const write of writes) write.mockRestore();
});
