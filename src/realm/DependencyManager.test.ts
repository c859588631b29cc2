import { lateImports } from '#/base/lateImports';
import { keyValueStore } from '#/platform/keyValueStore';
import { DependencyManager, DependencyManagerEvents, http } from './DependencyManager';
import type { Http } from './http/Http';

const client = { baseUrl: 'the client' } as Http;
const createHttpService = jest.fn((..._args: unknown[]) => client);
Object.assign(lateImports, { createHttpService });

it('sets up the shared services once and notifies listeners', async () => {
  await keyValueStore.set('realm', 'of an older build');
  const received: unknown[] = [];
  const listen = (isLoading: boolean) =>
    received.push([isLoading, DependencyManager.getInstance()?.realmService.data?.name]);
  DependencyManager.addEventListener(DependencyManagerEvents.LOADING, listen);
  DependencyManager.addEventListener(DependencyManagerEvents.LOADING, listen);
  expect(http).toThrow('before the services were set up');

  await DependencyManager.setup('staging');

  expect(received).toEqual([
    [true, undefined],
    [false, 'qor.vantor'],
  ]);
  expect(createHttpService.mock.calls[0]?.[1]).toBe('http://127.0.0.1:4700/api/v2');
  expect(http()).toBe(client);
  expect(await keyValueStore.get('realm')).toBe('qor.vantor');
  expect(await keyValueStore.get('apiKey')).toMatch(/^[0-9a-f-]{36}$/);
  expect(DependencyManager.getInstance()?.appSettings.deepLinkUrlPrefix).toBe('vantor');
  expect(DependencyManager.getInstance()?.appStoreId).toBe('com.qor.vantor');
});

it('falls back to the first domain of the realm', async () => {
  const { realmService } = DependencyManager.getInstance() as DependencyManager;
  const document = { realm: 'x', realmLanguages: [], settings: {}, preferredDomain: '' };
  await realmService.processRawData({ ...document, domains: ['one.example', 'two.example'] });
  expect(DependencyManager.getInstance()?.preferredDomain).toBe('one.example');
  await realmService.processRawData(document);
  expect(DependencyManager.getInstance()?.preferredDomain).toBeUndefined();
});
